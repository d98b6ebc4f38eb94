namespace Kit;

public static partial class Captions
{
    public static class Chat
    {
        public const string Emoji = "ui/game/emoji";
        public const string Phrases = "ui/game/phrases";
        public const string IsFriend = "ui/game/friend";
        public const string IsAsked = "ui/game/asked";
    }
}

public static partial class Art
{
    public static class Chat
    {
        public const string Open = "icons/chat";
        public const string Emoji = "icons/emoji";
        public const string Phrase = "icons/quick-phrase";
    }
}

namespace Kit;

public static partial class Captions
{
    /// <summary>What the message box says by itself.</summary>
    public static class Message
    {
        public const string CheaperTable = "ui/message/cheaper_table";
        public const string GameEnded = "ui/message/game_ended";
        public const string SearchEnded = "ui/message/search_ended";
        public const string Understood = "sysmes/warn_gbtxt";
    }
}

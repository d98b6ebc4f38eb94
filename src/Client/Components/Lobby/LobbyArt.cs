namespace Kit;

public static partial class Art
{
    /// <summary>Signs in the lobby's bars and on its screens.</summary>
    public static class Lobby
    {
        public const string Avatars = "emoji/puffin-cool";
        public const string Collection = "icons/collection";
        public const string Events = "icons/events";
        public const string Home = "icons/home";
        public const string Info = "icons/info";
        public const string Level = "icons/xp-star";
        public const string Next = "icons/next";
        public const string Profile = "icons/profile";
        public const string Tutorial = "icons/cup";
    }
}

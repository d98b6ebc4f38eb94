namespace Kit;

public static partial class Captions
{
    public static class Lobby
    {
        public const string Play = "ui/common/play";
        public const string Shop = "ui/lobby/shop";
        public const string Collection = "ui/lobby/collection";
        public const string Home = "ui/lobby/home";
        public const string Profile = "ui/lobby/profile";
        public const string Events = "ui/lobby/events";

        /// <summary>In the places of chests and gifts.</summary>
        public const string EmptySlot = "ui/lobby/empty_slot";
        public const string FreeReady = "ui/lobby/free_ready";
        public const string Open = "ui/lobby/open";
        public const string Unlock = "ui/lobby/unlock";
    }
}

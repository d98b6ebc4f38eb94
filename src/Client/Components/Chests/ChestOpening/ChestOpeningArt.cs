namespace Kit;

public static partial class Figures
{
    /// <summary>The light behind an open chest.</summary>
    public static class ChestGlow
    {
        public const string File = "chest-glow";
        public const string Loop = "loop";
    }
}

public static partial class Captions
{
    public static class ChestOpening
    {
        public const string TapToOpen = "chest_opening/tap to open";
        public const string TapToContinue = "chest_opening/tap to continue";
    }
}

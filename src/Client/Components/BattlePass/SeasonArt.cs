namespace Kit;

public static partial class Art
{
    /// <summary>The season pass. What changes with each season comes from the server.</summary>
    public static class Season
    {
        public const string Points = "icons/season-points";
        public const string GoldenPass = "passes/pass-golden";
        public const string ElitePass = "passes/pass-elite";
        public const string Double = "icons/double-points";
        public const string Chest = "chests/chest-silver-closed";
    }
}

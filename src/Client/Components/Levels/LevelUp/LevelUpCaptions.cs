namespace Kit;

public static partial class Captions
{
    public static class LevelUp
    {
        public const string Title = "ui/level_up/title";
        public const string Opened = "ui/level_up/opened";

        /// <summary>In which there is a further multiplier.</summary>
        public const string RiskGame = "risk game";
    }
}

public static partial class Art
{
    /// <summary>The feast of a new level.</summary>
    public static class LevelUp
    {
        public const string Star = "decor/level-star";

        /// <summary>The left one.</summary>
        public const string Curtain = "decor/curtain";
    }
}

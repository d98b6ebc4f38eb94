namespace Kit;

public static partial class Captions
{
    public static class LevelUp
    {
        public const string Title = "ui/level_up/title";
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

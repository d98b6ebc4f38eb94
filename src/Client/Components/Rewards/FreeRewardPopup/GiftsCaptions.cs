namespace Kit;

public static partial class Captions
{
    /// <summary>Free rewards, and the free power die.</summary>
    public static class Gifts
    {
        public const string Title = "ui/gifts/title";
        public const string Hint = "ui/gifts/hint";
        public const string Next = "ui/gifts/next";
        public const string FreeDie = "ui/lobby/free_die";
        public const string Chips = "chips";
        public const string PowerDice = "power dice";
        public const string PowerDie = "power die";
        public const string Collect = "collect";
        public const string Collected = "collected";
    }
}

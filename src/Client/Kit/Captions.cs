namespace Kit;

/// <summary>Keys of the texts that stand in the layouts of screens. Labels take them by <c>Term</c> and follow the language.</summary>
public static partial class Captions
{
    /// <summary>The level that opens it.</summary>
    public const string Locked = "tutorial/unlock_lvl";

    /// <summary>A score.</summary>
    public const string Points = "select_game/some pts.";
    public const string NoRoomForChest = "ui/chest/no_room";
    public const string Rewards = "ui/common/rewards";
    public const string Collect = "collect";
    public const string Duplicate = "dublicate";
    public const string Collected = "collected";

    /// <summary>The kinds of matches.</summary>
    public static class Modes
    {
        public const string Duel = "duel";
        public const string Risk = "risk game";
        public const string Tournament = "tournament";
    }
}

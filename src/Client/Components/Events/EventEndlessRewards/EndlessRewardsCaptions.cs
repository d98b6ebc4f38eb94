namespace Kit;

public static partial class Captions
{
    public static class EndlessRewards
    {
        public const string Name = "endless_rewards/skin1_name";
        public const string Free = "endless_rewards/free";
        public const string ForAdverts = "endless_rewards/forAds";
    }
}

public static partial class Art
{
    public static class EndlessRewards
    {
        /// <summary>Points from one gift to the next.</summary>
        public const string Arrow = "icons/arrow-down";
    }
}

namespace Kit;

public static partial class Captions
{
    public static class Vip
    {
        public const string Club = "vip status";

        /// <summary>The level follows.</summary>
        public const string Level = "vip/level";
        public const string GetOnPurchase = "vip/get_on_purchase";
        public const string PreviousPerks = "vip/prev_perks_desc";

        /// <summary>Days of a membership.</summary>
        public const string Offer = "vip/banner/desc";

        /// <summary>The time left follows.</summary>
        public const string IsMember = "vip/banner/bought_desc";
        public const string Join = "ui/vip/join";

        /// <summary>The price in gold.</summary>
        public const string JoinFor = "ui/vip/join_for";
        public const string SummedUp = "ui/vip/summed_up";
        public const string AgainIn = "ui/vip/again_in";
        public const string LevelRewards = "ui/vip/level_rewards";
        public const string DailyChest = "ui/vip/daily_chest";
        public const string Perks = "ui/vip/perks";

        /// <summary>The level.</summary>
        public const string RewardsOfLevel = "vclub_rew_t";

        // How the club works.
        public const string Step1 = "ui/vip/step_1";
        public const string Step2 = "ui/vip/step_2";
        public const string Step3 = "ui/vip/step_3";
        public const string Step4 = "ui/vip/step_4";
    }
}

public static partial class Art
{
    public static class Vip
    {
        public const string Rosette = "icons/vip-rosette";
        public const string Points = "icons/vip-points";
        public const string StepArrow = "decor/step-arrow";
        public const string Perks = "icons/perk-ladder-star";
    }
}

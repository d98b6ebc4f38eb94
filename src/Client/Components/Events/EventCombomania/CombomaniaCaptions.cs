namespace Kit;

public static partial class Captions
{
    public static class Combomania
    {
        public const string Name = "combomania/skin1_name";
        public const string Levels = "ui/combomania/levels";
        public const string Leaderboard = "ui/tournament/leaderboard";
        public const string NewStage = "combomania/notif_sec_stage";
        public const string PrizeWaits = "combomania/notif_rew";

        /// <summary>With the name of the die or cup.</summary>
        public const string MainPrize = "combomania/cube_decript1";
        public const string OnlyHere = "combomania/cube_bonus";
        public const string AboutReward = "combomania/context_r_info";
        public const string Claim = "combomania/rew_claim";
        public const string NotStarted = "combomania/lb_not_started";
        public const string Expired = "combomania/lb_expired";
        public const string Counting = "ui/combomania/counting";

        /// <summary>With the player's place, and how many there are.</summary>
        public const string Place = "combomania/second_stage_popup_dscr";
        public const string Multiply = "ui/combomania/multiply";
        public const string Collect = "combomania/go_ads_collect";
        public const string NoThanks = "ui/combomania/no_thanks";
        public const string Table = "ui/combomania/table";
        public const string Step1 = "ui/combomania/step_1";
        public const string Step2 = "ui/combomania/step_2";
        public const string Step3 = "ui/combomania/step_3";
    }
}

public static partial class Art
{
    public static class Combomania
    {
        public const string Points = "events/combomania-points";

        /// <summary>Two of the glowing places, with dice on them.</summary>
        public const string Places = "events/combomania-dice";
        public const string Sky = "events/combomania-sky";
    }
}

namespace Kit;

public static partial class Captions
{
    public static class Season
    {
        public const string Activate = "bp/activate";
        public const string ToSeason = "bp/to_season";

        /// <summary>On the card of a pass.</summary>
        public const string Active = "ui/season/active";
        public const string PassActive = "ui/season/pass_active";
        public const string GoldenPass = "ui/season/golden_pass";
        public const string ElitePass = "ui/season/elite_pass";
        public const string FreeTrack = "ui/season/free_track";
        public const string Exclusive = "ui/season/exclusive";
        public const string Double = "ui/season/double";
        public const string PlayingBrings = "ui/season/playing_brings";
        public const string MoreWithPass = "ui/season/more_with_pass";
        public const string Rules = "ui/season/rules";
        public const string TopLevel = "max_level";
        public const string Over = "ui/lobby/season_over";
        public const string CollectRewards = "ui/lobby/season_collect";

        /// <summary>What lies ahead: the level, and what it brings.</summary>
        public const string NextExclusive = "bp/bot_item_descript";

        /// <summary>A reward, and when it can be had.</summary>
        public const string AtThisLevel = "bp/context_lock_1";
        public const string WithGoldenPass = "bp/context_lock_2";

        public const string SpeedUp = "ui/season/speed_up";
        public const string MorePoints = "bp/spd_up_d2";
        public const string WatchAdvert = "ui/common/watch_ad";

        /// <summary>What a pass brings, with a picture before each.</summary>
        public static readonly IReadOnlyList<(string Picture, string Term)> GoldenBenefits =
            [(Art.Icons.Gift, "bp/benefit_gold_1"), (Art.Chat.Phrase, "bp/benefit_gold_2")];

        public static readonly IReadOnlyList<(string Picture, string Term)> EliteBenefits =
            [(Art.Season.GoldenPass, "bp/benefit_elite_1"), (Art.Icons.PowerDie, "bp/benefit_elite_2")];
    }
}

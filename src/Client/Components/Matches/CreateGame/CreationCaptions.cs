namespace Kit;

public static partial class Captions
{
    /// <summary>The choice of a table.</summary>
    public static class Creation
    {
        public const string Entry = "select_game/entry";
        public const string LeagueStars = "ui/create/league_stars";
        public const string Win = "ui/create/win";
        public const string Loss = "ui/create/loss";
        public const string Practice = "ui/create/practice";
        public const string DiceOff = "ui/create/dice_off";
        public const string DiceOn = "ui/create/dice_on";
        public const string RulesDuel = "ui/create/rules_duel";
        public const string RulesRisk = "ui/create/rules_risk";
        public const string TopLeague = "ui/create/top_league";

        /// <summary>The time until then.</summary>
        public const string SeasonEnds = "league/timer_season";

        /// <summary>The level that opens them.</summary>
        public const string LeaguesLocked = "league/unlock_lvl";
    }
}

namespace Kit;

public static partial class Captions
{
    /// <summary>The games table.</summary>
    public static class Table
    {
        public const string Roll = "ui/game/roll";
        public const string Bank = "ui/game/bank";
        public const string DobrixTitle = "ui/game/dobrix_title";
        public const string DobrixText = "ui/game/dobrix_text";

        /// <summary>The points that the third lost round in a row costs.</summary>
        public const string DobrixPenalty = "ui/game/dobrix_penalty";
        public const string SaveRoll = "ui/game/save_roll";
        public const string AcceptLoss = "ui/game/accept_loss";

        /// <summary>What the power dice at the table's edges do.</summary>
        public const string AdditionalRoll = "ui/game/additional_roll";
        public const string DoublePoints = "ui/game/double_points";
        public const string PowerDieUsed = "ui/game/power_die_used";
        public const string Bet = "ui/game/bet";
        public const string Goal = "ui/game/goal";
        public const string Offline = "offline";
        public const string Place = "ui/game/place";
        public const string Prize = "ui/game/prize";

        /// <summary>The table at which nothing is at stake.</summary>
        public const string Practice = "select_game/practice";
        public const string Total = "ui/game/total";

        /// <summary>How many players the list shows.</summary>
        public const string Top = "game/top n players";
        public const string ChestComplete = "game/chest_complete";

        /// <summary>The missing points.</summary>
        public const string ChestPointsLeft = "game/chest_pts_left";
    }
}

namespace Kit;

public static partial class Captions
{
    /// <summary>How a match has ended.</summary>
    public static class Over
    {
        public const string Winner = "winner";
        public const string Loser = "loser";
        public const string NoRewards = "ui/over/no_rewards";
        public const string NewGame = "ui/over/new_game";
        public const string Rematch = "ui/over/rematch";
        public const string OpponentLeft = "ui/over/opponent_left";

        /// <summary>The same behind his name.</summary>
        public const string HasLeft = "ui/over/left";

        /// <summary>Why one of two with the same total has won.</summary>
        public const string Equal = "ui/over/equal";
        public const string Practice = "ui/over/practice";
        public const string Continue = "ui/over/continue";
        public const string YourScore = "your score";
        public const string BestScore = "new high score";
        public const string Standings = "ui/tournament/leaderboard";
    }
}

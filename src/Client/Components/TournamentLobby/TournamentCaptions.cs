namespace Kit;

public static partial class Captions
{
    public static class Tournaments
    {
        public const string Title = "ui/tournament/title";
        public const string Pool = "ui/tournament/pool";
        public const string Leaderboard = "ui/tournament/leaderboard";
        public const string Rules = "ui/tournament/rules";
        public const string Place = "ui/game/place";
        public const string Score = "ui/tournament/score";
        public const string YourPrize = "ui/tournament/your_prize";
        public const string YourResult = "ui/tournament/your_result";
        public const string NotPlayed = "ui/tournament/not_played";

        /// <summary>The time follows.</summary>
        public const string ResultIn = "ui/tournament/result_in";

        /// <summary>The same where another tournament is in sight.</summary>
        public const string LastResultIn = "ui/tournament/last_result_in";
        public const string NoReward = "ui/tournament/no_reward";
        public const string NothingWon = "ui/over/no_rewards";

        /// <summary>The last of the places.</summary>
        public const string Top = "top n";

        /// <summary>The lowest score that wins it.</summary>
        public const string FromScore = "ui/tournament/from_score";
    }
}

public static partial class Art
{
    public static class Tournaments
    {
        /// <summary>By the tournament's place in the list.</summary>
        public static readonly IReadOnlyList<string> Trophies = ["tournament/trophy-1", "tournament/trophy-2", "tournament/trophy-3"];
        public const string Pedestal = "tournament/pedestal";
        public const string Share = "share/share";
    }
}

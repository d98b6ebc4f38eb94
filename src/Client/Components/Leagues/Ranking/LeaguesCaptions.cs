namespace Kit;

public static partial class Captions
{
    public static class Leagues
    {
        public const string Title = "ui/league/title";

        /// <summary>What the number below a player's picture counts.</summary>
        public const string Rank = "ui/league/rank";
        public const string BestPlayers = "ui/league/best_players";

        /// <summary>The time left.</summary>
        public const string SeasonEnds = "league/timer_season";
    }
}

public static partial class Art
{
    /// <summary>Medals for the first three; on the others the place is written.</summary>
    public static class Places
    {
        public static readonly IReadOnlyList<string> Medals = ["icons/place-1", "icons/place-2", "icons/place-3"];
        public const string Other = "icons/place-other";
        public const string Own = "icons/place-own";
    }
}

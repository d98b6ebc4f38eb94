namespace Protocol;

/// <summary>The standings of a tournament, at the table and with the result: a list of lines, each with these keys.</summary>
public static class StandingsKeys
{
    /// <summary>The room property that holds the list.</summary>
    public const string Standings = "leaderboard";
    public const string Rank = "rank";
    public const string Avatar = "avatar";
    public const string Score = "score";

    /// <summary>Of the season; only with the result.</summary>
    public const string Stars = "stars";

    /// <summary>The line of the player who is told.</summary>
    public const string IsLocal = "isLocal";
}

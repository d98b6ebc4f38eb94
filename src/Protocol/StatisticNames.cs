namespace Protocol;

/// <summary>Facts about a player's matches that client and server both count with. All others are only shown.</summary>
public static class StatisticNames
{
    public const string TotalGames = "Total Games";
}

namespace Components.Profile;

public interface IStatisticItemModel
{
    /// <summary>Name of its text.</summary>
    string Name { get; set; }
    string Value { get; set; }
}

public sealed class StatisticItemModel : IStatisticItemModel
{
    public string Name { get; set; } = "";
    public string Value { get; set; } = "";
}

/// <summary>What the player has played so far, by kind of match, in the server's order.</summary>
public interface IPlayerStatisticsData
{
    LiveList<IStatisticItemModel> RiskStats { get; }
    LiveList<IStatisticItemModel> DuelStats { get; }
    LiveList<IStatisticItemModel> TournamentStats { get; }

    /// <summary>The kind is shown.</summary>
    bool IsRiskStatsActive { get; set; }
    bool IsDuelStatsActive { get; set; }
    bool IsTournamentStatsActive { get; set; }
}

public static class PlayerStatisticsExtensions
{
    /// <summary>Duels begun so far; null where the server hasn't told of any.</summary>
    public static int? CountDuels(this IPlayerStatisticsData statistics) =>
        int.TryParse(statistics.DuelStats.FirstOrDefault(item => item.Name == StatisticNames.TotalGames)?.Value, out var games) ? games : null;

    /// <summary>The client can't come back to the duel that it has counted as it began. Whether it counts, the next news of the player tell.</summary>
    public static void UncountDuel(this IPlayerStatisticsData statistics)
    {
        if (statistics.CountDuels() is > 0 and var count)
            statistics.DuelStats.First(item => item.Name == StatisticNames.TotalGames).Value = $"{count - 1}";
    }
}

/// <summary>The same, to be watched.</summary>
public interface IReactivePlayerStatisticsData
{
    LiveList<IStatisticItemModel> RiskStats { get; }
    LiveList<IStatisticItemModel> DuelStats { get; }
    LiveList<IStatisticItemModel> TournamentStats { get; }
    ILive<bool> IsRiskStatsActive { get; }
    ILive<bool> IsDuelStatsActive { get; }
    ILive<bool> IsTournamentStatsActive { get; }
}

public sealed class PlayerStatisticsData : IPlayerStatisticsData, IReactivePlayerStatisticsData
{
    private readonly Live<bool> _isRiskStatsActive = new();
    private readonly Live<bool> _isDuelStatsActive = new();
    private readonly Live<bool> _isTournamentStatsActive = new();

    public LiveList<IStatisticItemModel> RiskStats { get; } = new();
    public LiveList<IStatisticItemModel> DuelStats { get; } = new();
    public LiveList<IStatisticItemModel> TournamentStats { get; } = new();
    public bool IsRiskStatsActive { get => _isRiskStatsActive.Value; set => _isRiskStatsActive.Value = value; }
    public bool IsDuelStatsActive { get => _isDuelStatsActive.Value; set => _isDuelStatsActive.Value = value; }
    public bool IsTournamentStatsActive { get => _isTournamentStatsActive.Value; set => _isTournamentStatsActive.Value = value; }

    ILive<bool> IReactivePlayerStatisticsData.IsRiskStatsActive => _isRiskStatsActive;
    ILive<bool> IReactivePlayerStatisticsData.IsDuelStatsActive => _isDuelStatsActive;
    ILive<bool> IReactivePlayerStatisticsData.IsTournamentStatsActive => _isTournamentStatsActive;
}

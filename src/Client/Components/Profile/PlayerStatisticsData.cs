namespace Components.Profile;

/// <param name="name">Key of the text that names it.</param>
/// <param name="value">As it is shown.</param>
public sealed class StatisticItemModel(string name, string value)
{
    public string Name => name;
    public string Value { get; set; } = value;
}

/// <summary>What the player has achieved so far, by kind of game. A kind of which there is nothing to tell isn't shown.</summary>
public interface IPlayerStatisticsData
{
    LiveList<StatisticItemModel> RiskStats { get; }
    LiveList<StatisticItemModel> DuelStats { get; }
    LiveList<StatisticItemModel> TournamentStats { get; }
    bool IsRiskStatsActive { get; set; }
    bool IsDuelStatsActive { get; set; }
    bool IsTournamentStatsActive { get; set; }
}

/// <summary>The same, to be watched.</summary>
public interface IReactivePlayerStatisticsData
{
    LiveList<StatisticItemModel> RiskStats { get; }
    LiveList<StatisticItemModel> DuelStats { get; }
    LiveList<StatisticItemModel> TournamentStats { get; }
    ILive<bool> IsRiskStatsActive { get; }
    ILive<bool> IsDuelStatsActive { get; }
    ILive<bool> IsTournamentStatsActive { get; }
}

public sealed class PlayerStatisticsData : IPlayerStatisticsData, IReactivePlayerStatisticsData
{
    private readonly Live<bool> _isRiskStatsActive = new();
    private readonly Live<bool> _isDuelStatsActive = new();
    private readonly Live<bool> _isTournamentStatsActive = new();

    public LiveList<StatisticItemModel> RiskStats { get; } = new();
    public LiveList<StatisticItemModel> DuelStats { get; } = new();
    public LiveList<StatisticItemModel> TournamentStats { get; } = new();
    public bool IsRiskStatsActive { get => _isRiskStatsActive.Value; set => _isRiskStatsActive.Value = value; }
    public bool IsDuelStatsActive { get => _isDuelStatsActive.Value; set => _isDuelStatsActive.Value = value; }
    public bool IsTournamentStatsActive { get => _isTournamentStatsActive.Value; set => _isTournamentStatsActive.Value = value; }

    ILive<bool> IReactivePlayerStatisticsData.IsRiskStatsActive => _isRiskStatsActive;
    ILive<bool> IReactivePlayerStatisticsData.IsDuelStatsActive => _isDuelStatsActive;
    ILive<bool> IReactivePlayerStatisticsData.IsTournamentStatsActive => _isTournamentStatsActive;
}

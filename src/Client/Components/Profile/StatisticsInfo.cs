using Components.Lobby;
using Protocol.Lobby;

namespace Components.Profile;

public sealed class StatisticsInfo(IPlayerStatisticsData statistics) : IHearsPlayerInfo
{
    public void Hear(PlayerInfo info, bool isAnotherPlayer)
    {
        // The client counts a duel when it begins; the server may tell of it later.
        var counted = isAnotherPlayer ? 0 : statistics.CountDuels() ?? 0;
        Fill(statistics.RiskStats, info.Statistics.Risk);
        Fill(statistics.DuelStats, info.Statistics.Duel.Select(stat =>
            stat.Key == StatisticNames.TotalGames && (int.TryParse(stat.Value, out var told) ? told : 0) < counted ? KeyValuePair.Create(stat.Key, $"{counted}") : stat));
        Fill(statistics.TournamentStats, info.Statistics.Tournament);
        statistics.IsRiskStatsActive = statistics.RiskStats.Count > 0;
        statistics.IsDuelStatsActive = statistics.DuelStats.Count > 0;
        statistics.IsTournamentStatsActive = statistics.TournamentStats.Count > 0;
    }

    private static void Fill(LiveList<IStatisticItemModel> list, IEnumerable<KeyValuePair<string, string>> told)
    {
        list.Clear();
        foreach (var (name, value) in told)
            list.Add(new StatisticItemModel { Name = name, Value = value });
    }
}

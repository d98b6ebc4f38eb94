using Components.Profile;
using GameLogic;

namespace Components.Analytics;

/// <summary>Tells the makers how a match ended, and of the first two duels that they were played.</summary>
public sealed class DuelEndReport(IAnalyticEvents analytics, IPlayerStatisticsData statistics, IGameRoomData room, BoostersUsageCounter boosters)
{
    /// <param name="reason">One of <see cref="AnalyticsConsts.DuelEndReasons"/>.</param>
    public void Send(string reason, int finalScore)
    {
        var step = statistics.CountDuels() switch
        {
            1 => AnalyticsConsts.TutorialFirstOnlineDuelEnd,
            2 => AnalyticsConsts.TutorialSecondOnlineDuelEnd,
            _ => null,
        };
        if (step != null)
            analytics.TutorialStageStarted(step);
        analytics.DuelEnd(reason, room.Bet, finalScore, boosters.TotalPowerDiceSpent);
    }
}

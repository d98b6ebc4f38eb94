using Components.Analytics;
using Components.Profile;

namespace GameLogic.Commands;

/// <summary>Reports a duel that was left before its end.</summary>
public sealed class SendDuelExitAnalyticsCommand(
    IAnalyticEvents analytics,
    IPlayerStatisticsData statistics,
    IGameRoomData room,
    IGameModel gameModel,
    BoostersUsageCounter boosters) : RunnableCommand
{
    private const string GamesPlayed = "Total Games";

    public override ExecutionContext GetAllowedContext() => ExecutionContext.PostGame;

    public override ExecutionResult Execute()
    {
        if (room.GameMode != GameMode.Duel)
            return ExecutionResult.Success;
        var step = statistics.DuelStats.FirstOrDefault(line => line.Name == GamesPlayed)?.Value switch
        {
            "1" => AnalyticsConsts.TutorialFirstOnlineDuelEnd,
            "2" => AnalyticsConsts.TutorialSecondOnlineDuelEnd,
            _ => null,
        };
        if (step != null)
            analytics.TutorialStageStarted(step);
        analytics.DuelEnd(AnalyticsConsts.DuelEndReasons.Exited, room.Bet, gameModel.GetLocalPlayer().Scoreboard.GetTotalScore(), boosters.TotalPowerDiceSpent);
        return ExecutionResult.Success;
    }
}

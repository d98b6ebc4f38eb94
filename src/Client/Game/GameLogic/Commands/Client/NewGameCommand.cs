using Components.Analytics;
using Components.Profile;

namespace GameLogic.Commands;

/// <summary>Clears the table for a match that has just begun.</summary>
public sealed class NewGameCommand(
    IGameRoomData room,
    ApplicationState applicationState,
    IAnalyticEvents analytics,
    BoostersUsageCounter boosters,
    IPlayerStatisticsData statistics) : GameCommand
{
    public override ExecutionResult Execute()
    {
        gameModel.Reset(room);
        boosters.TotalPowerDiceSpent = 0;
        applicationState.IsGameRunning = true;
        room.ShouldStartNewRound = true;
        Report();
        return ExecutionResult.Success;
    }

    private void Report()
    {
        if (!room.IsSinglePlayer() && FirstSteps() is { } step)
            analytics.TutorialStageStarted(step);
        analytics.GameStart(room.Bet, $"{room.BetCurrency}", room.PowerDiceEnabled, $"{room.GameMode}", room.RiskMultiplier);
    }

    /// <summary>The first two duels are steps of getting to know the game.</summary>
    private string? FirstSteps() => statistics.CountDuels() switch
    {
        null or 0 => AnalyticsConsts.TutorialFirstOnlineDuel,
        1 => AnalyticsConsts.TutorialSecondOnlineDuel,
        _ => null,
    };
}

using Components.Analytics;

namespace GameLogic.Commands;

/// <summary>Reports a duel that was left before its end.</summary>
public sealed class SendDuelExitAnalyticsCommand(DuelEndReport report, IGameRoomData room, IGameModel gameModel) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.PostGame;

    public override ExecutionResult Execute()
    {
        if (room.GameMode == GameMode.Duel)
            report.Send(AnalyticsConsts.DuelEndReasons.Exited, gameModel.GetLocalPlayer().Scoreboard.GetTotalScore());
        return ExecutionResult.Success;
    }
}

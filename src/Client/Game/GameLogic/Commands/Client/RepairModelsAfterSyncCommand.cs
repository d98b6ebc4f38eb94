namespace GameLogic.Commands;

/// <summary>Ends what was being shown when the server's picture of the match arrived.</summary>
public sealed class RepairModelsAfterSyncCommand : GameCommand
{
    public override ExecutionResult Execute()
    {
        gameModel.IsTimerRunning = true;
        gameModel.IsRolling = false;
        gameModel.ActiveMessage = GameMessage.None;
        return ExecutionResult.Success;
    }
}

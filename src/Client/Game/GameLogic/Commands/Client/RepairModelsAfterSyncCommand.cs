namespace GameLogic.Commands;

/// <summary>Ends what was being shown when the server's picture of the match arrived.</summary>
public sealed class RepairModelsAfterSyncCommand : GameCommand
{
    public override ExecutionResult Execute()
    {
        gameModel.IsTimerRunning = true;
        gameModel.IsRolling = false;
        // What came too late is answered with such a picture, and the player still reads why his turn is over.
        if (gameModel.ActiveMessage != GameMessage.TimeIsUp)
            gameModel.ActiveMessage = GameMessage.None;
        return ExecutionResult.Success;
    }
}

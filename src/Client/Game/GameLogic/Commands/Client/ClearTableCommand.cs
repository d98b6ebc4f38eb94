namespace GameLogic.Commands;

/// <summary>Whoever comes to another match doesn't find the last one on the table.</summary>
public sealed class ClearTableCommand(IGameRoomData room, ApplicationState applicationState) : GameCommand
{
    public override ExecutionResult Execute()
    {
        if (applicationState.IsGameRunning)
            return Fail();
        gameModel.Reset(room);
        return ExecutionResult.Success;
    }
}

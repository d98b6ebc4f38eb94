namespace Components.GameOver;

/// <summary>Notes whether the match was one between friends.</summary>
public sealed class SetOpponentTypeCommand(IGameResults results, ClientRoomInfo room) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.DuelGameOver;

    public override ExecutionResult Execute()
    {
        results.IsGameVsFriend = room.IsRoomForFriend;
        return ExecutionResult.Success;
    }
}

namespace GameLogic.Commands;

/// <summary>Asks the opponent for friendship. Until he answers he is shown as a friend to be.</summary>
public sealed class RequestFriendCommand(ICachedSender sender, IntermediatePlayersInfo players) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        var id = NetworkRequestFactory.GetNextId();
        sender.RaiseEvent(id, NetworkCodes.Friends.EventCode, NetworkRequestBuilder.ByteKeyed(players.Opponent.PlayerId));
        (players.Opponent.IsFriend, players.Opponent.IsAsked) = (true, true);
        return ExecutionResult.Success;
    }
}

using Protocol.Realtime;

namespace GameLogic.Commands;

/// <summary>Asks the server for something in the local player's turn, and waits for what it says.</summary>
public abstract class GameRequestCommand : GameCommand
{
    private ICachedSender _sender = null!;
    private RealtimeClient _client = null!;

    /// <summary>What the request stands for, should it get lost.</summary>
    protected abstract EndingAction Action { get; }

    [Inject]
    public void InitRequest(ICachedSender sender, RealtimeClient client) => (_sender, _client) = (sender, client);

    public override ExecutionResult Execute()
    {
        var id = NetworkRequestFactory.GetNextId();
        _sender.RaiseEvent(id, NetworkCodes.Game.EventCode, Compose((int)id));
        gameModel.EndingRequest = new SentRequest((int)id, _client.CurrentRoom);
        gameModel.EndingAction = Action;
        gameModel.State = GameModelState.Client_WaitingForResponse;
        return ExecutionResult.Success;
    }

    protected abstract Table Compose(int id);
}

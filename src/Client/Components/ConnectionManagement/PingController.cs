using Protocol.Realtime;

namespace Components.ConnectionManagement;

/// <summary>Pings the server from the lobby and from rooms, and hangs up when it has been silent for too long.</summary>
public sealed class PingController(INetworkStateAdapter networkState, INetworkEventsHub networkEvents, SendPingCommand pingCommand, RealtimeClient client, Clock clock, Signals signals)
    : IInitialize
{
    private const float SendInterval = 2.5f;
    private const int LostPingPacketsThreshold = 3;

    private int _packetsWaitingForAcknowledgement;

    public void Initialize()
    {
        networkEvents.SetEventListener(ResponseKey.ForPing(), Pong);
        var canPing = networkState.StateObservable.Select(state => state is ConnectionInternalState.InLobby or ConnectionInternalState.InRoom);
        new Timer(clock, SendPing, canPing, SendInterval).Initialize();
    }

    private void SendPing()
    {
        if (_packetsWaitingForAcknowledgement >= LostPingPacketsThreshold)
        {
            _packetsWaitingForAcknowledgement = 0;
            client.Disconnect();
            return;
        }
        pingCommand.Run();
        _packetsWaitingForAcknowledgement++;
    }

    private void Pong()
    {
        var wasLate = _packetsWaitingForAcknowledgement > 1;
        _packetsWaitingForAcknowledgement = 0;
        if (wasLate)
            signals.Fire<DelayedConnectionSignal>();
    }
}

public sealed class SendPingCommand(RealtimeClient client) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        client.PingCommand(Table.Empty);
        return ExecutionResult.Success;
    }
}

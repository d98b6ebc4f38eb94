using Protocol.Realtime;

namespace Components.ConnectionManagement;

/// <summary>Pings the server from the lobby and from rooms, and hangs up when it has been silent for too long.</summary>
public sealed class PingController(INetworkStateAdapter networkState, INetworkEventsHub networkEvents, SendPingCommand pingCommand, RealtimeClient client, Clock clock, Signals signals)
    : IInitialize
{
    private const float SendInterval = 2.5f;
    private const int LostPingPacketsThreshold = 3;

    /// <summary>When each ping was sent whose answer is still to come; the answers keep the order.</summary>
    private readonly Queue<double> _sent = [];
    private int _packetsWaitingForAcknowledgement;

    public void Initialize()
    {
        networkEvents.SetEventListener(ResponseKey.ForPing(), Pong);
        var canPing = networkState.StateObservable.Select(state => state is ConnectionInternalState.InLobby or ConnectionInternalState.InRoom);
        new Timer(clock, SendPing, canPing, SendInterval).Initialize();
        // The next connection isn't to blame for what this one has left unanswered.
        networkState.StateObservable.Where(state => state.IsDisconnected()).Subscribe(_ =>
        {
            _sent.Clear();
            _packetsWaitingForAcknowledgement = 0;
        });
    }

    private void SendPing()
    {
        if (_packetsWaitingForAcknowledgement >= LostPingPacketsThreshold)
        {
            client.Disconnect();
            return;
        }
        _sent.Enqueue(clock.Now);
        pingCommand.Run();
        _packetsWaitingForAcknowledgement++;
    }

    private void Pong()
    {
        _packetsWaitingForAcknowledgement = 0;
        if (_sent.TryDequeue(out var sent) && clock.Now - sent > SendInterval)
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

namespace Core;

/// <summary>Runs a command at each message of these kinds, for as long as the container that binds it lives.</summary>
public class OnNetworkEventRunner(INetworkEventsHub netHub, IEnumerable<ResponseKey> responseKeys, IRunnable runnable) : IInitialize, IDisposable
{
    private readonly ResponseKey[] _responseKeys = [.. responseKeys];

    public OnNetworkEventRunner(INetworkEventsHub netHub, ResponseKey responseKey, IRunnable runnable) : this(netHub, [responseKey], runnable)
    {
    }

    public void Initialize()
    {
        foreach (var key in _responseKeys)
            netHub.SetEventListener(key, runnable.Run);
    }

    public void Dispose()
    {
        foreach (var key in _responseKeys)
            netHub.RemoveEventListener(key, runnable.Run);
    }
}

// Bound with the code as argument:
// bind.Single<OnNetworkMasterEventRunner<MoveToLobbyChain>>().AsInterfaces().With(NetworkCodes.Master.Info);

/// <summary>For an event outside the match.</summary>
public sealed class OnNetworkMasterEventRunner<T>(byte eventCode, INetworkEventsHub netHub, T runnable)
    : OnNetworkEventRunner(netHub, ResponseKey.ForEvent(eventCode), runnable) where T : IRunnable;

public sealed class OnMultipleNetworkMasterEventRunner<T>(byte[] eventCodes, INetworkEventsHub netHub, T runnable)
    : OnNetworkEventRunner(netHub, eventCodes.Select(code => ResponseKey.ForEvent(code)), runnable) where T : IRunnable;

/// <summary>For the answer to a request.</summary>
public sealed class OnNetworkOpCustomCommandRunner<T>(byte eventCode, INetworkEventsHub netHub, T runnable)
    : OnNetworkEventRunner(netHub, ResponseKey.ForOpCustom(eventCode), runnable) where T : IRunnable;

/// <summary>For something that happened in the match.</summary>
public sealed class OnNetworkGameEventRunner<T>(short actionCode, INetworkEventsHub netHub, T runnable)
    : OnNetworkEventRunner(netHub, ResponseKey.ForEvent(NetworkCodes.Game.EventCode, actionCode), runnable) where T : IRunnable;

/// <summary>For the state of the match.</summary>
public sealed class OnNetworkSyncEventRunner<T>(INetworkEventsHub netHub, T runnable)
    : OnNetworkEventRunner(netHub, ResponseKey.ForEvent(NetworkCodes.Sync.EventCode), runnable) where T : IRunnable;

public sealed class OnNetworkOpponentKickedEventRunner<T>(INetworkEventsHub netHub, T runnable)
    : OnNetworkEventRunner(netHub, ResponseKey.ForEvent(NetworkCodes.OpponentKicked.EventCode), runnable) where T : IRunnable;

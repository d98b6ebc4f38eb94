using Protocol.Realtime;

namespace Components.ConnectionManagement;

/// <summary>Where the client is, as far as features care.</summary>
public enum ConnectionInternalState
{
    Disconnected = 0,
    InLobby = 1,
    InRoom = 2,

    /// <summary>Logged in, and neither in the lobby nor in a room.</summary>
    OnMaster = 3,

    /// <summary>On the way from one of the others to the next.</summary>
    Intermediate = 4,
}

public interface INetworkStateAdapter
{
    /// <summary>The present state at once, then every change.</summary>
    Observable<ConnectionInternalState> StateObservable { get; }

    ConnectionInternalState State { get; }
}

public sealed class NetworkStateAdapter(RealtimeClient client) : INetworkStateAdapter, IInitialize
{
    private readonly Live<ConnectionInternalState> _state = new();

    public Observable<ConnectionInternalState> StateObservable => _state;
    public ConnectionInternalState State => _state.Value;

    public void Initialize() => client.StateChanged += (_, state) => _state.Value = Of(state);

    private static ConnectionInternalState Of(ClientState state) => state switch
    {
        ClientState.PeerCreated or ClientState.Disconnected => ConnectionInternalState.Disconnected,
        ClientState.JoinedLobby => ConnectionInternalState.InLobby,
        ClientState.Joined => ConnectionInternalState.InRoom,
        ClientState.ConnectedToMaster => ConnectionInternalState.OnMaster,
        _ => ConnectionInternalState.Intermediate,
    };
}

public static class NetworkStateAdapterExtensions
{
    public static bool IsConnected(this ConnectionInternalState state) =>
        state is ConnectionInternalState.InLobby or ConnectionInternalState.InRoom or ConnectionInternalState.OnMaster;

    public static bool IsDisconnected(this ConnectionInternalState state) => state == ConnectionInternalState.Disconnected;
}

using Protocol.Realtime;

namespace Components.ConnectionManagement;

/// <summary>The single steps on the way to a target.</summary>
public interface IConnectionActions
{
    void ConnectToMaster();
    void Rejoin();
    void ConnectToLobby();
    void LeaveRoom();
    void Disconnect();
    void CreateRandomRoom();
    void JoinRandomRoom();
    void JoinSpecificRoom();
    void CreateRoomForFriend();
    void CreateTournamentRoom();
    void OnTargetStateReached();
}

public sealed class ConnectionActions : IConnectionActions
{
    private readonly Signals _signalBus;
    private readonly INetworkStateAdapter _networkState;
    private readonly RealtimeClient _client;
    private readonly Prefs _prefs;
    private StartCreatingRoomSignal.Type _roomTypeCache;
    private bool _triedReconnectAndRejoin;

    public ConnectionActions(Signals signalBus, INetworkStateAdapter networkState, RealtimeClient client, Prefs prefs)
    {
        (_signalBus, _networkState, _client, _prefs) = (signalBus, networkState, client, prefs);
        signalBus.On<StartCreatingRoomSignal>(signal => _roomTypeCache = signal.RoomType);
    }

    public void ConnectToMaster() => _signalBus.Fire<ConnectToMasterSignal>();
    public void ConnectToLobby() => _signalBus.Fire<JoinLobbySignal>();
    public void LeaveRoom() => _client.LeaveRoom(becomeInactive: true);
    public void Disconnect() => _client.Disconnect();

    // Features that know the room's options answer these signals and ask the server for the room.
    public void JoinRandomRoom() => _signalBus.Fire(new CreateOrJoinRandomRoomSignal(_roomTypeCache, create: false));
    public void CreateRandomRoom() => _signalBus.Fire(new CreateOrJoinRandomRoomSignal(_roomTypeCache, create: true));
    public void CreateTournamentRoom() => _signalBus.Fire(new CreateOrJoinRandomRoomSignal(StartCreatingRoomSignal.Type.Tournament, create: true));
    public void JoinSpecificRoom() => _signalBus.Fire<JoinVsFriendRoomSignal>();
    public void CreateRoomForFriend() => _signalBus.Fire<CreateVsFriendRoomSignal>();
    public void OnTargetStateReached() => _signalBus.Fire<TargetStateReachedSignal>();

    /// <summary>
    /// From outside, straight back into the room and, should that fail, at the next try only to the server. From there,
    /// into the room by its name.
    /// </summary>
    public void Rejoin()
    {
        if (_networkState.State.IsConnected())
        {
            _triedReconnectAndRejoin = false;
            if (_prefs.Text(PersistentStorageKeys.LastGameRoom) is { Length: > 0 } room)
                _client.RejoinRoom(room);
            return;
        }
        _triedReconnectAndRejoin = !_triedReconnectAndRejoin && _client.ReconnectAndRejoin();
        if (!_triedReconnectAndRejoin)
            _client.Reconnect();
    }
}

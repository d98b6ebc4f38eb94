using Protocol.Realtime;

namespace Components.ConnectionManagement;

/// <summary>The one way to ask for a place to be. The last wish counts; the client gets there by itself, also after a lost connection.</summary>
public interface IConnectionTasks
{
    void JoinLobby();

    /// <summary>The client is in a room or on its way into one.</summary>
    bool IsRoomWanted { get; }

    /// <summary>Joins a room in which somebody waits, or opens one.</summary>
    void CreateOrJoinRoom();

    void CreateRoomForFriend();
    void JoinRoomByInvitation();
    void CreateTournamentRoom();
    void RejoinRoom();
    void Disconnect();
}

public sealed partial class ConnectionTasks : IConnectionTasks
{
    private readonly ConnectionController _connectionController;
    private readonly IConnectionTask _fireConnectionEvents;
    private readonly IConnectionTask _keepConnectionToRoom;
    private readonly IConnectionTask _joinOrCreate;
    private readonly IConnectionTask _createRoom;
    private readonly IConnectionTask _inviteFriend;
    private readonly IConnectionTask _visitFriend;
    private IConnectionTask? _activeTask;

    /// <summary>What takes over when the target is reached.</summary>
    private IConnectionTask? _onStateReachedTask;

    public ConnectionTasks(
        ConnectionController connectionController,
        INetworkStateAdapter networkState,
        ApplicationState applicationState,
        TellNoConnection noConnection,
        Signals signalBus,
        Clock clock,
        RealtimeClient client,
        Prefs prefs)
    {
        _connectionController = connectionController;
        _fireConnectionEvents = new FireConnectionEvents(networkState, applicationState, noConnection, signalBus, clock);
        _keepConnectionToRoom = new KeepConnectionToRoom(networkState, connectionController, signalBus);
        _joinOrCreate = new TryJoinThenCreateRoom(connectionController, signalBus, prefs);
        _createRoom = new CreateRoom(connectionController, signalBus, prefs);
        _inviteFriend = new MeetFriend(ConnectionTargetState.CreateRoomForFriend, connectionController, signalBus, prefs);
        _visitFriend = new MeetFriend(ConnectionTargetState.JoinSpecificRoom, connectionController, signalBus, prefs);

        signalBus.On<TargetStateReachedSignal>(_ => GoOn());
        signalBus.On<JoinedRoomSignal>(_ =>
        {
            // Saved at once, so that a client that crashes in the middle of a match finds the room again.
            prefs.Set(PersistentStorageKeys.LastGameRoom, client.CurrentRoom?.Name ?? "");
            prefs.Save();
        });
    }

    private interface IConnectionTask
    {
        void Run();
        void Stop();
    }

    public bool IsRoomWanted => _onStateReachedTask != null || _activeTask == _keepConnectionToRoom;

    public void JoinLobby() => Begin(ConnectionTargetState.Lobby);
    public void CreateOrJoinRoom() => BeginInRoom(_joinOrCreate);
    public void CreateRoomForFriend() => BeginInRoom(_inviteFriend);
    public void JoinRoomByInvitation() => BeginInRoom(_visitFriend);
    public void CreateTournamentRoom() => BeginInRoom(_createRoom);
    public void RejoinRoom() => BeginInRoom(ConnectionTargetState.Rejoin);

    public void Disconnect()
    {
        EndTasks();
        _fireConnectionEvents.Stop();
        _connectionController.TargetState = ConnectionTargetState.Disconnected;
    }

    private void Begin(ConnectionTargetState target)
    {
        EndTasks();
        _fireConnectionEvents.Run();
        _connectionController.TargetState = target;
    }

    private void BeginInRoom(ConnectionTargetState target)
    {
        EndTasks();
        _fireConnectionEvents.Run();
        _onStateReachedTask = _keepConnectionToRoom;
        _connectionController.TargetState = target;
    }

    private void BeginInRoom(IConnectionTask task)
    {
        EndTasks();
        _fireConnectionEvents.Run();
        _onStateReachedTask = _keepConnectionToRoom;
        Activate(task);
    }

    private void EndTasks()
    {
        Activate(null);
        _onStateReachedTask = null;
    }

    private void GoOn()
    {
        if (_onStateReachedTask == null)
            return;
        Activate(_onStateReachedTask);
        _onStateReachedTask = null;
    }

    private void Activate(IConnectionTask? task)
    {
        _activeTask?.Stop();
        _activeTask = task;
        task?.Run();
    }
}

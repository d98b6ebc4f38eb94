namespace Components.ConnectionManagement;

public sealed partial class ConnectionTasks
{
    /// <summary>Looks for a room in which somebody waits; where there is none, opens one.</summary>
    private sealed class TryJoinThenCreateRoom(ConnectionController connectionController, Signals signalBus, Prefs prefs) : IConnectionTask
    {
        private IDisposable? _subscription;

        public void Run()
        {
            _subscription = Disposable.Combine(
                signalBus.On<JoinRandomRoomFailedSignal>(_ => connectionController.TargetState = ConnectionTargetState.CreateRandomRoom),
                signalBus.On<CreateRoomFailedSignal>(_ => signalBus.Fire<FailedNetworkTaskSignal>()),
                signalBus.On<JoinRoomFailedSignal>(HandleRefusal));
            connectionController.TargetState = ConnectionTargetState.JoinRandomRoom;
        }

        public void Stop() => _subscription?.Dispose();

        private void HandleRefusal(JoinRoomFailedSignal signal)
        {
            // A seat in a room whose name is lost is given up for a new one.
            if (signal.ReturnCode == ReturnCodes.StillInactiveMember)
                connectionController.TargetState =
                    prefs.Text(PersistentStorageKeys.LastGameRoom) is { Length: > 0 } ? ConnectionTargetState.Rejoin : ConnectionTargetState.CreateRandomRoom;
            else
                signalBus.Fire<FailedNetworkTaskSignal>();
        }
    }

    private sealed class CreateRoom(ConnectionController connectionController, Signals signalBus) : IConnectionTask
    {
        private IDisposable? _subscription;

        public void Run()
        {
            _subscription = signalBus.On<CreateRoomFailedSignal>(_ => signalBus.Fire<FailedNetworkTaskSignal>());
            connectionController.TargetState = ConnectionTargetState.CreateTournamentRoom;
        }

        public void Stop() => _subscription?.Dispose();
    }

    /// <summary>Goes back into the room whenever the connection was lost.</summary>
    private sealed class KeepConnectionToRoom(INetworkStateAdapter networkState, ConnectionController connectionController, Signals signalBus)
        : IConnectionTask
    {
        private IDisposable? _subscription;

        public void Run()
        {
            Stop();
            _subscription = Disposable.Combine(
                signalBus.On<JoinRoomFailedSignal>(_ => signalBus.Fire<FailedNetworkTaskSignal>()),
                networkState.StateObservable.Subscribe(FollowState));
        }

        public void Stop() => _subscription?.Dispose();

        private void FollowState(ConnectionInternalState state)
        {
            if (state == ConnectionInternalState.InRoom)
                connectionController.TargetState = ConnectionTargetState.None;
            else if (state == ConnectionInternalState.Disconnected)
                connectionController.TargetState = ConnectionTargetState.Rejoin;
        }
    }
}

namespace Components.ConnectionManagement;

public sealed partial class ConnectionTasks
{
    /// <summary>Announces lost and restored connections.</summary>
    private sealed class FireConnectionEvents(INetworkStateAdapter networkState, ApplicationState applicationState, Signals signalBus, Clock clock)
        : IConnectionTask
    {
        /// <summary>A client that begins without a connection gets this many seconds to find one.</summary>
        private const double FirstConnection = 10;

        private IDisposable? _subscription;

        /// <summary>A player who sits in a room is back when he is in the room again, not when the server answers.</summary>
        private bool IsRoomAwaited => applicationState.IsGameRunning || applicationState.IsWaitingForFriend;

        public void Run()
        {
            if (_subscription != null)
                return;
            var states = networkState.StateObservable;
            var steadyStates = states.Where(state => state != ConnectionInternalState.Intermediate).Pairwise();
            var roomStates = states.Where(state => state is ConnectionInternalState.Disconnected or ConnectionInternalState.InRoom).Pairwise();
            var firstConnection = clock.After(FirstConnection, signalBus.Fire<LostConnectionSignal>);

            _subscription = Disposable.Combine(
                firstConnection,
                states.Where(state => state.IsConnected()).Subscribe(_ => firstConnection.Dispose()),
                steadyStates.Where(step => step.Previous.IsConnected() && step.Current.IsDisconnected())
                    .Subscribe(_ => signalBus.Fire<LostConnectionSignal>()),
                roomStates.Where(step => step.Previous.IsDisconnected() && step.Current.IsConnected() && IsRoomAwaited)
                    .Subscribe(_ => signalBus.Fire<RestoredConnectionSignal>()),
                steadyStates.Where(step => step.Previous.IsDisconnected() && step.Current.IsConnected() && !IsRoomAwaited)
                    .Subscribe(_ => signalBus.Fire<RestoredConnectionSignal>()));
        }

        public void Stop()
        {
            _subscription?.Dispose();
            _subscription = null;
        }
    }
}

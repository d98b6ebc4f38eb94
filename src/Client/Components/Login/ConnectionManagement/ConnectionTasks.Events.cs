namespace Components.ConnectionManagement;

public sealed partial class ConnectionTasks
{
    /// <summary>Announces lost and restored connections.</summary>
    private sealed class FireConnectionEvents(
        INetworkStateAdapter networkState, ApplicationState applicationState, TellNoConnection noConnection, Signals signalBus, Clock clock)
        : IConnectionTask
    {
        /// <summary>A client that begins without a connection gets this long to find one, unless it learns before that it won't.</summary>
        private static readonly TimeSpan _firstConnection = TimeSpan.FromSeconds(10);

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

            _subscription = Disposable.Combine(
                Observable.Timer(_firstConnection, clock)
                    .Merge(states.Skip(1).Where(state => state.IsDisconnected() && noConnection.IsFinal).AsUnitObservable())
                    .Take(1)
                    .TakeUntil(states.Where(state => state.IsConnected()))
                    .Subscribe(_ => signalBus.Fire<LostConnectionSignal>()),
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

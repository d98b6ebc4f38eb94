using Components.WaitingMatch;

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
                HandleRefusals(ConnectionTargetState.CreateRandomRoom, connectionController, signalBus, prefs));
            connectionController.TargetState = ConnectionTargetState.JoinRandomRoom;
        }

        public void Stop() => _subscription?.Dispose();
    }

    private sealed class CreateRoom(ConnectionController connectionController, Signals signalBus, Prefs prefs) : IConnectionTask
    {
        private IDisposable? _subscription;

        public void Run()
        {
            _subscription = HandleRefusals(ConnectionTargetState.CreateTournamentRoom, connectionController, signalBus, prefs);
            connectionController.TargetState = ConnectionTargetState.CreateTournamentRoom;
        }

        public void Stop() => _subscription?.Dispose();
    }

    /// <summary>A room for two friends. Whether there is one, those who ask for it find out by themselves.</summary>
    private sealed class MeetFriend(ConnectionTargetState room, ConnectionController connectionController, Signals signalBus, Prefs prefs) : IConnectionTask
    {
        private IDisposable? _subscription;

        public void Run()
        {
            _subscription = OnRefusal(signalBus, (code, _) =>
            {
                if (code == ReturnCodes.StillInactiveMember)
                    ReturnToMatch(room, connectionController, signalBus, prefs);
            });
            connectionController.TargetState = room;
        }

        public void Stop() => _subscription?.Dispose();
    }

    /// <summary>
    /// Leads a player who is still expected in a match back to it. If the name of its room is lost he gets a new one;
    /// any other refusal ends the task.
    /// </summary>
    private static IDisposable HandleRefusals(ConnectionTargetState newRoom, ConnectionController connectionController, Signals signalBus, Prefs prefs) =>
        OnRefusal(signalBus, (code, message) =>
        {
            if (code == ReturnCodes.StillInactiveMember)
                ReturnToMatch(newRoom, connectionController, signalBus, prefs);
            else
                signalBus.Fire(new FailedNetworkTaskSignal { Refusal = message });
        });

    /// <summary>The server gives no room, or not the one that was asked for.</summary>
    private static IDisposable OnRefusal(Signals signalBus, Action<int, string> handle) => Disposable.Combine(
        signalBus.On<CreateRoomFailedSignal>(signal => handle(signal.ReturnCode, signal.ErrorMessage)),
        signalBus.On<JoinRoomFailedSignal>(signal => handle(signal.ReturnCode, "")));

    private static void ReturnToMatch(ConnectionTargetState newRoom, ConnectionController connectionController, Signals signalBus, Prefs prefs)
    {
        if (prefs.Text(PersistentStorageKeys.LastGameRoom) is not { Length: > 0 })
        {
            connectionController.TargetState = newRoom;
            return;
        }
        signalBus.Fire<MatchWaitsSignal>();
        connectionController.TargetState = ConnectionTargetState.Rejoin;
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
                signalBus.On<JoinRoomFailedSignal>(_ => signalBus.Fire(new FailedNetworkTaskSignal { IsCutOff = true })),
                networkState.StateObservable.Subscribe(FollowState));
        }

        public void Stop() => _subscription?.Dispose();

        private void FollowState(ConnectionInternalState state)
        {
            if (state == ConnectionInternalState.InRoom)
                connectionController.TargetState = ConnectionTargetState.None;
            // The next attempts come by themselves, a second apart.
            else if (state == ConnectionInternalState.Disconnected && connectionController.TargetState != ConnectionTargetState.Rejoin)
                connectionController.TargetState = ConnectionTargetState.Rejoin;
            // Nobody here wanted to leave: the server has taken the seat away.
            else if (state == ConnectionInternalState.OnMaster && connectionController.TargetState == ConnectionTargetState.None)
                signalBus.Fire<FailedNetworkTaskSignal>();
        }
    }
}

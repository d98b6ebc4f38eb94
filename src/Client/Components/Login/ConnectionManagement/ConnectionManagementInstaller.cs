namespace Components.ConnectionManagement;

/// <summary>
/// What takes the client where features want it to be, and keeps it there. The order counts: the controller hears of a
/// new state first, and the kind of room is known before anybody asks for the room.
/// </summary>
public sealed class ConnectionManagementInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Single<ConnectToMasterCommand>();
        bind.Single<JoinLobbyCommand>();
        bind.Single<SendPingCommand>();
        bind.Single<HandleConnectionLossCommand>();
        bind.Single<WaitForConnectionCommand>();
        bind.Single<TellNoConnection>();
        bind.Single<TellDamagedAccount>().As(typeof(IEventAction));

        bind.Single<ConnectionCallbackListener>().AsInterfaces();
        bind.Single<ConnectionSignalListener>().AsInterfaces();
        bind.Single<ConnectionController>().AtOnce();
        bind.Single<ConnectionTasks>().AsInterfaces();
        bind.Single<ConnectionActions>().AsInterfaces();
        bind.Single<ConnectionTransitions>();
        bind.Single<NetworkStateAdapter>().AsInterfaces();
        bind.Single<OnDisconnectedStrategy>();
        bind.Single<StatePersistence>();

        bind.Signal<StartCreatingRoomSignal>();
        bind.Signal<CreateOrJoinRandomRoomSignal>();
        bind.Signal<CreateVsFriendRoomSignal>();
        bind.Signal<JoinVsFriendRoomSignal>();
        bind.Signal<TargetStateReachedSignal>();
        bind.Signal<DelayedConnectionSignal>();
        bind.Signal<ConnectToMasterSignal>().Runs<ConnectToMasterCommand>();
        bind.Signal<JoinLobbySignal>().Runs<JoinLobbyCommand>();
        bind.Signal<LostConnectionSignal>().Runs<HandleConnectionLossCommand>();
        // Who has asked for a match waits until it begins, or else he could leave or ask again meanwhile.
        bind.Signal<RestoredConnectionSignal>().Does(container =>
        {
            var state = container.Get<ApplicationState>();
            if (state.IsGameRunning || state.IsWaitingForFriend || !container.Get<IConnectionTasks>().IsRoomWanted)
                container.Get<SceneTransitionController>().Deactivate(SceneNames.Reconnect, false);
        });

        bind.Single<PingController>().AsInterfaces();
    }
}

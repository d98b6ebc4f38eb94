namespace Components.FindOpponent;

public sealed class FindOpponentInstaller(FindOpponentView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.On<SceneActivatedSignal>().Here().Calls<ISoundPlayer>((sounds, _) => sounds.Stop(Sounds.MusicLobby));
        bind.On<SceneActivatedSignal>().Here().Calls<RoomOpponentSearchProxy>((proxy, _) => proxy.Begin());
        bind.On<SceneDeactivatedSignal>().Here().Calls<RoomOpponentSearchProxy>((proxy, _) => proxy.End());
        // The next search appears with nobody's face.
        bind.On<SceneDeactivatedSignal>().Here().Does(_ => view.Opponent.Avatar = null);

        bind.Instance(view);
        bind.Single<FindOpponentPresenter>().AsInterfaces();
        bind.Single<FindOpponentModel>().AsInterfaces();
        bind.Single<UpdateStateCommand>();
        bind.Single<MoveToGameCommand>();
        bind.Single<CountGameCommand>();
        bind.Single<SetPlayerDataCommand>();
        bind.Single<SetPlayerLeagueInfoCommand>();
        bind.Single<RoomOpponentSearchProxy>().AsAll();
        bind.Single<ReadySetter>().AsAll();
        bind.Single<StartBetAnimation>();
        bind.Single<OnNetworkGameEventRunner<StartBetAnimation>>().AsInterfaces().With(NetworkCodes.Game.StartGameResponse);

        bind.Signal<MoveToGameSceneSignal>().Runs<CountGameCommand>().Runs<MoveToGameCommand>();
        // Whoever comes back to a match that runs already has nobody to look for, and his clock may be running. But before
        // this is shown it doesn't know yet whom he plays, and the table has the opponent's name from here.
        bind.On<GameInProgressSignal>().Does(MoveToRunningGame);
        bind.On<SceneActivatedSignal>().Here().Does(MoveToRunningGame);
        bind.Single<LeaveSearchCommand>().With(bind.SceneName);
        bind.On<FailedNetworkTaskSignal>().Runs<LeaveSearchCommand>().Does(TellFriends);
        bind.On<HardwareBackPressSignal>().Closes<LeaveSearchCommand>();
    }

    private static void MoveToRunningGame(Container container)
    {
        if (container.Get<ApplicationState>().IsGameRunning && container.Get<SceneTransitionController>().IsActive(SceneNames.FindOpponent))
            container.Get<MoveToGameCommand>().Run();
    }

    /// <summary>Others hear it where they have chosen their table.</summary>
    private static void TellFriends(Container container)
    {
        if (container.Get<ClientRoomInfo>().IsRoomForFriend && container.Get<SceneTransitionController>().IsInSight(SceneNames.FindOpponent))
            container.Signals.Fire(SystemMessageConfigurationSignal.SearchEnded);
    }
}

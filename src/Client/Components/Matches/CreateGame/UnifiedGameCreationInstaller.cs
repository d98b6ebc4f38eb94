using Components.Tutorials;

namespace Components.CreateGame;

/// <summary>The choice of a table. What leads from a table into a match works also while the screen isn't shown.</summary>
public sealed class UnifiedGameCreationInstaller(GameCreationScreen screen) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(screen);
        bind.Instance(LocksOf(screen));
        bind.Install<RoomCreationInstaller>();
        bind.Single<GameCreationTabModel>();
        bind.Single<ChooseTableModel>();
        bind.Single<GameModeRules>();
        bind.Single<SelectTabCommand>();
        bind.Single<SelectNewBetForModeCommand>();
        bind.Single<SelectMultiplierCommand>();
        bind.Single<SwitchPowerDiceCommand>();
        bind.Single<GetMaxAvailableDuelBetCommand>();
        bind.Single<GetMaxAvailableRiskBetCommand>();
        bind.Single<DuelTablesSetupCommand>();
        bind.Single<RiskTablesSetupCommand>();
        bind.Single<SetupSceneCommand>();
        bind.Single<ChooseGameModeParallelCtsProvider>().As(typeof(ChooseGameModeParallelCtsProvider), typeof(IDisposable));
        bind.Single<ChooseGameModeProcessTutorialsCommand>();
        bind.Single<ChooseGameModeInitializeAndRunParallelChain>();
        bind.Single<PlaySignalHandlerCommand>();
        bind.Single<PlaySignalProcessorChain>();
        bind.Single<ShowRankingRelatedCommand>();
        bind.Single<TryShowRedesignInfoCommand>();
        bind.Single<PrepareTableCommand>();

        bind.Single<GameCreationScreenPresenter>().AsInterfaces();
        bind.Single<GameCreationLeagueInfoPresenter>().AsInterfaces();
        bind.Single<GameCreationRiskPresenter>().AsInterfaces();
        bind.Single<GameCreationUnlockablesPresenter>().AsInterfaces();

        BindShowing(bind);
        BindChoice(bind);
        BindWaysOut(bind);
    }

    private static GameCreationLockersView LocksOf(GameCreationScreen screen)
    {
        var multipliers = screen.RiskModifiers.Multipliers;
        return new GameCreationLockersView(
            screen.Tabs.RiskLock, multipliers[0].Lock, multipliers[1].Lock, multipliers[2].Lock, multipliers[3].Lock, screen.LeagueBanner.Lock);
    }

    private static void BindShowing(Bindings bind)
    {
        bind.On<SceneActivatedSignal>().Here().Calls<PrepareTableCommand>((command, _) => command.ExecuteSoon());
        bind.On<DeactivateSceneSignal>().Here().Calls<PrepareTableCommand>((command, _) => command.Cancel());
        // The player may also come from a search that he has left, or have opened the settings on the way.
        bind.On<SceneActivatedSignal>().Here().Does(container =>
        {
            container.Signals.Fire<ExitSettingsSignal>();
            container.Signals.Fire(SetBottomBarSignal.Hidden);
            container.Signals.Fire(SetTopBarSignal.SubMain);
            container.Signals.Fire(ConfigTopBarSignal.OnlyBack);
            container.Signals.Fire(ChangeLobbyBlurSignal.Blur);
        });
        bind.On<SceneActivatedSignal>().Here().Calls<ISoundPlayer>((sounds, _) => sounds.Play(Sounds.MusicLobby));
        bind.RunsWhileShown<SequenceStarterServiceSystem<SetupSceneCommand>>();
        bind.On<SceneActivatedSignal>().Here().Calls<SceneTransitionController>((scenes, _) => scenes.LoadAndActivate(SceneNames.Lobby_Bars));
        bind.On<DeactivateSceneSignal>().Here().Calls<GameModeRules>((rules, _) => rules.IsShown.Value = false);
        bind.On<SceneDeactivatedSignal>().Here().Calls<ChooseGameModeParallelCtsProvider>((provider, _) => provider.Dispose());
        // The tables of this visit aren't those of the next.
        bind.On<SceneDeactivatedSignal>().Here().Calls<GameCreationScreen>((screen, _) => screen.SetMainScreenActive(false));
    }

    private static void BindChoice(Bindings bind)
    {
        bind.Signal<SelectGameCreationTabSignal>().Calls<SelectTabCommand>((command, signal) => command.Execute(signal.Type));
        bind.Signal<SelectNewBetWithTypeSignal>().Calls<SelectNewBetForModeCommand>((command, signal) => command.Execute(signal.GameType, signal.Index));
        bind.Signal<SelectMultiplierSignal>().Calls<SelectMultiplierCommand>((command, signal) => command.Run(signal.Index));
        bind.Signal<SwitchPowerDiceSignal>().Calls<SwitchPowerDiceCommand>((command, signal) => command.Execute(signal.State));
        bind.Signal<SetGameModeRulesSignal>().Calls<GameModeRules>((rules, _) => rules.IsShown.Value = true);
        bind.Signal<CloseAllInfoSignal>().Calls<GameModeRules>((rules, _) => rules.IsShown.Value = false);
        bind.Signal<ShowRankingInfoSignal>().Calls<ShowRankingRelatedCommand>((command, _) => command.Execute(SceneNames.RankingPopup));
        bind.Signal<ShowTopRanksInfoSignal>().Calls<ShowRankingRelatedCommand>((command, _) => command.Execute(SceneNames.TopRanksPopup));
    }

    private static void BindWaysOut(Bindings bind)
    {
        bind.On<BottomBarPlaySignal>().Calls<PrepareTableCommand>((command, _) => command.Execute());
        bind.On<BottomBarPlaySignal>().Calls<PlaySignalHandlerCommand>((command, _) => command.Execute());
        bind.Single<MoveToGameCommand>();
        bind.Single<OnNetworkGameEventRunner<MoveToGameCommand>>().AsInterfaces().With(NetworkCodes.Game.StartGameResponse);
        bind.On<SceneActivatedSignal>().About(SceneNames.Game).Calls<MoveToGameCommand>((command, _) => command.Arrive());
        bind.Single<AbortGameCreationCommand>();
        bind.On<FailedNetworkTaskSignal>().Calls<AbortGameCreationCommand>((command, failure) => command.Run(failure));

        // After a lost connection the player starts over.
        bind.On<ActivateSceneSignal>().About(SceneNames.LoginScreen).Calls<IContextManager>((contexts, _) => contexts.EndCreation());

        // One press closes one layer.
        bind.On<HardwareBackPressSignal>().Unhandled().Calls((container, press) =>
        {
            var (rules, screen) = (container.Get<GameModeRules>(), container.Get<GameCreationScreen>());
            press.DidHandle = rules.IsShown.Value || screen.ChestsInfoPopup.IsShown;
            rules.IsShown.Value = false;
            screen.HideChests();
        });
        bind.Single<LeaveGameCreationCommand>().With(bind.SceneName);
        bind.On<HardwareBackPressSignal>().Closes<LeaveGameCreationCommand>();
    }
}

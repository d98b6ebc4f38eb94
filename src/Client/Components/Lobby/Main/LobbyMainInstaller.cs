
namespace Components.Lobby;

/// <summary>The order of the last lines is what happens when the player comes home.</summary>
public sealed class LobbyMainInstaller(LobbyMainContentView view, Canvas canvas) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<CanvasRegisteringComponent>().AsInterfaces().With(canvas);
        bind.Single<LobbyMainContentPresenter>().AsInterfaces();
        bind.Single<MoveToGameModeSelectionCommand>();
        bind.Single<StartQuickPlayDuelCommand>();
        bind.Single<UnlockLobbyElementsCommandAsync>();

        bind.Signal<PlaySignal>().RunsInLobby<MoveToGameModeSelectionCommand>();
        bind.Signal<QuickPlayDuelSignal>().RunsInLobby<StartQuickPlayDuelCommand>();

        bind.Hears<HandleInfoCommand>();

        bind.Single<HandleQueuedEventsCommand>();
        bind.Single<LobbyMainSequenceChain>();

        bind.On<SceneActivatedSignal>().Here().Calls<IConnectionTasks>((tasks, _) => tasks.JoinLobby());
        // Whatever has led him home, no match is under way or being chosen.
        bind.On<SceneActivatedSignal>().Here().Calls<IContextManager>((contexts, _) => contexts.DeactivateContext(ExecutionContext.Game));
        bind.On<SceneActivatedSignal>().Here().Calls<IContextManager>((contexts, _) => contexts.EndCreation());
        bind.On<SceneActivatedSignal>().Here().Runs<HandleInfoCommand>();
        bind.On<SceneActivatedSignal>().Here().Calls<ISoundPlayer>((sounds, _) => sounds.Play(Sounds.MusicLobby));
        bind.On<SceneActivatedSignal>().About(SceneNames.LoginScreen).Calls<ISoundPlayer>((sounds, _) => sounds.Stop(Sounds.MusicLobby));
        bind.On<SceneActivatedSignal>().Here().Calls<SceneTransitionController>((scenes, _) => scenes.LoadAndActivate(SceneNames.Lobby_Bars));
        bind.On<SceneActivatedSignal>().Here().Calls<SceneTransitionController>((scenes, _) => scenes.LoadAndActivate(SceneNames.Lobby_Background));
        bind.On<SceneActivatedSignal>().Here().Does(container =>
        {
            container.Signals.Fire(SetTopBarSignal.Main);
            container.Signals.Fire(ConfigTopBarSignal.OnlySettings);
            container.Signals.Fire(SetBottomBarSignal.Main);
            container.Signals.Fire(SetBottomBarButtonSignal.Home);
            container.Signals.Fire(ChangeLobbyBlurSignal.Normal);
        });
        bind.On<SceneDeactivatedSignal>().Here().Does(container => container.Signals.Fire<ExitSettingsSignal>());
        bind.RunsWhileShown<SequenceStarterServiceSystem<LobbyMainSequenceChain>>();
    }
}

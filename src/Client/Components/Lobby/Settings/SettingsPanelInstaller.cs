using Components.LoginScreen;

namespace Components.Lobby;

/// <param name="panel">Slides in; the view moves by its width.</param>
public sealed class SettingsPanelInstaller(MenuSettingsView view, GradualSpriteChanger spriteChanger, Canvas canvas, Node panel) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Instance(spriteChanger);
        bind.Single<CanvasRegisteringComponent>().AsInterfaces().With(canvas);
        bind.Container.Get<SettingsPanelDependencies>().SettingsPanelTransform = panel;
        bind.Single<SettingsPanelCameraMover>();
        bind.On<ExitSettingsSignal>()
            .Calls<SettingsPanelCameraMover>((mover, _) => mover.MoveCameraBack())
            .Calls<IContextManager>((contexts, _) => contexts.DeactivateContext(ExecutionContext.Settings));
        // They never stay open behind another screen.
        bind.On<SceneDeactivatedSignal>().Here().Calls((container, _) => container.Signals.Fire<ExitSettingsSignal>());

        bind.Single<Settings>();
        bind.Single<LobbySettingsPresenter>().AsAll();
        bind.Single<AccountDeletionRequest>();
        bind.Single<SetupLanguageCommand>();

        bind.Signal<RulesSignal>().Calls<SceneTransitionController>((scenes, _) => scenes.LoadAndActivate(SceneNames.Rules));
        bind.Signal<LanguageSignal>().Calls<SceneTransitionController>((scenes, _) => scenes.LoadAndActivate(SceneNames.Popup_Languages));
        bind.On<LogoutSignal>().Runs<MoveToLoginScreenAfterLogoutChain>();
        bind.On<AccountDeletionSignal>().Calls<LobbySettingsPresenter>((presenter, _) => presenter.AccountDeletionRequest().Detach());
        bind.On<SceneActivatedSignal>().Here().Runs<SetupLanguageCommand>();
    }
}

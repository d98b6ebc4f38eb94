namespace Components.Lobby;

public sealed class LobbyTopBarInstaller(MenuTopPanelView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<LobbyTopBar>();
        bind.Single<LobbyTopBarPresenter>().AsInterfaces();
        bind.On<SceneActivatedSignal>().Here().Calls<MenuTopPanelView>((bar, _) => bar.CatchUp());
        bind.On<SetTopBarSignal>().Calls<LobbyTopBar>((bar, signal) => bar.Type.Value = signal.BarType);
        bind.On<ConfigTopBarSignal>().Calls<LobbyTopBar>((bar, signal) => (bar.BackVisible.Value, bar.SettingsVisible.Value) = (signal.BackVisible, signal.MenuVisible));
        bind.Signal<SettingsSignal>()
            .Calls<SettingsPanelCameraMover>((mover, _) => mover.MoveCameraToSettings())
            .Calls<IContextManager>((contexts, _) => contexts.ActivateContext(ExecutionContext.Settings));
    }
}

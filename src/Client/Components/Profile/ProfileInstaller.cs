using Components.Lobby;

namespace Components.Profile;

public sealed class ProfileInstaller(ProfileView view, Canvas canvas) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<CanvasRegisteringComponent>().AsInterfaces().With(canvas);
        bind.Single<SelectableAvatarCollectionModel>();
        bind.Single<ProfileTabsModel>();
        bind.Single<ProfilePresenter>().AsAll();
        bind.Single<AvatarsPresenter>().AsAll();
        bind.Instance(view.VIPinfo);
        bind.Single<ProfileVipPresenter>().AsAll();

        bind.Single<GetAvatarsSettingsCommand>();
        bind.Single<SetProfileTabCommand>();
        bind.Single<SetNewAvatarCommand>();

        bind.On<SceneActivatedSignal>().Here().Does(container =>
        {
            container.Signals.Fire(SetBottomBarSignal.Main);
            container.Signals.Fire(SetBottomBarButtonSignal.Profile);
        });
        bind.On<SceneActivatedSignal>().Here().Runs<GetAvatarsSettingsCommand>();
        // At the last visit his picture may have failed to come.
        bind.On<SceneActivatedSignal>().Here().Calls<ProfilePresenter>((profile, _) => profile.ShowAvatar());
        // What the screen asked for may have gone down with the connection.
        bind.On<RestoredConnectionSignal>().Runs<GetAvatarsSettingsCommand>();
        bind.On<RestoredConnectionSignal>().Calls<ProfilePresenter>((profile, _) => profile.ShowAvatar());
        bind.Hears<HandleAvatarsSettingsCommand>();
        bind.Hears<HandleSetNewAvatarCommand>();
        bind.Signal<SetNewAvatarSignal>().Calls<SetNewAvatarCommand>((command, signal) => command.Run(signal.avatarID));
        bind.Signal<SetProfileTabSignal>().Calls<SetProfileTabCommand>((command, signal) => command.Run(signal.profileTab));
    }
}

using Components.VIP;

namespace Components.Lobby;

public sealed class LobbyBottomBarInstaller(MenuBottomPanelView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<LobbyBottomBar>();
        bind.Single<LobbyBottomBarPresenter>().AsInterfaces();
        bind.On<SetBottomBarSignal>().Calls<LobbyBottomBar>((bar, signal) => bar.Type.Value = signal.BarType);
        bind.On<SetVIPLevelsBarSignal>().Calls<MenuBottomPanelView>((bar, levels) => bar.VipLevelsBar.Show(levels));
        bind.On<SetTournamentBarBetSignal>().Calls<MenuBottomPanelView>((bar, bet) => bar.TournamentBar.SetBet(bet));
        bind.On<SetBottomBarButtonSignal>().Calls<LobbyBottomBar>((bar, signal) => bar.ActiveButton.Value = signal.Button);

        bind.Single<LobbyScreens>();
        bind.Single<MoveToShopCommand>();
        bind.Single<MoveToHomeCommand>();
        bind.Single<MoveToCollectionCommand>();
        bind.Single<MoveToProfileCommand>();
        bind.Single<MoveToEventsHubCommand>();
        bind.Single<ShowVipWindowCommand>();
        bind.On<ShopSignal>().RunsInLobby<MoveToShopCommand>();
        bind.On<HomeSignal>().RunsInLobby<MoveToHomeCommand>();
        bind.Signal<CollectionSignal>().RunsInLobby<MoveToCollectionCommand>();
        bind.Signal<ProfileSignal>().RunsInLobby<MoveToProfileCommand>();
        bind.Signal<EventHubSignal>().RunsInLobby<MoveToEventsHubCommand>();
        bind.On<ShowVipWindowSignal>().RunsInLobby<ShowVipWindowCommand>();

        bind.Single<LeaveLayerCommand>();
        bind.On<HardwareBackPressSignal>().Unhandled().Calls<LeaveLayerCommand>((command, press) => command.Run(press));
    }
}

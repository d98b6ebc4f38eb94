using Components.Events;
using static Core.SetBottomBarButtonSignal;

namespace Components.Lobby;

public sealed class LobbyBottomBarPresenter(LobbyBottomBar model, BadgesInfo badges, ActiveEvents events, MenuBottomPanelView view, Signals signals)
    : DisposablePresenter, IInitialize
{
    /// <summary>What each tab fires, in this order.</summary>
    private static readonly Dictionary<BottomBarButton, object[]> _signals = new()
    {
        [BottomBarButton.Shop] = [SetShopSectionSignal.SpecialSection, new ShopSignal()],
        [BottomBarButton.Collection] = [new CollectionSignal()],
        [BottomBarButton.Home] = [new HomeSignal()],
        [BottomBarButton.Profile] = [new ProfileSignal()],
        [BottomBarButton.EventsHub] = [new EventHubSignal()],
    };

    public void Initialize()
    {
        disposables.Add(model.Type.Subscribe(type => view.BarType = type));
        disposables.Add(model.ActiveButton.Subscribe(UpdateActiveButton));
        disposables.Add(badges.CollectionBadge.Subscribe(count => view.Tabs.GetValueOrDefault(BottomBarButton.Collection)?.ShowBadge(count)));
        disposables.Add(events.EventNotifications.Subscribe(count => view.Tabs.GetValueOrDefault(BottomBarButton.EventsHub)?.ShowBadge(count)));
        foreach (var (button, tab) in view.Tabs)
            tab.Button.Clicked += () => Fire(_signals[button]);
        view.TournamentBar.Play.Clicked += signals.Fire<BottomBarPlaySignal>;
        view.VipLevelsBar.ToFirst.Clicked += () => signals.Fire(VIPLevelsBarNavigationSignal.ToFirst);
        view.VipLevelsBar.ToPrevious.Clicked += () => signals.Fire(VIPLevelsBarNavigationSignal.ToPrevious);
        view.VipLevelsBar.ToNext.Clicked += () => signals.Fire(VIPLevelsBarNavigationSignal.ToNext);
        view.VipLevelsBar.ToLast.Clicked += () => signals.Fire(VIPLevelsBarNavigationSignal.ToLast);
    }

    private void UpdateActiveButton(BottomBarButton active)
    {
        foreach (var (button, tab) in view.Tabs)
            tab.Active = button == active;
    }

    private void Fire(object[] fired)
    {
        foreach (var signal in fired)
            signals.Fire(signal);
    }
}

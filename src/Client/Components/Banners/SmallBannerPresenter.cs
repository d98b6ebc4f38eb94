using Components.Events;
using Components.Shop;

namespace Components.Banners;

/// <summary>Keeps the carousel in step with the shop's offers and, behind them, the events that are on.</summary>
public sealed class SmallBannerPresenter(
    LobbyBannersView view,
    ShopModel shop,
    ActiveEvents events,
    ShowLargeBannerCommand showOffer,
    ShowEventFromLobbyCommand showEvent,
    ShowEventSequenceChain screens,
    ApplicationState applicationState,
    Clock clock)
    : DisposablePresenter, IInitialize
{
    private readonly Dictionary<object, SmallBanner> _banners = [];
    private bool _isPlanned;

    public void Initialize()
    {
        disposables.Add(shop.Categories.Added.Subscribe(_ => Plan()));
        disposables.Add(shop.Categories.Removed.Subscribe(_ => Plan()));
        disposables.Add(shop.Categories.Cleared.Subscribe(_ => Plan()));
        disposables.Add(events.Events.Added.Subscribe(added => Follow(added.Item)));
        disposables.Add(events.Events.Removed.Subscribe(_ => Plan()));
        events.Events.Sync((_, item) => Follow(item));
        Plan();
    }

    /// <summary>The next run may look different.</summary>
    private void Follow(ActiveEvent item) => disposables.Add(item.UniqueId.Subscribe(_ => Plan()));

    /// <summary>Shop and events change piece by piece; one look at the end is enough.</summary>
    private void Plan()
    {
        if (_isPlanned)
            return;
        _isPlanned = true;
        clock.After(0, Show);
    }

    private void Show()
    {
        _isPlanned = false;
        var offers = shop.Categories.SelectMany(category => category.Items).Where(item => item is { Type: ItemType.Offer, ShowInLobby: true });
        var runs = events.Events.Where(item => screens.Knows(item.Type)).Select(item => (item, item.UniqueId.Value));
        object[] wanted = [.. offers, .. runs.Cast<object>()];
        foreach (var gone in _banners.Keys.Except(wanted).ToArray())
            _banners.Remove(gone);
        foreach (var one in wanted)
            if (!_banners.ContainsKey(one))
                _banners[one] = one is ShopItem offer ? Of(offer) : Of((((ActiveEvent, int))one).Item1);
        view.Show([.. wanted.Select(one => _banners[one])]);
    }

    private SmallBanner Of(ShopItem offer) => new(offer.Preview + "_s", offer.Config, offer.ReactiveTimeLeft, () =>
    {
        if (!applicationState.LobbyInputBlocked)
            showOffer.Run(offer);
    });

    private SmallBanner Of(ActiveEvent item) => new(
        EventsNamingProvider.GetLobbyAddress(item.Type, item.AssetName),
        LobbyBanner.Named(EventsNamingProvider.GetName(item.Type, item.AssetName)),
        item.TimeRemainingReactive,
        () => showEvent.Run(item.Type));
}

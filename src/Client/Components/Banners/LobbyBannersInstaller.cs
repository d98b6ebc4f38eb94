using Components.Shop;

namespace Components.Banners;

/// <summary>The carousel, in the lobby.</summary>
public sealed class LobbyBannersInstaller(LobbyBannersView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Single<HandleBannerActionCommand>();
        bind.Single<ShowLargeBannerCommand>();
        bind.Single<SmallBannerPresenter>().AsInterfaces().With(view);
        bind.Signal<FreeVipSignal>();
        bind.On<BannerActionSignal>().Calls<HandleBannerActionCommand>((command, signal) => command.Run(signal));
    }
}

/// <summary>What other scenes need of the banners.</summary>
public sealed class BannersSharedInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Single<LobbyBanners>();
        bind.Single<LargeBanner>();
        bind.Single<TryFeaturingOfferChain>().AsInterfaces();
    }
}

/// <summary>Keeps the carousel in step with the shop's offers and with what else there is to tell.</summary>
public sealed class SmallBannerPresenter(LobbyBannersView view, LobbyBanners banners, ShopModel shop, ShowLargeBannerCommand show, ApplicationState applicationState, Clock clock)
    : DisposablePresenter, IInitialize
{
    private readonly Dictionary<ShopItem, SmallBanner> _offers = [];
    private bool _isPlanned;

    public void Initialize()
    {
        disposables.Add(shop.Categories.Added.Subscribe(_ => Plan()));
        disposables.Add(shop.Categories.Removed.Subscribe(_ => Plan()));
        disposables.Add(shop.Categories.Cleared.Subscribe(_ => Plan()));
        disposables.Add(banners.Events.Added.Subscribe(_ => Plan()));
        disposables.Add(banners.Events.Removed.Subscribe(_ => Plan()));
        disposables.Add(banners.Events.Cleared.Subscribe(_ => Plan()));
        Show();
    }

    /// <summary>The shop changes piece by piece; one look at the end is enough.</summary>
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
        var offers = shop.Categories.SelectMany(category => category.Items).Where(item => item is { Type: ItemType.Offer, ShowInLobby: true }).ToArray();
        foreach (var gone in _offers.Keys.Except(offers).ToArray())
            _offers.Remove(gone);
        foreach (var item in offers)
            _offers.TryAdd(item, new SmallBanner(item.Preview + "_s", item.Config, item.ReactiveTimeLeft, () => Press(item)));
        view.Show([.. offers.Select(item => _offers[item]), .. banners.Events]);
    }

    private void Press(ShopItem item)
    {
        if (!applicationState.LobbyInputBlocked)
            show.Run(item);
    }
}

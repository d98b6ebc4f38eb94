using Components.Chest;
using Components.Shop;
using Components.ShopRewards;

namespace Components.Banners;

/// <summary>The frame in which <see cref="LargeBanner"/> shows an offer.</summary>
[Scene(SceneNames.Popup_LobbyBanners)]
public sealed class LobbyBannersScene() : PopupScene(PromoBanner.Width, PromoBanner.Height, hasSheet: false)
{
    protected override Installer Build(Node popup, Canvas canvas) => new LobbyPromoBannersInstaller(popup);
}

public sealed class LobbyPromoBannersInstaller(Node place) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Single<PromoBannerPresenter>().AsInterfaces().With(place);
        bind.Popup<PromoBannerSequence, PromoBannerActionSource, PromoBannerAction>(closed: PromoBannerAction.Close);
    }
}

public enum PromoBannerAction { Close }

public sealed class PromoBannerActionSource : ScopedCompletionSource<PromoBannerAction>;

public sealed class PromoBannerSequence : PopupSequence<PromoBannerAction>;

public sealed class PromoBannerPresenter(
    Node place, LargeBanner banner, PromoBannerActionSource actionSource, UnifiedRewardsResponsesStackModel rewards, ChestOpeningModel chests, Signals signals, Clock clock)
    : DisposablePresenter(signals), IInitialize
{
    /// <summary>Seconds. To whoever has just come to the lobby the server tells nothing for 5.</summary>
    private const double GiftPatience = 6;

    private readonly Signals _signals = signals;
    private bool _isPaid;
    private bool _hasEnded;

    public void Initialize()
    {
        if (banner is not { View: { } view, Item: { } item })
            return;
        view.Node.SetParent(place, keepPlace: false);
        view.Node.Centre(PromoBanner.Width, PromoBanner.Height);
        view.SetupContent(item.Config);
        view.CloseButton.Clicked += Close;
        view.BuyButton.Clicked += () => Choose(item);
        disposables.Add(item.ReactiveTimeLeft.Subscribe(view.Timer));
        disposables.Add(item.ReactiveTimeLeft.Changes.Where(seconds => seconds == 0).Subscribe(_ => End(item)));
        disposables.Add(item.IsPurchasing.Subscribe(isPurchasing => view.BuyButton.Busy = isPurchasing || _isPaid));
        SubscribeToSignal<PurchaseCompletedSignal>(signal =>
        {
            if (signal.ProductId == item.ProductId)
                CloseForGift().Detach();
        });
        SubscribeToSignal<PurchaseFailedSignal>(signal =>
        {
            if (signal.ProductId == item.ProductId && _hasEnded)
                Close();
        });
    }

    /// <summary>Whoever is just being asked by the store can still buy it.</summary>
    private void End(ShopItem item)
    {
        _hasEnded = true;
        if (!item.IsPurchasing.Value)
            Close();
    }

    /// <summary>The store asks over the banner. Anything else begins once it is gone.</summary>
    private void Choose(ShopItem item)
    {
        var action = new BannerActionSignal(item.Config, item.Action);
        if (item.Action == StoreActions.ForMoney)
        {
            item.IsPurchasing.Value = true;
            _signals.Fire(action);
            return;
        }
        banner.Next = action;
        Close();
    }

    /// <summary>What was bought is shown next, before anything else that waits for the lobby.</summary>
    private async Task CloseForGift()
    {
        _isPaid = true;
        await clock.Comes(() => rewards.AreUnseen.Value || chests.IsDue, GiftPatience);
        Close();
    }

    private void Close() => actionSource.TrySetResult(PromoBannerAction.Close);
}

using Components.Shop;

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

public sealed class PromoBannerPresenter(Node place, LargeBanner banner, PromoBannerActionSource actionSource, Signals signals) : DisposablePresenter(signals), IInitialize
{
    private readonly Signals _signals = signals;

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
        disposables.Add(item.IsPurchasing.Subscribe(isPurchasing => view.BuyButton.Busy = isPurchasing));
        SubscribeToSignal<PurchaseCompletedSignal>(signal =>
        {
            if (signal.ProductId == item.ProductId)
                Close();
        });
    }

    /// <summary>The store asks over the banner. Anything else begins once it is gone.</summary>
    private void Choose(ShopItem item)
    {
        var action = new BannerActionSignal(item.Config, item.Action);
        if (item.Action == HandleBannerActionCommand.Buy)
        {
            item.IsPurchasing.Value = true;
            _signals.Fire(action);
            return;
        }
        banner.Next = action;
        Close();
    }

    private void Close() => actionSource.TrySetResult(PromoBannerAction.Close);
}

using Components.Common;
using Components.Shop;

namespace Components.Banners;

/// <summary>Shows an offer large, over the lobby. It is loaded first, so that nobody looks at an empty popup.</summary>
public sealed class LargeBanner(SceneTransitionController scenes, IContextManager contexts, ISceneAwaiter awaiter, Signals signals, Clock clock)
{
    private const double Patience = 10;

    /// <summary>What is shown, or about to be.</summary>
    public ShopItem? Item { get; private set; }
    public PromoBanner? View { get; private set; }

    /// <summary>What the player has chosen to do once the banner is gone.</summary>
    public BannerActionSignal? Next { get; set; }

    /// <summary>Ends when it is closed. Nothing is shown when it can't be loaded, or the player has moved on meanwhile.</summary>
    public async Task Show(ShopItem item, CancellationToken token)
    {
        if (Item != null)
            return;
        (Item, Next) = (item, null);
        var loader = new Loader();
        try
        {
            loader.AssetName = item.Preview + "_b";
            if (!await clock.Comes(() => loader.DidLoad || loader.HasFailed, Patience, token) || loader.HasFailed || contexts.TopContext != ExecutionContext.Lobby)
                return;
            View = loader.Result!.Need<PromoBanner>();
            await scenes.ShowOverLobby(SceneNames.Popup_LobbyBanners, contexts, awaiter, token);
        }
        finally
        {
            (Item, View) = (null, null);
            loader.Release();
        }
        if (Next is { } next)
            signals.Fire(next);
    }

    private sealed class Loader : RemoteAssetInstantiator
    {
        public bool HasFailed { get; private set; }

        protected override void OnLoadSuccessful(Node result) { }
        protected override void OnLoadFailed() => HasFailed = true;
    }
}

/// <summary>The player has pressed a small banner of an offer: it opens large, or does what it offers if there is nothing more to say.</summary>
public sealed class ShowLargeBannerCommand(LargeBanner banner, Signals signals) : RunnableAsyncCommand<ShopItem>
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Lobby;

    protected override async Task<ExecutionResult> Execute(ShopItem item)
    {
        if (item.OpensLarge)
            await banner.Show(item, CancellationToken.None);
        else
            signals.Fire(new BannerActionSignal(item.Config, item.Action));
        return ExecutionResult.Success;
    }
}

/// <summary>Now and then an offer shows itself. It has had its turn then, also where it can't be shown.</summary>
public sealed class TryFeaturingOfferChain(OffersFeaturingRepository featured, ShopModel shop, LargeBanner banner, ClientOptions options, Clock clock) : IEventAction
{
    public LobbyTurn Turn => LobbyTurn.FeaturedOffer;

    public bool IsReady() => options.FeaturesOffers && featured.ShouldShowAnOffer();

    public Task WaitUntilReady(CancellationToken token) => clock.Until(IsReady, token);

    public async Task Execute(CancellationToken token)
    {
        // The last offer may have been bought while another popup was shown.
        if (!IsReady())
            return;
        var offer = featured.GetCurrentOfferForFeaturing();
        featured.MarkAsShown(offer);
        if (shop.Find(offer) is { } item)
            await banner.Show(item, token);
    }
}

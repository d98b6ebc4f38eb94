using Components.Analytics;
using Components.Shop;
using Components.ShopRewards;
using Protocol.Lobby;

namespace Components.BattlePass;

/// <summary>The golden and the elite pass side by side.</summary>
[Scene(SceneNames.BP_SeasonOffer_Popup)]
public sealed class BPSeasonOfferPopupScene() : PopupScene(1020, 1420)
{
    private const float PassWidth = 468;

    protected override Installer Build(Node popup, Canvas canvas)
    {
        var preview = popup.Child("Preview").Place(28, 28, SeasonPreview.Width, SeasonPreview.Height);
        preview.Panel(SeasonPlates.Stage);
        var content = preview.Child("Content").Fill();
        preview.Child("Look").Fasten(Anchors.TopLeft, 62, -62, 84, 84).Panel(Plates.Button(Ramp.Blue, 8, 28));
        preview.Child("Sign").Fasten(Anchors.TopLeft, 62, -62, 56, 56).Picture(Art.Lobby.Info);
        var title = popup.Child("Ribbon").Place(130, 346, 760, 108).Ribbon(Ramp.Coral, "", 54);
        return new BPSeasonOfferInstaller(new BPSeasonOfferPopupView
        {
            Title = title,
            ContentPreviewParent = content,
            InfoButton = preview.Add<Button>(),
            BuyBpCommonButton = Pass(popup.Child("Golden").Place(36, 510, PassWidth, 860), Ramp.Gold, Captions.Season.GoldenPass, Art.Season.GoldenPass, Captions.Season.GoldenBenefits),
            BuyBpPremiumButton = Pass(popup.Child("Elite").Place(516, 510, PassWidth, 860), Ramp.Purple, Captions.Season.ElitePass, Art.Season.ElitePass, Captions.Season.EliteBenefits),
            CloseButton = popup.CloseButton().Sounding(),
        });
    }

    private static PushButton Pass(Node pass, Ramp ramp, string name, string picture, IReadOnlyList<(string Picture, string Term)> benefits)
    {
        pass.Panel(SeasonPlates.Pass(ramp));
        pass.Child("Name").Place(20, 14, PassWidth - 40, 76).Term(name, ramp.Text(48));
        var room = pass.Child("Room").Place(14, 96, PassWidth - 28, 750);
        room.Panel(SeasonPlates.PassRoom);
        room.Child("Light").Place(70, -10, 300, 290).Panel(Plates.Glow).Alpha = 0.6f;
        room.Child("Picture").Place(92, 6, 256, 250).Picture(picture);
        foreach (var (index, (sign, term)) in benefits.Index())
        {
            var line = room.Child($"Benefit{index + 1}").Place(16, 270 + index * 156, PassWidth - 60, 146);
            line.Child("Picture").Fasten(Anchors.Left, 34, 0, 66, 66).Picture(sign);
            line.Child("Text").Fill(left: 80).Term(term, Letters.Body.Sized(30), Fit.Wrap).Align = Align.Left;
        }
        return room.Child("Buy").Place(20, 604, PassWidth - 68, 116).PushButton(Ramp.Green, "", 56).Sounding(Sounds.ButtonPlasticClick);
    }
}

public sealed class BPSeasonOfferPopupView
{
    public enum PurchasingState { Idle = 0, PurchasingCommon = 1, PurchasingPremium = 2 }

    public required Label Title { get; init; }
    public required Node ContentPreviewParent { get; init; }
    public required PushButton BuyBpCommonButton { get; init; }
    public required PushButton BuyBpPremiumButton { get; init; }
    public required PushButton CloseButton { get; init; }

    /// <summary>A closer look at what the golden pass holds.</summary>
    public required Button InfoButton { get; init; }

    public void SetPurchasingState(PurchasingState state)
    {
        Set(BuyBpCommonButton, PurchasingState.PurchasingCommon);
        Set(BuyBpPremiumButton, PurchasingState.PurchasingPremium);
        CloseButton.Interactable = InfoButton.Interactable = state == PurchasingState.Idle;

        void Set(PushButton button, PurchasingState own) => (button.Busy, button.Interactable) = (state == own, state == PurchasingState.Idle);
    }

    public void SetupPreviewContent(Blueprint? template)
    {
        foreach (var old in ContentPreviewParent.Children.ToArray())
            old.Destroy();
        template?.Make().PutInto(ContentPreviewParent);
    }
}

public sealed class BPSeasonOfferInstaller(BPSeasonOfferPopupView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<BPSeasonOfferPresenter>().AsInterfaces();
        bind.Single<BPSeasonPassOfferPurchaseCommand>();
        bind.Popup<BPSeasonPassOfferSequence, BPSeasonOfferActionSource, BPSeasonOfferActionSource.BPSeasonAction>(closed: BPSeasonOfferActionSource.BPSeasonAction.Close);
    }
}

public sealed class BPSeasonOfferActionSource : ScopedCompletionSource<BPSeasonOfferActionSource.BPSeasonAction>
{
    public enum BPSeasonAction { Close = 0, BuyGolden = 1, BuyElite = 2, Info = 3 }
}

public sealed class BPSeasonOfferPresenter(BPSeasonOfferPopupView view, BPSeasonOfferActionSource actionSource, BattlePass battlePass, BattlePassResourceProvider resources)
    : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        view.CloseButton.Clicked += Close;
        view.BuyBpCommonButton.Clicked += () => actionSource.TrySetResult(BPSeasonOfferActionSource.BPSeasonAction.BuyGolden);
        view.BuyBpPremiumButton.Clicked += () => actionSource.TrySetResult(BPSeasonOfferActionSource.BPSeasonAction.BuyElite);
        view.InfoButton.Clicked += () => actionSource.TrySetResult(BPSeasonOfferActionSource.BPSeasonAction.Info);
        view.Title.Term(battlePass.LoadableBundleAddress.Value);
        view.BuyBpCommonButton.Label.Plain = SeasonPrice.Of(battlePass.Prices);
        view.BuyBpPremiumButton.Label.Plain = SeasonPrice.Of(battlePass.ElitePrices);
        disposables.Add(resources.IsReady.Subscribe(_ => view.SetupPreviewContent(resources.GetResource<Blueprint>(BattlePassResourceNamings.ContentPreview))));

        // What it sells ends with the season.
        var season = battlePass.LoadableBundleAddress.Value;
        disposables.Add(battlePass.LoadableBundleAddress.Where(address => address != season).Subscribe(_ => Close()));
        disposables.Add(battlePass.Timer.TimeLeftReactive.Changes.Where(seconds => seconds <= 0).Subscribe(_ => Close()));

        void Close() => actionSource.TrySetResult(BPSeasonOfferActionSource.BPSeasonAction.Close);
    }
}

public static class SeasonPrice
{
    /// <summary>In the player's currency.</summary>
    public static string Of(IReadOnlyDictionary<string, decimal> prices) =>
        prices.TryGetValue(ClientInfo.GetCurrencyCode(), out var price) ? string.Format(ClientInfo.GetCurrencyFormat(), price) : "";
}

/// <summary>Sells a pass, and waits until the server has opened it. What else the purchase brings is shown afterwards.</summary>
public sealed class BPSeasonPassOfferPurchaseCommand(BattlePass battlePass, IBuyProductCommand buy, UnifiedRewardsResponsesStackModel rewards, IAnalyticEvents analytics, Clock clock)
{
    /// <summary>Seconds for the pass itself, once it is paid. It comes later all the same.</summary>
    private const double Patience = 15;

    /// <returns>Whether it is paid.</returns>
    public async Task<bool> Execute(bool isElite, CancellationToken token)
    {
        var product = isElite ? battlePass.EliteProductId : battlePass.ProductId;
        var pass = isElite ? PremiumPassTypes.ExtendedPremium : PremiumPassTypes.Premium;
        rewards.AutoShowSuppressed = true;
        try
        {
            if (!await buy.Execute(product, token))
                return false;
            await clock.Comes(() => battlePass.PremiumPassType.Value >= pass, Patience, token);
            analytics.BpPurchase(battlePass.Level.Value, product);
            return true;
        }
        finally
        {
            rewards.AutoShowSuppressed = false;
        }
    }
}

/// <summary>It stays until a pass is open, or the player has changed his mind.</summary>
public sealed class BPSeasonPassOfferSequence(
    BPSeasonOfferPopupView view, BattlePass battlePass, BattlePassAutoshowData autoshow, BPSeasonPassOfferPurchaseCommand purchase, IAnalyticEvents analytics,
    SceneTransitionController scenes)
    : PopupSequence<BPSeasonOfferActionSource.BPSeasonAction>
{
    protected override Task Open(CancellationToken token)
    {
        autoshow.SetCurrentUtcAsLastShownDate(battlePass.LoadableBundleAddress.Value);
        analytics.BpPackOpen(battlePass.Level.Value);
        return Task.CompletedTask;
    }

    protected override async Task<bool> Handle(BPSeasonOfferActionSource.BPSeasonAction action, CancellationToken token)
    {
        if (action == BPSeasonOfferActionSource.BPSeasonAction.Info)
            scenes.LoadAndActivate(SceneNames.Popup_BattlePassOffer);
        if (action is BPSeasonOfferActionSource.BPSeasonAction.Info or BPSeasonOfferActionSource.BPSeasonAction.Close)
            return false;
        var isElite = action == BPSeasonOfferActionSource.BPSeasonAction.BuyElite;
        view.SetPurchasingState(isElite ? BPSeasonOfferPopupView.PurchasingState.PurchasingPremium : BPSeasonOfferPopupView.PurchasingState.PurchasingCommon);
        var isBought = await purchase.Execute(isElite, token);
        view.SetPurchasingState(BPSeasonOfferPopupView.PurchasingState.Idle);
        return !isBought && !battlePass.IsOver;
    }
}

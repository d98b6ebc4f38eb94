using Components.Lobby;
using Components.Shop;

namespace Components.BattlePass;

/// <summary>Tells of the season in the lobby: first what playing brings, then what the pass adds.</summary>
[Scene(SceneNames.BP_SeasonOfferSmall_Popup)]
public sealed class BPSeasonOfferSmallPopupScene() : PopupScene(960, 1560)
{
    protected override Installer Build(Node popup, Canvas canvas)
    {
        var top = popup.Child("Top").Place(28, 28, 904, 560);
        top.Panel(SeasonPlates.Stage);
        var window = top.Child("Window").Fill(4);
        window.Add(new Clip { Radius = 36 });
        top.Child("Frame").Fill().Panel(SeasonPlates.StageFrame);
        var view = new BPSeasonOfferSmallPopupView
        {
            TopPanelImage = window.Child("Header").Fill().Add(new Image { Covers = true }),
            AnimatedCharacterBannerRoot = top.Child("Character").Fasten(Anchors.Bottom, 0, 245, SeasonCharacter.Width, SeasonCharacter.Height),
            SeasonLabel = popup.Child("Ribbon").Place(100, 540, 760, 112).Ribbon(Ramp.Coral, "", 56),
            Gifts = popup.Child("Gifts").Place(60, 780, 840, 236),
            BotPanelImage = popup.Child("Rewards").Place(60, 1118, 840, 236).Picture((Sprite?)null),
            ShowBpButton = popup.Child("Show").Place(80, 1376, 800, 140).Add(new PushButton(Ramp.Green, 62) { Glints = true }).Sounding(Sounds.ButtonPlasticClick).ByEnter(),
            CloseButton = popup.CloseButton().Sounding(),
        };
        popup.Child("Words").Place(70, 664, 820, 104).Term(Captions.Season.PlayingBrings, Letters.Body.Sized(36), Fit.Wrap);
        popup.Child("More").Place(70, 1030, 820, 100).Term(Captions.Season.MoreWithPass, Letters.Body.Sized(36), Fit.Wrap);
        return new BPSeasonOfferSmallInstaller(view);
    }
}

public sealed class BPSeasonOfferSmallPopupView
{
    public const int GiftCount = 4;

    public required Image TopPanelImage { get; init; }
    public required Image BotPanelImage { get; init; }

    /// <summary>What lies next on the free track.</summary>
    public required Node Gifts { get; init; }
    public required Node AnimatedCharacterBannerRoot { get; init; }
    public required Label SeasonLabel { get; init; }
    public required PushButton ShowBpButton { get; init; }
    public required PushButton CloseButton { get; init; }

    public void SetResources(BattlePassResourceProvider resources)
    {
        TopPanelImage.Sprite = resources.GetResource<Sprite>(BattlePassResourceNamings.Header);
        BotPanelImage.Sprite = resources.GetResource<Sprite>(BattlePassResourceNamings.ContentPreviewSprite);
        resources.GetResource<Blueprint>(BattlePassResourceNamings.PreviewAnimatedCharacter)?.Make().PutInto(AnimatedCharacterBannerRoot);
    }

    public void ShowGifts(IEnumerable<BattlePassReward> rewards)
    {
        const float width = 195;
        const float distance = 215;
        foreach (var (index, reward) in rewards.Index())
        {
            var gift = Gifts.Child($"Gift{index}").Place(index * distance, 0, width, Gifts.Size.Y);
            gift.Panel(SeasonPlates.FreeReward);
            gift.Child("Picture").Place(42, 12, 112, 112).Add<SeasonPicture>().Show(reward);
            gift.Child("Amount").Place(8, 122, width - 16, 52).Label("", Letters.Number.Sized(40)).Number(reward.Value);
            gift.Child("Name").Place(8, 174, width - 16, 44).Term(reward.Term, Letters.Caption.Sized(27));
        }
    }

    /// <param name="isAboutSeason">It leads to the season, and not on to its passes.</param>
    public void SetupButtonLocalization(bool isAboutSeason) =>
        ShowBpButton.Label.Term(isAboutSeason ? Captions.Season.ToSeason : Captions.Season.Activate);
}

public sealed class BPSeasonOfferSmallInstaller(BPSeasonOfferSmallPopupView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<BPSeasonOfferSmallPresenter>().AsInterfaces();
        bind.Popup<BPSeasonOfferSmallSequence, BPSeasonOfferSmallActionSource, BPSeasonOfferSmallActionSource.Action>(closed: BPSeasonOfferSmallActionSource.Action.Close);
    }
}

public sealed class BPSeasonOfferSmallActionSource : ScopedCompletionSource<BPSeasonOfferSmallActionSource.Action>
{
    public enum Action { Close = 0, ShowPass = 1 }
}

public sealed class BPSeasonOfferSmallPresenter(
    BPSeasonOfferSmallPopupView view, BPSeasonOfferSmallActionSource actionSource, BattlePass battlePass, BattlePassResourceProvider resources,
    BattlePassAutoshowData autoshow)
    : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        view.CloseButton.Clicked += () => actionSource.TrySetResult(BPSeasonOfferSmallActionSource.Action.Close);
        view.ShowBpButton.Clicked += () => actionSource.TrySetResult(BPSeasonOfferSmallActionSource.Action.ShowPass);
        var season = battlePass.LoadableBundleAddress.Value;
        view.SeasonLabel.Term(season);
        view.SetResources(resources);
        view.ShowGifts(battlePass.Rewards.Value.SelectMany(row => row.FreeRewards).Where(reward => !reward.IsClaimed).Take(BPSeasonOfferSmallPopupView.GiftCount));
        view.SetupButtonLocalization(battlePass.HasGoldenPass.Value || autoshow.WasFirst);

        // Of another season it would tell what isn't true any more.
        disposables.Add(battlePass.LoadableBundleAddress.Where(address => address != season).Subscribe(_ => actionSource.TrySetResult(BPSeasonOfferSmallActionSource.Action.Close)));
    }
}

public sealed class BPSeasonOfferSmallSequence(BattlePass battlePass) : PopupSequence<BPSeasonOfferSmallActionSource.Action>
{
    protected override Task<bool> Handle(BPSeasonOfferSmallActionSource.Action answer, CancellationToken token)
    {
        battlePass.ShouldShowBattlePassOffer = answer == BPSeasonOfferSmallActionSource.Action.ShowPass;
        return Task.FromResult(false);
    }
}

/// <summary>Shows the reminder by itself, a few times a day at most. It leads to the season's screen when it is gone.</summary>
public sealed class AutoshowBattlePassByCooldownEventAction(
    BattlePass battlePass, BattlePassResourceProvider resources, BattlePassAutoshowData autoshow, OffersFeaturingRepository offers, IPlayerGlobalData player,
    IFeatureLockLevels features, SceneTransitionController scenes, ISceneAwaiter awaiter, IContextManager contexts, Signals signals, Clock clock)
    : LobbyPopupAction(SceneNames.BP_SeasonOfferSmall_Popup, scenes, awaiter, contexts, clock)
{
    public override LobbyTurn Turn => LobbyTurn.BattlePass;

    public override bool IsReady() =>
        resources.IsReady.Value && player.Level >= features.GetFeature(FeatureType.BattlePass).UnlockLevel && !battlePass.IsOver && autoshow.AutoShowReady;

    public override async Task Execute(CancellationToken token)
    {
        await base.Execute(token);
        if (!battlePass.ShouldShowBattlePassOffer)
            return;
        // He gets to know the season before its prices.
        battlePass.ShouldShowBattlePassOffer = !autoshow.WasFirst;
        signals.Fire<OpenBattlePassSignal>();
    }

    protected override void Consume()
    {
        battlePass.ShouldShowBattlePassOffer = false;
        autoshow.SetCurrentUtcAsLastShownDate(battlePass.LoadableBundleAddress.Value);
        // The pass has been spoken of; its banner needn't open by itself as well.
        offers.CountFor(battlePass.ProductId);
    }
}

namespace Components.BattlePass;

/// <summary>All that the golden pass holds: what the player would get at once, and behind it what the levels ahead add up to.</summary>
[Scene(SceneNames.Popup_BattlePassOffer)]
public sealed class BPOfferPopupScene() : PopupScene(980, 1000)
{
    protected override Installer Build(Node popup, Canvas canvas)
    {
        popup.Child("Ribbon").Fasten(Anchors.Top, 0, -12, 680, 112).Ribbon(Ramp.Gold, Captions.Season.GoldenPass, 60);
        popup.Child("Light").Place(250, 40, 480, 400).Panel(Plates.Glow);
        popup.Child("Pass").Place(330, 86, 320, 300).Picture(Art.Season.GoldenPass);
        var field = popup.Child("Rewards").Place(36, 410, 908, 344);
        field.Panel(Plates.Sunken);
        var window = field.Child("Window").Fill(10, 0, 10, 0).Scroll(horizontal: true);
        return new BPOfferPopupInstaller(new BPOfferPopupView(window)
        {
            ClaimButton = popup.Child("Buy").Place(90, 802, 800, 144).PushButton(Ramp.Green, "", 72).Sounding(Sounds.ButtonPlasticClick).ByEnter(),
            CloseButton = popup.CloseButton().Sounding(),
        });
    }
}

/// <param name="IsUnlocked">The player has reached it already.</param>
public sealed record BPOfferReward(BattlePassReward Reward, int Value, bool IsUnlocked);

public sealed class BPOfferPopupView(ScrollView scroll)
{
    private const float Width = 200;
    private const float Gap = 20;
    private const double LookBeforeScroll = 0.4;
    private const double ScrollTime = 1.2;

    public required PushButton ClaimButton { get; init; }
    public required PushButton CloseButton { get; init; }

    public void Show(IReadOnlyList<BPOfferReward> rewards)
    {
        var content = scroll.Content;
        content.SizeDelta = new Vector2(Gap + rewards.Count * (Width + Gap), 0);
        foreach (var (index, (reward, value, isUnlocked)) in rewards.Index())
        {
            var item = content.Child($"Item{index}").Fasten(Anchors.Left, Gap + Width / 2 + index * (Width + Gap), 4, Width, 250);
            item.Panel(SeasonPlates.GoldenReward);
            item.Child("Picture").Fasten(Anchors.Top, 0, -96, 144, 144).Add<SeasonPicture>().Show(reward);
            var text = item.Child("Amount").Fasten(Anchors.Bottom, 0, 42, Width - 20, 60);
            if (reward.RewardType == RewardType.QuickPhrase)
                text.Term(reward.Name!, Letters.Caption.Sized(26), Fit.Wrap);
            else if (!reward.IsExclusive)
                text.Label("", Letters.Number.Sized(42)).Number("x {0}", value);
            if (!isUnlocked)
                continue;
            var check = item.Child("Unlocked").Fasten(Anchors.TopRight, -20, -16, 58, 58);
            check.Panel(LobbyPlates.Check);
            check.Child("Sign").Fill(10).Picture(Art.Icons.Check);
        }
    }

    /// <summary>Runs once past everything, from the end to the beginning.</summary>
    public void AnimateScroll()
    {
        var start = scroll.Content.Anchored;
        var hidden = scroll.Content.Size.X - scroll.Viewport.Size.X;
        if (hidden <= 0)
            return;
        scroll.Content.Anchored = start - new Vector2(hidden, 0);
        new Timeline().At(LookBeforeScroll, scroll.Content.MoveTo(start, ScrollTime).Ease(Ease.InOutSine)).On(scroll.Content);
    }
}

public sealed class BPOfferPopupInstaller(BPOfferPopupView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<BPOfferPopupPresenter>().AsInterfaces();
        bind.Single<BPSeasonPassOfferPurchaseCommand>();
        bind.Popup<BuyGoldenPassSequence, BPOfferActionSource, BPOfferActionSource.Action>(closed: BPOfferActionSource.Action.Close);
        bind.On<ActivateSceneSignal>().Here().Calls<BPOfferPopupView>((popup, _) => popup.AnimateScroll());
        bind.On<SceneDeactivatedSignal>().Here().Calls<IContextManager>((contexts, _) => contexts.DeactivateContext(ExecutionContext.Popup_BattlePassOffer));
    }
}

public sealed class BPOfferActionSource : ScopedCompletionSource<BPOfferActionSource.Action>
{
    public enum Action { Close = 0, Buy = 1 }
}

public sealed class BPOfferPopupPresenter(BPOfferPopupView view, BPOfferActionSource actionSource, BattlePass battlePass) : IInitialize
{
    public void Initialize()
    {
        view.CloseButton.Clicked += () => actionSource.TrySetResult(BPOfferActionSource.Action.Close);
        view.ClaimButton.Clicked += () => actionSource.TrySetResult(BPOfferActionSource.Action.Buy);
        view.ClaimButton.Label.Plain = SeasonPrice.Of(battlePass.Prices);
        view.Show(FillRewardsList());
    }

    /// <summary>What is reached stands alone; what is ahead is added up by its name, in the order in which it comes.</summary>
    private List<BPOfferReward> FillRewardsList()
    {
        var rows = battlePass.Rewards.Value.ToLookup(row => row.Level <= battlePass.Level.Value, row => row.GoldRewards);
        return
        [
            .. rows[true].SelectMany(rewards => rewards).Select(reward => new BPOfferReward(reward, reward.Value, IsUnlocked: true)),
            .. rows[false].SelectMany(rewards => rewards).GroupBy(reward => reward.Name).Select(same => new BPOfferReward(same.First(), same.Sum(reward => reward.Value), IsUnlocked: false)),
        ];
    }
}

/// <summary>Without a purchase the way leads back to both passes.</summary>
public sealed class BuyGoldenPassSequence(BPOfferPopupView view, BPSeasonPassOfferPurchaseCommand purchase, SceneTransitionController scenes) : PopupSequence<BPOfferActionSource.Action>
{
    protected override async Task<bool> Handle(BPOfferActionSource.Action answer, CancellationToken token)
    {
        if (answer == BPOfferActionSource.Action.Close)
        {
            scenes.LoadAndActivate(SceneNames.BP_SeasonOffer_Popup);
            return false;
        }
        view.ClaimButton.Busy = true;
        view.CloseButton.Interactable = false;
        var isBought = await purchase.Execute(isElite: false, token);
        view.ClaimButton.Busy = false;
        view.CloseButton.Interactable = true;
        return !isBought;
    }
}

using Components.AdsManagement;
using Components.ShopRewards;
using Protocol.Lobby;

namespace Components.BattlePass;

/// <summary>One reward, large, to be taken as it is or doubled.</summary>
[Scene(SceneNames.BP_SeasonRewardClaim_Popup)]
public sealed class BattlePassClaimRewardPopupScene() : PopupScene(860, 996, closesBeside: false)
{
    protected override Installer Build(Node popup, Canvas canvas)
    {
        var rays = canvas.Page.Child("Rays").Centre(2300, 2300);
        rays.Rays().Alpha = 0.7f;
        rays.Index = popup.Index;
        var stage = popup.Child("Stage").Place(28, 28, 804, 416);
        stage.Panel(SeasonPlates.Stage);
        stage.Child("Light").Centre(620, 416).Panel(Plates.Glow);
        var view = new BattlePassClaimRewardPopupView
        {
            RewardsGroup = stage.Child("Reward").Centre(280, 280, 0, 18),
            CollectParticles = stage.Child("Sparks").Centre(240, 240).Add(new Sparks(BattlePassClaimRewardPopupView.Joy)),
            Description = popup.Child("Ribbon").Place(110, 396, 640, 108).Ribbon(Ramp.Coral, "", 56),
            Value = popup.Child("Amount").Place(60, 526, 740, 120).Label("", Letters.Heading.Sized(104)),
            Claim = popup.Child("Claim").Place(40, 672, 780, 128).PushButton(Ramp.Green, Captions.Collect, 66).ByEnter(),
            ClaimX2 = popup.Child("Double").Place(130, 832, 600, 92).Add(new PushButton(Ramp.Blue, 42)).With(Art.Icons.Advert).Sounding(),
            Collected = popup.Child("Collected").Place(60, 716, 740, 120).Term(Captions.Collected, Letters.Heading.Sized(64).In(Ink.WonOnCream)),
            ClaimX2Prem = popup.Child("DoubleByPass").Place(40, 738, 780, 148).Add(new PushButton(Ramp.Green, 66)).With(Art.Season.Double).ByEnter(),
        };
        view.ClaimX2.Label.Term(Captions.Season.Double);
        view.ClaimX2Prem.Label.Term(Captions.Season.Double);
        return new BattlePassClaimPopupInstaller(view);
    }
}

public sealed class BattlePassClaimRewardPopupView
{
    public static readonly SparkStyle Joy = new(Plates.Spark)
    {
        Burst = 26, Seconds = 0.1f, Life = (0.5f, 0.9f), Speed = (320, 760), Size = (26, 64), Shrinks = 0.3f, Weight = 500, Spread = 0.4f,
        Colours = [Ramp.Gold.Top, Ramp.Gold.Edge, Ramp.Coral.Edge],
    };

    private const double EffectTime = 0.8;
    private const double CountingTime = 0.5;

    private static readonly Ease _swell = new(t => MathF.Sin(t * MathF.PI));

    private int _count;

    public required Node RewardsGroup { get; init; }
    public required Sparks CollectParticles { get; init; }
    public required Label Description { get; init; }
    public required Label Value { get; init; }
    public required PushButton Claim { get; init; }

    /// <summary>Doubles for an advert, and the other one by the elite pass.</summary>
    public required PushButton ClaimX2 { get; init; }
    public required PushButton ClaimX2Prem { get; init; }

    /// <summary>Takes the place of all buttons.</summary>
    public required Label Collected { get; init; }

    public void SetItem(BattlePassReward reward, bool canDouble, PremiumPassTypes pass)
    {
        var isElite = canDouble && pass == PremiumPassTypes.ExtendedPremium;
        (Claim.Node.Active, ClaimX2.Node.Active, ClaimX2Prem.Node.Active) = (!isElite, canDouble && !isElite, isElite);
        Collected.Node.Active = false;
        _count = reward.Value;
        RewardsGroup.Add<SeasonPicture>().Show(reward);
        Description.Term(reward.Term);
        if (reward.RewardType == RewardType.QuickPhrase)
            Value.Text = $"<size=60>{GameLoop.Current.Terms.Text(reward.Name!)}</size>";
        else if (!reward.IsExclusive && reward.RewardType != RewardType.Chest)
            Value.Number("x {0}", reward.Value);
        if (!canDouble)
            Claim.Node.Place(40, Value.Text.Length > 0 ? 738 : 672, 780, 148);
    }

    /// <summary>The player is asked no more.</summary>
    public void SetBusy(PushButton? pressed)
    {
        foreach (var button in new[] { Claim, ClaimX2, ClaimX2Prem })
            (button.Busy, button.Interactable) = (button == pressed, pressed == null);
    }

    public void SetCollected()
    {
        foreach (var button in new[] { Claim, ClaimX2, ClaimX2Prem })
            button.Node.Active = false;
        Collected.Node.Active = true;
        Collected.Node.ScaleTo(1, 0.25).From(new Vector2(0.6f)).Ease(Ease.OutBack);
    }

    public Tween PlayCollectEffect()
    {
        CollectParticles.Play();
        return new Timeline().At(0, RewardsGroup.ScaleTo(1.25f, 0.45).Ease(_swell)).Until(EffectTime).On(RewardsGroup);
    }

    public Tween MultiplyRewardCountBy2()
    {
        CollectParticles.Play();
        return new Timeline()
            .At(0, Value.CountTo(_count, 2L * _count, CountingTime, "x {0}"))
            .At(0, Value.Node.ScaleTo(1.2f, CountingTime).Ease(_swell))
            .At(CountingTime - 0.1, RewardsGroup.ScaleTo(1.25f, 0.45).Ease(_swell))
            .Until(EffectTime + CountingTime)
            .On(RewardsGroup);
    }
}

public sealed class BattlePassClaimPopupInstaller(BattlePassClaimRewardPopupView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<BattlePassClaimRewardPresenter>().AsInterfaces();
        bind.Popup<BattlePassClaimPopupSequence, BattlePassClaimRewardActionSource, BattlePassClaimRewardActionSource.Actions>(closed: BattlePassClaimRewardActionSource.Actions.None);
    }
}

public sealed class BattlePassClaimRewardActionSource : ScopedCompletionSource<BattlePassClaimRewardActionSource.Actions>
{
    /// <summary>With none the reward stays where it was, to be collected another time.</summary>
    public enum Actions { Claim = 0, RewardX2 = 1, None = 2 }
}

public sealed class BattlePassClaimRewardPresenter(BattlePassClaimRewardPopupView view, BattlePassClaimRewardActionSource actionSource, BattlePass battlePass) : IInitialize
{
    public void Initialize()
    {
        view.Claim.Clicked += () => actionSource.TrySetResult(BattlePassClaimRewardActionSource.Actions.Claim);
        view.ClaimX2.Clicked += () => actionSource.TrySetResult(BattlePassClaimRewardActionSource.Actions.RewardX2);
        view.ClaimX2Prem.Clicked += () => actionSource.TrySetResult(BattlePassClaimRewardActionSource.Actions.RewardX2);
        if (battlePass.Shown is { } reward)
            view.SetItem(reward, canDouble: reward is { IsGolden: false, RewardType: RewardType.Chips or RewardType.PowerDice }, battlePass.PremiumPassType.Value);
    }
}

/// <summary>
/// Takes the reward. Only what the server has granted is shown as taken. What it has drawn, has paid for things that the
/// player had already, or gives a new member of the VIP club comes in a popup of its own afterwards.
/// </summary>
public sealed class BattlePassClaimPopupSequence(
    BattlePassClaimRewardPopupView view, BattlePass battlePass, ServerTalk server, ShowRewardedAdAsyncCommand showRewardedAd,
    UnifiedRewardsResponsesStackModel rewards, ISoundPlayer sounds, Clock clock)
    : PopupSequence<BattlePassClaimRewardActionSource.Actions>
{
    private const double PatienceForAnswer = 5;
    private const double PatienceForAdvert = 15;

    protected override async Task<bool> Handle(BattlePassClaimRewardActionSource.Actions answer, CancellationToken token)
    {
        if (answer == BattlePassClaimRewardActionSource.Actions.None || battlePass.Shown is not { } reward)
            return false;
        var isDoubled = answer == BattlePassClaimRewardActionSource.Actions.RewardX2;
        var byAdvert = isDoubled && battlePass.PremiumPassType.Value != PremiumPassTypes.ExtendedPremium;
        battlePass.IsRewardClaimInProgress = rewards.AutoShowSuppressed = true;
        var waiting = rewards.Count;
        try
        {
            view.SetBusy(byAdvert ? view.ClaimX2 : isDoubled ? view.ClaimX2Prem : view.Claim);
            if (!await (byAdvert ? WatchFor(reward, token) : Claim(reward, token)))
                return false;
            reward = battlePass.Current(reward);
            reward.IsClaimed = true;
            battlePass.LatestClaimedReward = reward;
            battlePass.UpdateClaimableCount();
            view.SetCollected();
            sounds.Play(Sounds.Collect);
            await (isDoubled ? view.MultiplyRewardCountBy2() : view.PlayCollectEffect()).Done(token);
            if (reward.RewardType != RewardType.Chest && await clock.Comes(() => rewards.Count > waiting, PatienceForAnswer, token))
                rewards.Close(gift => IsSeen(gift, reward, isDoubled));
            // More points are offered after a popup of this reward, and not after that of a later purchase.
            if (rewards.IsEmpty)
                battlePass.LatestClaimedReward = null;
        }
        finally
        {
            battlePass.IsRewardClaimInProgress = rewards.AutoShowSuppressed = false;
        }
        return false;
    }

    /// <summary>After a refusal the server tells the season anew, and the screen is right again.</summary>
    private async Task<bool> Claim(BattlePassReward reward, CancellationToken token) =>
        await server.Ask<ClaimSeasonReward, SeasonRewardClaimed>(new ClaimSeasonReward(reward.Id), token, PatienceForAnswer) is { IsGranted: true };

    /// <summary>Who watched is told by the advert's service; the reward itself is the sign that the server knows.</summary>
    private async Task<bool> WatchFor(BattlePassReward reward, CancellationToken token) =>
        await showRewardedAd.Execute(string.Format(AdPlacementCodes.BP_REWARD_X2, reward.Id), token) == ShowRewardedAdAsyncCommand.AdStatus.Ended
        && await clock.Comes(() => rewards.Has(gift => IsSeen(gift, reward, isDoubled: true)), PatienceForAdvert, token);

    /// <summary>The gift is this reward, and tells no more than the popup does.</summary>
    private static bool IsSeen(Protocol.Lobby.ShopRewards gift, BattlePassReward reward, bool isDoubled) =>
        gift is { Purchased: [var item], Collected: [] } && (item.Name, item.Amount) == (reward.Term, isDoubled ? 2 * reward.Value : reward.Value);
}

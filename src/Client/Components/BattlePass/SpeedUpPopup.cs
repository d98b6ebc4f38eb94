using Components.Analytics;

namespace Components.BattlePass;

/// <summary>Points for an advert.</summary>
[Scene(SceneNames.Popup_BattlePassSpeedUpOffer)]
public sealed class BPSpeedUpPopupScene() : PopupScene(800, 400)
{
    protected override Installer Build(Node popup, Canvas canvas)
    {
        popup.Child("Light").Fasten(Anchors.Top, 0, 10, 420, 420).Panel(Plates.Glow);
        popup.Child("Points").Fasten(Anchors.Top, 0, 4, 170, 170).Picture(Art.Season.Points);
        popup.Child("Title").Place(50, 92, 700, 66).Term(Captions.Season.SpeedUp, Letters.Heading.Sized(46));
        return new BattlePassSpeedUpOfferInstaller(new BPSpeedUpPopupView
        {
            RewardLabel = popup.Child("Reward").Place(50, 158, 700, 54).Label("", Letters.Word.Sized(38)),
            ClaimButton = popup.Child("Watch").Place(54, 228, 692, 124).Add(new PushButton(Ramp.Blue, 54)).With(Art.Icons.Advert).Sounding().ByEnter(),
            CloseButton = popup.CloseButton().Sounding(),
        });
    }
}

public sealed class BPSpeedUpPopupView
{
    public required Label RewardLabel { get; init; }
    public required PushButton ClaimButton { get; init; }
    public required PushButton CloseButton { get; init; }

    public void SetRewardPoints(int count) => RewardLabel.Term(Captions.Season.MorePoints, count);
}

public sealed class BattlePassSpeedUpOfferInstaller(BPSpeedUpPopupView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<BattlePassSpeedUpOfferPresenter>().AsInterfaces();
        bind.Popup<BattlePassSpeedUpSequence, BattlePassSpeedUpActionSource, BattlePassSpeedUpActionSource.Action>(closed: BattlePassSpeedUpActionSource.Action.Close);
        bind.On<SceneDeactivatedSignal>().Here().Calls<IContextManager>((contexts, _) => contexts.DeactivateContext(ExecutionContext.Popup_BattlePassSpeedUpOffer));
    }
}

public sealed class BattlePassSpeedUpActionSource : ScopedCompletionSource<BattlePassSpeedUpActionSource.Action>
{
    public enum Action { Close = 0, Watch = 1 }
}

public sealed class BattlePassSpeedUpOfferPresenter(BPSpeedUpPopupView view, BattlePassSpeedUpActionSource actionSource, BattlePass battlePass) : IInitialize
{
    public void Initialize()
    {
        view.CloseButton.Clicked += () => actionSource.TrySetResult(BattlePassSpeedUpActionSource.Action.Close);
        view.ClaimButton.Clicked += () => actionSource.TrySetResult(BattlePassSpeedUpActionSource.Action.Watch);
        view.ClaimButton.Label.Term(Captions.Season.WatchAdvert);
        var next = battlePass.LargestOpenRewardIndexFromLevel(battlePass.Level.Value) + 1;
        view.SetRewardPoints(battlePass.Rewards.Value.ElementAtOrDefault(next)?.AdDobrixPoints ?? 0);
    }
}

/// <summary>What the advert brings is told by the server.</summary>
public sealed class BattlePassSpeedUpSequence(BattlePass battlePass, IAnalyticEvents analytics, Signals signals) : PopupSequence<BattlePassSpeedUpActionSource.Action>
{
    protected override Task<bool> Handle(BattlePassSpeedUpActionSource.Action answer, CancellationToken token)
    {
        if (answer == BattlePassSpeedUpActionSource.Action.Watch)
        {
            analytics.BpWatchExpAd(battlePass.Level.Value);
            signals.Fire(new ShowRewardedAdSignal { adPlacementCode = AdPlacementCodes.BP_SPEED_UP });
        }
        return Task.FromResult(false);
    }
}

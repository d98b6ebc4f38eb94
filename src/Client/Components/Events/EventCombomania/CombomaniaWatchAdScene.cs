using Components.AdsManagement;
using Components.GameOver;

namespace Components.Events.Combomania;

/// <summary>Offers to multiply the points of the duel, if it has brought any and there is an advert to be watched; not after every duel of a long evening.</summary>
public sealed class MoveToEventCombomaniaWatchAdCommand(
    CombomaniaSharedModel points, RewardedAdManager adverts, ShowEventWidgetsCommand widgets, SceneTransitionController scenes, Prefs prefs, Clock clock)
{
    private const int OffersADay = 3;

    private bool _isWelcome;

    public async Task Execute()
    {
        _isWelcome = true;
        if (points.EarnedPoints.Value <= 0 || points.SkinAsset.Value.Length == 0 || !adverts.Load())
            return;
        // It would cover what the other events have to say.
        await widgets.Shown;
        if (_isWelcome && scenes.IsInSight(SceneNames.GameOver_DuelGame) && CountOffer())
            scenes.LoadAndActivate(SceneNames.Event_Combomania_WatchAd);
    }

    /// <returns>False when the player has seen enough of them today.</returns>
    private bool CountOffer()
    {
        var today = $"{clock.GetUtcNow():yyyy-MM-dd} ";
        var offers = prefs.Text(PersistentStorageKeys.Event_Combomania_Offers);
        offers = offers.StartsWith(today, StringComparison.Ordinal) ? offers : today;
        if (offers.Length - today.Length >= OffersADay)
            return false;
        prefs.Set(PersistentStorageKeys.Event_Combomania_Offers, offers + "+");
        return true;
    }

    /// <summary>The player has chosen how to go on, or is gone. An advert would cover what comes next.</summary>
    public void Leave()
    {
        _isWelcome = false;
        if (scenes.IsInSight(SceneNames.Event_Combomania_WatchAd))
            scenes.Deactivate(SceneNames.Event_Combomania_WatchAd, true);
    }
}

[Scene(SceneNames.Event_Combomania_WatchAd)]
public sealed class CombomaniaWatchAdScene() : PopupScene(940, 1204, up: 40, closesBeside: false)
{
    protected override Installer Build(Node popup, Canvas canvas)
    {
        var sky = popup.Child("Sky").Place(28, 28, 884, 690);
        sky.Add(new Clip { Radius = 44 });
        sky.Child("Fireworks").Fill().Add(new Image { Sprite = GameLoop.Current.Pictures[Art.Combomania.Sky], Covers = true });
        var selector = popup.Child("Dial").Centre(SelectorView.Width, SelectorView.Height, 0, 602 - 800 + SelectorView.Height / 2).Add<SelectorView>();
        popup.Child("Ribbon").Place(96, -40, 748, 108).Ribbon(Ramp.Purple, Captions.Combomania.Multiply, 58);

        popup.Child("Event").Place(170, 74, 600, 56).Term(Captions.Combomania.Name, EventRamps.Combomania.Text(42));
        var points = popup.Child("Points").Place(320, 134, 300, 96);
        points.Panel(CombomaniaPlates.Points);
        var reward = popup.Child("Reward").Place(170, 730, 600, 116);
        reward.Add(new Line { Gap = 20, Align = Align.Middle });
        var offered = reward.Child("Count").Centre(0, 110).Label("", Letters.Number.Sized(96));
        offered.FitsContent = true;
        return new EventCombomaniaWatchAdInstaller(new CombomaniaWatchAdView
        {
            Selector = selector,
            Points = points,
            PointsSign = points.Child("Sign").Fasten(Anchors.Left, 54, 0, 72, 72).SmallLoadedPicture(),
            PointsLabel = points.Child("Count").Fill(96, 0, 34, 4).Label("", Letters.NumberOnDark.Sized(62)),
            Reward = reward,
            DynamicReward = offered,
            RewardSign = reward.Child("Sign").Centre(92, 92).SmallLoadedPicture(),
            WatchAdButton = popup.Child("Watch").Place(60, 852, 820, 150).PushButton(Ramp.Green, "", 62).With(Art.Icons.Advert).Sounding(Sounds.ButtonPlasticClick).ByEnter(),
            RefuseButton = popup.Child("Refuse").Place(228, 1036, 484, 92).PushButton(Ramp.Cream, Captions.Combomania.NoThanks, 40).Sounding(),
            CloseButton = popup.CloseButton().Sounding(),
            Flight = popup.Child("Flight").Fill(),
        });
    }
}

public sealed class EventCombomaniaWatchAdInstaller(CombomaniaWatchAdView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<EventCombomaniaWatchAdPresenter>().AsInterfaces();
        bind.Popup<EventCombomaniaWatchAdPopupSequence, EventCombomaniaWatchAdActionSource, CombomaniaWatchAdAction>(closed: CombomaniaWatchAdAction.Close);
    }
}

public enum CombomaniaWatchAdAction { Close = 0, Watch = 1 }

public sealed class EventCombomaniaWatchAdActionSource : ScopedCompletionSource<CombomaniaWatchAdAction>;

public sealed class EventCombomaniaWatchAdPresenter(CombomaniaWatchAdView view, CombomaniaSharedModel points, EventCombomaniaWatchAdActionSource actions) : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        var earned = points.EarnedPoints.Value;
        view.SetEarnedPoints(earned);
        view.SetEventSkinAsset(points.SkinAsset.Value);
        disposables.Add(view.Selector.CurrentSection.Subscribe(section => view.SetDynamicReward(earned, section.Multiplier)));
        view.Selector.Launch();
        view.RefuseButton.Clicked += () => Choose(CombomaniaWatchAdAction.Close);
        view.CloseButton.Clicked += () => Choose(CombomaniaWatchAdAction.Close);
        view.WatchAdButton.Clicked += () => Choose(CombomaniaWatchAdAction.Watch);
    }

    private void Choose(CombomaniaWatchAdAction action)
    {
        view.Selector.Stop();
        actions.TrySetResult(action);
    }
}

/// <summary>The player stops the pointer and watches, or refuses. The server adds the points by itself; here he sees them come.</summary>
public sealed class EventCombomaniaWatchAdPopupSequence(
    CombomaniaWatchAdView view, CombomaniaSharedModel points, ShowRewardedAdAsyncCommand showRewardedAd, ISoundPlayer sounds, Clock clock)
    : PopupSequence<CombomaniaWatchAdAction>
{
    private const double Pause = 1;
    private const double Joy = 3;

    protected override async Task<bool> Handle(CombomaniaWatchAdAction action, CancellationToken token)
    {
        if (action == CombomaniaWatchAdAction.Close)
            return false;
        var multiplier = view.Selector.CurrentSection.Value.Multiplier;
        view.SetChosen();
        if (await showRewardedAd.Execute(string.Format(AdPlacementCodes.EVENT_POINTS, multiplier), token) != ShowRewardedAdAsyncCommand.AdStatus.Ended)
            return false;
        view.SetWatched();
        await clock.Seconds(Pause, token);
        view.Multiply(points.EarnedPoints.Value, multiplier, () => sounds.Play(Sounds.RewardCollect));
        await clock.Seconds(Joy, token);
        return false;
    }
}

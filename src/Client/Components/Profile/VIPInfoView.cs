using Components.VIP;

namespace Components.Profile;

/// <summary>How the player stands with the VIP club. A press on it shows what his level brings.</summary>
public sealed class VIPInfoView : Component
{
    public const float Height = 180;

    public Button Levels { get; private set; } = null!;
    public PushButton ButtonJoinVIP { get; private set; } = null!;
    public PushButton ButtonInfoVIP { get; private set; } = null!;
    public Label LevelTextLabel { get; private set; } = null!;
    public Bar ProgressBar { get; private set; } = null!;
    public ILockViewComponent Lock { get; private set; } = null!;

    private Node _timerContainer = null!;
    private Label _timerLeft = null!;

    public int MembershipTimeLeft
    {
        set
        {
            _timerContainer.Active = value > 0;
            ButtonJoinVIP.Node.Active = value <= 0;
            _timerLeft.Text = TimeSpan.FromSeconds(value).TimerTextFormatter();
        }
    }

    public void SetLevelProgress(int pointsOnLevel, int pointsToNextLevel)
    {
        ProgressBar.Progress = new Progress(pointsOnLevel, pointsOnLevel + pointsToNextLevel).Normalized;
        if (pointsToNextLevel > 0)
            ProgressBar.Label.Term(Captions.Profile.ToNextLevel, TopProfileView.Shorten(pointsToNextLevel));
        else
            ProgressBar.Label.Term(Captions.Profile.TopLevel);
    }

    protected override void Joined()
    {
        Node.Panel(VipPlates.Card);
        var content = Node.Child("Content").Fill();
        Levels = content.Add<Button>();
        content.Add(new PlaySoundComponent(Sounds.ButtonClick));
        content.Child("Crown").Place(34, 18, 150, 138).Picture(Art.Icons.Crown);
        LevelTextLabel = content.Child("Level").Place(208, 22, 410, 66).Label("", Ramp.Rose.Text(46));
        LevelTextLabel.Align = Align.Left;
        ProgressBar = content.Child("Progress").Place(208, 100, 410, 50).Add(new Bar(Ramp.Rose));
        ButtonJoinVIP = content.Child("Join").Place(644, 32, 234, 104).PushButton(Ramp.Green, Captions.Vip.Join, 46).Sounding();
        _timerContainer = content.Child("Timer").Place(640, 56, 240, 66);
        _timerLeft = _timerContainer.TimerPill(34);
        ButtonInfoVIP = content.Child("Info").Place(900, 38, 88, 88).RoundButton(Ramp.Blue, Art.Lobby.Info).Sounding();

        var cover = Node.Child("Lock").Fill();
        cover.Child("Title").Place(208, 26, 760, 70).Term(Captions.Vip.Club, Ramp.Rose.Text(50)).Align = Align.Left;
        var level = cover.Child("OpensAt").Place(208, 96, 760, 56);
        var view = cover.Lock(cover.Child("Padlock").Place(14, -20, 184, 220), level, Ramp.Rose.Text(36), active: content.Add<Group>());
        view.Label.Align = Align.Left;
        Lock = view;
    }
}

/// <summary>Shows the player's way through the club, and leads there.</summary>
public sealed class ProfileVipPresenter(
    VIPInfoView view, IReactivePlayerGlobalData player, IFeatureLockLevels features, TriggerFeatureCommand triggerFeature,
    SceneTransitionController scenes, Terms terms, Signals signals)
    : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        disposables.Add(player.VIPLevel.Subscribe(_ => ShowLevel()));
        disposables.Add(terms.Language.Subscribe(_ => ShowLevel()));
        disposables.Add(player.VIPPointsOnLevel.Subscribe(_ => ShowProgress()));
        disposables.Add(player.VIPPointsToNextLevel.Subscribe(_ => ShowProgress()));
        disposables.Add(player.MembershipTimeLeft.Subscribe(seconds => view.MembershipTimeLeft = seconds));
        disposables.Add(features.GetFeature(FeatureType.VipClub).Locks(view.Lock));
        disposables.Add(player.Level.Subscribe(_ => triggerFeature.Execute(FeatureType.VipClub, animate: false)));
        view.ButtonJoinVIP.Clicked += ShowVipWindow;
        view.ButtonInfoVIP.Clicked += ShowVipWindow;
        view.Levels.Clicked += () => scenes.LoadAndActivate(SceneNames.VIPLevelsInfo);
    }

    private void ShowVipWindow() => signals.Fire<ShowVipWindowSignal>();

    private void ShowLevel() => view.LevelTextLabel.Text = $"{terms.Text(Captions.Vip.Level)} {player.VIPLevel.Value}";

    private void ShowProgress() => view.SetLevelProgress(player.VIPPointsOnLevel.Value, player.VIPPointsToNextLevel.Value);
}

using Protocol.Lobby;

namespace Components.BattlePass;

/// <summary>The season in the lobby: how far the player is, what waits for him, and the way there.</summary>
public sealed class LobbyBattlePassPanelView : Component
{
    private const float PanelRadius = 38;

    private Image _header = null!;
    private Image _logo = null!;
    private Image _character = null!;
    private Node _active = null!;
    private Node _finished = null!;
    private Node _x2Badge = null!;
    private Shine _shine = null!;
    private Label _name = null!;
    private Label _lockedName = null!;
    private Label _level = null!;
    private Label _time = null!;
    private ProgressBar _progress = null!;
    private Badge _notification = null!;

    public Button Button { get; private set; } = null!;
    public ILockViewComponent Lock { get; private set; } = null!;

    public bool BattlePassFinished
    {
        set
        {
            if (_finished.Active == value)
                return;
            (_active.Active, _finished.Active) = (!value, value);
            if (value)
                _shine.Play();
            else
                _shine.Stop();
        }
    }

    public bool HasElitePass { set => _x2Badge.Active = value; }
    public int ClaimableCount { set => _notification.Count = value; }
    public int Level { set => _level.Number(value); }
    public int TimeLeft { set => _time.Plain = TimeSpan.FromSeconds(value).TimerTextFormatter(); }

    public string SeasonName
    {
        set
        {
            _name.Term(value);
            _lockedName.Term(value);
        }
    }

    public void SetProgress(int points, int needed) => SeasonProgress.Show(_progress, points, needed);

    /// <summary>Without its pictures the panel is plain, and leads to the season all the same.</summary>
    public void SetResources(BattlePassResourceProvider provider)
    {
        _header.Sprite = provider.GetResource<Sprite>(BattlePassResourceNamings.Header);
        _logo.Sprite = provider.GetResource<Sprite>(BattlePassResourceNamings.Logo) ?? GameLoop.Current.Pictures[Art.Season.Points];
        _character.Sprite = provider.GetResource<Sprite>(BattlePassResourceNamings.LobbyCharacter);
    }

    protected override void Joined()
    {
        var face = Node.Child("Face").Fill();
        Button = Node.Add(new AnimatedButton { ControllableObject = face }).Button;
        Node.Get<AnimatedButton>()!.SetModifiedScale(0.97f);
        Node.Add(new PlaySoundComponent(Sounds.ButtonClick));

        face.Panel(SeasonPlates.Panel);
        var window = face.Child("Window").Fill(4);
        window.Add(new Clip { Radius = 34 });
        _header = window.Child("Header").Fill().Add(new Image { Covers = true, Alpha = 0.75f });
        var tint = face.Child("Tint").Fill();
        tint.Panel(SeasonPlates.PanelTint);
        _shine = tint.Add(new Shine { Pause = 4 });
        face.Child("Frame").Fill().Panel(SeasonPlates.PanelFrame);
        _logo = face.Child("Logo").Place(8, -14, 172, 172).Picture((Sprite?)null);
        _character = face.Child("Character").Place(836, 7, 176, 117).Picture((Sprite?)null);

        var content = face.Child("Content").Fill();
        _active = content.Child("Running").Fill();
        _level = _active.Child("Level").Place(44, 26, 100, 92).Label("", Ramp.Coral.Text(54));
        _name = _active.Child("Name").Place(194, 14, 462, 56).Label("", Letters.HeadingOnDark.Sized(38));
        _name.Align = Align.Left;
        _time = _active.Child("Timer").Place(668, 20, 176, 44).TimerPill(29);
        _progress = _active.Child("Progress").Place(194, 78, 650, 50).Add(SeasonProgress.Bar());

        _finished = content.Child("Over").Fill();
        _finished.Child("Title").Place(194, 22, 620, 64).Term(Captions.Season.Over, Letters.HeadingOnDark.Sized(44)).Align = Align.Left;
        _finished.Child("Collect").Place(194, 82, 620, 46).Term(Captions.Season.CollectRewards, Letters.BodyOnDark.Sized(32)).Align = Align.Left;
        _finished.Active = false;

        _x2Badge = content.Child("Double").Place(862, 84, 74, 74);
        _x2Badge.Picture(Art.Season.Double);
        _notification = Badge.On(content);

        var cover = Node.Child("Lock").Fill();
        cover.Panel(Plates.Shade(PanelRadius));
        _lockedName = cover.Child("Name").Place(194, 16, 640, 64).Label("", Letters.HeadingOnDark.Sized(42));
        var level = cover.Child("Level").Place(194, 80, 640, 50);
        Lock = cover.Lock(cover.Child("Padlock").Place(40, 10, 108, 126), level, Letters.BodyOnDark.Sized(34), active: content.Add<Group>());
        _lockedName.Align = level.Get<Label>()!.Align = Align.Left;
    }
}

/// <summary>How points are shown: "54/95", and words where there is no further level. What comes before the player's eyes fills the bar.</summary>
public static class SeasonProgress
{
    private const int InFull = 10_000;

    public static ProgressBar Bar() => new(Ramp.Gold) { FillingSpeed = 0.8 };

    public static void Show(ProgressBar progress, int points, int needed)
    {
        var part = needed <= 0 ? 1 : (float)points / needed;
        progress.SetProgress(part, animate: progress.Node.IsSeen && part > progress.Bar.Progress);
        if (needed < 0)
            progress.Bar.Label.Term(Captions.Season.TopLevel);
        else
            progress.Bar.Label.Plain = $"{Short(points)}/{Short(needed)}";
    }

    private static string Short(int number) => number < InFull ? $"{number}" : number.KMBMaker();
}

public sealed class BattlePassLobbyButtonPresenter(
    LobbyBattlePassPanelView view, BattlePass battlePass, BattlePassResourceProvider resources, IFeatureLockLevels features, Signals signals)
    : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        view.Lock.SetLocked(true, animate: false);
        disposables.Add(features.GetFeature(FeatureType.BattlePass).Locks(view.Lock));
        disposables.Add(resources.IsReady.Subscribe(_ => view.SetResources(resources)));
        disposables.Add(battlePass.LoadableBundleAddress.Where(address => address.Length > 0).Subscribe(address => view.SeasonName = address));
        disposables.Add(battlePass.Timer.TimeLeftReactive.Subscribe(seconds =>
        {
            view.TimeLeft = seconds;
            ShowWhetherOver();
        }));
        disposables.Add(battlePass.Level.Subscribe(level =>
        {
            view.Level = level;
            ShowWhetherOver();
        }));
        disposables.Add(battlePass.ClaimableRewardsCount.Subscribe(count => view.ClaimableCount = count));
        disposables.Add(battlePass.PremiumPassType.Subscribe(pass => view.HasElitePass = pass == PremiumPassTypes.ExtendedPremium));
        disposables.Add(signals.On<BattlePassInfoUpdatedSignal>(_ => ShowProgress()));
        ShowProgress();
        view.Button.Clicked += () => signals.Fire<OpenBattlePassSignal>();
    }

    /// <summary>Before the server has told of a season there is none that could be over.</summary>
    private void ShowWhetherOver() => view.BattlePassFinished = battlePass is { Level.Value: > 0, IsOver: true };

    private void ShowProgress() => view.SetProgress(battlePass.CurrentLevelProgress, battlePass.NextLevelRequirement);
}

public sealed class BattlePassLobbyInstaller(LobbyBattlePassPanelView view) : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Instance(view);
        bind.Single<BattlePassLobbyButtonPresenter>().AsInterfaces();
    }
}

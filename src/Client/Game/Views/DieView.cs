using TableSettings = GameLogic.Settings.AnimationSettings;

namespace GameUI;

/// <summary>
/// One die of the throw. Its node is the place on the felt; the body may hang above it in the air, and its shadow tells
/// how high.
/// </summary>
/// <param name="index">Its place in the roll, which is also its key less one.</param>
public sealed class DieView(int index) : Component
{
    /// <summary>Side of the room in which a die turns, at rest.</summary>
    public const float Room = 184;

    /// <summary>How far a die leans back, so that its front sides show.</summary>
    private const float Lean = 30;

    private static readonly Vector2 _shadowPlace = new(16, -62);

    private Settings _settings = null!;
    private TableSettings _animation = null!;
    private Node _shadow = null!;
    private Image _shade = null!;
    private Node _touch = null!;
    private Node _key = null!;
    private Tween? _selection;
    private Tween? _lift;
    private Tween _pulse = null!;

    public event Action? DieClicked;

    public Die FaceImage { get; private set; } = null!;

    /// <summary>A light that pulses round a die worth picking.</summary>
    public Image FrameImage { get; private set; } = null!;

    /// <summary>Points at a die that is to be picked.</summary>
    public Image TutorialFrameImage { get; private set; } = null!;

    public int Value { get; private set; } = 1;

    /// <summary>It has been set aside.</summary>
    public bool IsSelected { get; private set; }

    /// <summary>How it lies, in degrees about its upright axis; null while it is in the cup or in the air.</summary>
    public float? RestAngle
    {
        get;
        set
        {
            field = value;
            _lift?.Stop();
            Pose();
            ShowFrame();
            ShowKey();
        }
    }

    /// <summary>The player may set it aside, and it answers his hand.</summary>
    public bool IsLoose
    {
        get;
        set
        {
            field = value;
            ShowKey();
        }
    }

    /// <summary>The player uses the keys, and wants to see which one means this die.</summary>
    public bool ShowsKey
    {
        get;
        set
        {
            field = value;
            ShowKey();
        }
    }

    /// <summary>Height above the felt.</summary>
    public float Height
    {
        get;
        set
        {
            field = value;
            FaceImage.Node.Anchored = new Vector2(0, value);
            FaceImage.Node.Scale = new Vector2(1 + value / 620);
            // The lamp stands to the left: the higher the die, the farther and the paler its shadow.
            _shadow.Anchored = _shadowPlace + new Vector2(0.35f, -0.12f) * value;
            _shadow.Scale = new Vector2(1 + value / 420);
            ShowShadow();
        }
    }

    /// <summary>A die that still rolls gets its frame when it lies.</summary>
    public bool FrameActive
    {
        get;
        set
        {
            field = value;
            ShowFrame();
        }
    }

    public bool TutorialFrameActive { set => TutorialFrameImage.Alpha = value ? 1 : 0; }

    [Inject]
    public void Construct(Settings settings, TableSettings animation) => (_settings, _animation) = (settings, animation);

    /// <summary>How it stands with its value up, turned so far.</summary>
    public Quaternion PoseAt(float degrees) => Die.Resting(Value, degrees, Lean);

    public void UpdateView(int value, DieSkin skin)
    {
        Value = value;
        FaceImage.Skin = skin;
        Pose();
    }

    /// <summary>Pales when it is set aside.</summary>
    public void ChangeSelection(bool isSelected, bool instantly)
    {
        IsSelected = isSelected;
        _selection?.Stop();
        _selection = null;
        if (instantly || _animation.UseInstantAnimation)
            ChangeInstantly(isSelected);
        else
            _selection = Tweening.Of(Node, () => FaceImage.Alpha, Fade, AlphaOf(isSelected), _settings.FadeDurationOnSelection).Ended(() => _selection = null);
    }

    public void ChangeInstantly(bool isSelected) => Fade(AlphaOf(isSelected));

    public void ChangeVisibility(bool isVisible)
    {
        FaceImage.Shown = _shade.Shown = _touch.Active = isVisible;
        ShowKey();
        if (!isVisible)
            FrameActive = TutorialFrameActive = false;
    }

    public void OnDieClicked() => DieClicked?.Invoke();

    protected override void Joined()
    {
        Node.Centre(Room, Room);
        FrameImage = Node.Child("Frame").Centre(268, 260, 0, -4).Panel(TablePlates.DieGlow);
        _shadow = Node.Child("Shadow").Centre(156, 68, _shadowPlace.X, _shadowPlace.Y);
        _shade = _shadow.Panel(TablePlates.DieShadow);
        FaceImage = Node.Child("Body").Fill().Add(new Die(BuiltInSkins.Dice(BuiltInSkins.Default)));
        TutorialFrameImage = Node.Child("TutorialFrame").Centre(156, 168, 0, 8).Panel(Plates.HintFrame);
        _touch = Node.Child("Touch").Centre(150, 150, 0, -6);
        var button = _touch.Add(new Button { Repeats = true, Shortcut = Key.D1 + index });
        button.Clicked += OnDieClicked;
        button.Look.Subscribe(Lift);
        _key = Node.Child("Key").Centre(48, 46, -62, 66);
        _key.Panel(TablePlates.Key);
        _key.Child("Number").Fill(0, 0, 0, 6).Label($"{index + 1}", Letters.Number.Sized(30), Fit.None);
    }

    protected override void Wake()
    {
        var half = _settings.FrameFadeDuration;
        _pulse = new Timeline()
            .Then(FrameImage.FadeTo(1, half).FromLater(_settings.FadedFrameAlpha).Ease(Ease.InOutSine))
            .Then(FrameImage.FadeTo(_settings.FadedFrameAlpha, half).FromLater(1).Ease(Ease.InOutSine))
            .On(Node).Loop(Tween.Endless).Keep().Paused();
        FrameActive = TutorialFrameActive = false;
        ChangeVisibility(false);
    }

    /// <summary>Rises a little towards the hand, and gives way to a press.</summary>
    private void Lift(ButtonLook look)
    {
        if (RestAngle == null)
            return;
        _lift?.Stop();
        var height = IsSelected || !IsLoose ? 0 : look switch { ButtonLook.Hovered => 18, ButtonLook.Pressed => 5, _ => 0 };
        _lift = Tweening.Of(Node, () => Height, v => Height = v, height, 0.14).Ease(Ease.OutBack);
    }

    private void ShowFrame()
    {
        if (FrameActive && RestAngle != null)
        {
            _pulse.Restart();
            return;
        }
        _pulse.Pause();
        FrameImage.Alpha = 0;
    }

    private void ShowKey() => _key.Active = ShowsKey && IsLoose && _touch.Active && RestAngle != null;

    private void Pose()
    {
        if (RestAngle is { } angle)
            FaceImage.Turn = PoseAt(angle);
    }

    private float AlphaOf(bool isSelected) => isSelected ? _settings.SelectedAlpha : 1;

    private void Fade(float alpha)
    {
        FaceImage.Alpha = alpha;
        ShowShadow();
    }

    private void ShowShadow() => _shade.Alpha = FaceImage.Alpha / (1 + Height / 110);

    /// <summary>Times in seconds, opacities from 0 to 1.</summary>
    public sealed record Settings
    {
        public float FadeDurationOnSelection { get; init; } = 0.3f;
        public float SelectedAlpha { get; init; } = 0.5f;
        public float FadedFrameAlpha { get; init; } = 0.5f;

        /// <summary>Of each half of a pulse.</summary>
        public float FrameFadeDuration { get; init; } = 1;
    }
}

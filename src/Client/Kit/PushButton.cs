namespace Kit;

/// <summary>
/// A button that one wants to press: face, caption, picture, and how it looks when touched, busy or of no use.
/// The node's rectangle is its face.
/// </summary>
public sealed class PushButton : Component
{
    private const double DownTime = 0.05;
    private const double UpTime = 0.18;
    private const float Sink = 8;
    private const double GlintPause = 4;

    private readonly float _textSize;
    private readonly float? _radius;
    private Ramp _ramp;
    private Node _face = null!;
    private Node _content = null!;
    private Image _plate = null!;
    private Group? _fade;
    private Tone? _tone;
    private Node? _spinner;
    private Tween? _press;
    private bool _busy;
    private string? _picture;

    public PushButton(Ramp ramp, float textSize = 0, float? radius = null)
    {
        (_ramp, _textSize, _radius) = (ramp, textSize, radius);
    }

    /// <summary>The picture stands above the caption, not before it.</summary>
    public bool IsStacked { get; init; }

    /// <summary>The picture stands close before the caption, and both in the middle. For short captions: they aren't made to fit.</summary>
    public bool IsCompact { get; init; }

    /// <summary>The picture stands behind the caption: the coin after its price.</summary>
    public bool EndsWithPicture { get; init; }

    /// <summary>A light runs over it now and then: for the one thing to do next.</summary>
    public bool Glints { get; init; }

    /// <summary>It leads on to another screen: what it says begins at the left, and an arrow stands at the right.</summary>
    public bool LeadsOn { get; init; }

    /// <summary>Of no use, it keeps its colours and pales. For buttons that are always there, such as the bars' back button.</summary>
    public bool Pales { get; init; }

    /// <summary>What a click means.</summary>
    public Button Button { get; private set; } = null!;

    public Label Label { get; private set; } = null!;

    /// <summary>The picture before the caption, or alone on the face.</summary>
    public Image Icon { get; private set; } = null!;

    /// <summary>Where a scene puts more on the face; it moves with it.</summary>
    public Node Face => _content;

    public event Action? Clicked
    {
        add => Button.Clicked += value;
        remove => Button.Clicked -= value;
    }

    public Observable<Unit> Clicks => Button.Clicks;

    public bool Interactable
    {
        get => Button.Interactable;
        set => Button.Interactable = value;
    }

    public Ramp Ramp
    {
        get => _ramp;
        set
        {
            _ramp = value;
            Show(Button.Look.Value);
        }
    }

    /// <summary>Looks of no use, though it still answers a click: that it can't help now is said by somebody else.</summary>
    public bool IsGrey
    {
        get;
        set
        {
            field = value;
            Show(Button.Look.Value);
        }
    }

    /// <summary>A request is on its way: the spinner takes the caption's place, and clicks do nothing.</summary>
    public bool Busy
    {
        get => _busy;
        set
        {
            if (_busy == value)
                return;
            _busy = value;
            Button.Interactable = !value;
            if (value && _spinner == null)
                _spinner = _face.Child("Spinner").Centre(Node.Size.Y * 0.86f, Node.Size.Y * 0.86f).Spinner().Node;
            if (_spinner != null)
                _spinner.Active = value;
            _content.Active = !value;
            Show(Button.Look.Value);
        }
    }

    protected override void Joined()
    {
        Button = Node.Get<Button>() ?? Node.Add<Button>();
        _face = Node.Child("Face").Fill();
        if (Pales)
            _fade = _face.Add<Group>();
        _plate = _face.Add(new Image());
        if (Glints)
            _face.Add(new Shine { Pause = GlintPause });
        _content = _face.Child("Content").Fill();
        Icon = _content.Child("Icon").Add(new Image { KeepAspect = true });
        Icon.Node.Active = false;
        _tone = Icon.Node.Add<Tone>();
        Label = _content.Child("Caption").Label("", _ramp.Text(_textSize > 0 ? _textSize : 40));
        if (IsCompact)
        {
            Label.FitsContent = true;
            _content.Add(new Line { Gap = 12, Align = Align.Middle });
        }
        if (LeadsOn)
        {
            Label.Align = Align.Left;
            _content.Child("Next").Fasten(Anchors.Right, -60, 4, 64, 64).Picture(Art.Lobby.Next);
        }
        Label.Node.Add(new CaptionWatch(() =>
        {
            if (Label.FitsContent && !IsCompact)
                Arrange();
        }));
        Arrange();
    }

    /// <summary>Puts a picture before the caption; alone on the face where there is no caption. Null takes it away.</summary>
    public PushButton With(string? picture)
    {
        _picture = picture;
        Icon.Sprite = picture == null ? null : GameLoop.Current.Pictures[picture];
        Icon.Node.Active = picture != null;
        Arrange();
        return this;
    }

    protected override void Wake()
    {
        Button.Look.Subscribe(Show);
        Arrange();
        _face.Get<Shine>()?.Play();
    }

    protected override void Resized()
    {
        if (Label != null)
            Arrange();
    }

    private void Arrange()
    {
        var (width, height) = (Node.Size.X, Node.Size.Y);
        if (_textSize <= 0)
        {
            Label.Node.Active = false;
            Icon.Node.Centre(height * 0.6f, height * 0.6f);
            return;
        }
        if (LeadsOn)
        {
            Icon.Node.Fasten(Anchors.Left, 86, 2, 96, 84);
            Label.Node.Fill(left: 160, right: 100, bottom: height * 0.04f);
            return;
        }
        if (IsCompact)
        {
            Icon.Node.Centre(0.62f * height, 0.62f * height);
            return;
        }
        if (IsStacked)
        {
            Icon.Node.Fasten(Anchors.Top, 0, -0.34f * height, 0.58f * height, 0.58f * height);
            Label.Node.Fill(left: 18, right: 18, top: 0.62f * height, bottom: 0.04f * height);
            return;
        }
        if (_picture == null)
        {
            Label.FitsContent = false;
            Label.Node.Fill(left: 22, right: 22, bottom: height * 0.04f);
            return;
        }
        // The picture stands close to the caption, and both in the middle.
        var icon = 0.62f * height;
        var side = EndsWithPicture ? -1 : 1;
        (Label.MaxWidth, Label.FitsContent) = (width - 44 - icon - 12, true);
        var text = Label.Node.Size;
        Icon.Node.Centre(icon, icon, -side * (text.X + 12) / 2);
        Label.Node.Centre(text.X, text.Y, side * (icon + 12) / 2, height * 0.02f);
    }

    /// <summary>Another text takes another place.</summary>
    private sealed class CaptionWatch(Action arrange) : Component
    {
        protected override void Resized() => arrange();
    }

    private void Show(ButtonLook look)
    {
        var height = Node.Size.Y;
        var lip = Plates.LipOf(height);
        var off = (look == ButtonLook.Disabled || IsGrey) && !_busy;
        var pressed = look == ButtonLook.Pressed;
        var ramp = off && !Pales ? Ramp.Grey : _ramp;
        _plate.Sprite = Plates.Button(ramp, lip, _radius, pressed, gloss: !off || Pales, lit: look == ButtonLook.Hovered);
        Label.Style = ramp.Text(Label.Size);
        if (off && !Pales)
            Label.Colour = Colour.Of("#EEE9F2");
        if (_tone is { } tone)
            (tone.Grey, tone.Mix, tone.MixWith) = off && !Pales ? (1, 0.3f, Ramp.Grey.Top) : (0, 0, Colour.White);
        _fade?.Alpha = off ? 0.55f : 1;
        _content.Anchored = new Vector2(0, pressed ? 4 - Math.Min(Sink, lip) : 0);
        var scale = pressed ? 0.94f : look == ButtonLook.Hovered ? 1.02f : 1;
        if (!Node.IsAwake || !Button.IsOn)
        {
            _face.Scale = new Vector2(scale);
            return;
        }
        if (_face.Scale.X == scale)
            return;
        _press?.Stop();
        _press = _face.ScaleTo(scale, pressed ? DownTime : UpTime).Ease(pressed ? Ease.OutQuad : Ease.Overshoot(3));
    }
}

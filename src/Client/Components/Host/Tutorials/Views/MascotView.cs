namespace Components.Tutorials;

/// <summary>The host, who stands on the lower edge of his node.</summary>
public sealed class MascotView : Component
{
    public const float Size = 720;

    /// <summary>From his feet to the beak of his bubble.</summary>
    private const float Height = 572;

    private string _currentAnimation = "";

    public MascotDialogView DialogView { get; private set; } = null!;

    /// <summary>Of the host himself. His words are as large as ever.</summary>
    public float FigureScale
    {
        set
        {
            MascotSkeleton.Node.Scale = new Vector2(value);
            MascotSkeleton.Node.Anchored = new Vector2(0, Size / 2 * value);
            DialogView.Node.Anchored = new Vector2(0, Height * value);
        }
    }

    private Puppet MascotSkeleton { get; set; } = null!;

    /// <summary>Over and over. The one that plays goes on.</summary>
    public void SetAnimation(string name)
    {
        if (name == _currentAnimation)
            return;
        _currentAnimation = name;
        MascotSkeleton.Play(name, loop: true);
    }

    public void StopAnimation()
    {
        _currentAnimation = "";
        MascotSkeleton.Clear();
    }

    /// <summary>Frozen or not, he begins from his first pose.</summary>
    public void FreezeAnimation(bool freeze)
    {
        MascotSkeleton.Speed = freeze ? 0 : 1;
        MascotSkeleton.Setup();
    }

    /// <summary>He is there, and begins to speak.</summary>
    public void Show()
    {
        DialogView.HideImmediate();
        DialogView.Show();
    }

    /// <summary>Silent, and still.</summary>
    public void Reset()
    {
        DialogView.HideImmediate();
        StopAnimation();
    }

    /// <inheritdoc cref="MascotDialogView.SetMessage"/>
    public Tween SwitchDialogTween(string message, bool hasButton, string buttonText) => new Timeline()
        .Call(0, () => DialogView.Hide())
        .Call(0.18, () => DialogView.SetMessage(message, hasButton, buttonText))
        .Call(0.21, () => DialogView.Show())
        .On(Node);

    protected override void Joined()
    {
        MascotSkeleton = Node.Child("Figure").Fasten(Anchors.Bottom, 0, Size / 2, Size, Size).Add(new Puppet { File = Figures.Mascot.File, Rate = Puppet.QuietRate });
        DialogView = Node.Child("Bubble").Fasten(Anchors.Bottom, 0, Height, 780, 0).Add<MascotDialogView>();
    }
}

/// <summary>What the host says. It grows with its text, upwards.</summary>
public sealed class MascotDialogView : Component
{
    private const double AppearDuration = 0.3;
    private const double DisappearDuration = 0.3;

    private Group _dialogCanvas = null!;
    private Label _messageLabel = null!;
    private Tween? _appearance;

    /// <summary>For words that want to be read and nothing else.</summary>
    public PushButton DialogButton { get; private set; } = null!;

    public bool IsShown => _dialogCanvas.Alpha == 1;

    /// <param name="message">Key of the text, as <paramref name="buttonText"/> is.</param>
    public void SetMessage(string message, bool hasButton, string buttonText)
    {
        _messageLabel.Term(message);
        DialogButton.Node.Active = hasButton;
        if (hasButton)
            DialogButton.Label.Term(buttonText);
    }

    public Tween Show() => FadeTo(1, AppearDuration);
    public Tween Hide() => FadeTo(0, DisappearDuration);

    public void HideImmediate()
    {
        _appearance?.Stop();
        _dialogCanvas.SetAlphaAndRaycast(0);
    }

    protected override void Joined()
    {
        Node.Pivot = new Vector2(0.5f, 0);
        Node.Panel(Plates.Bubble(0.5f));
        Node.Add(new Line { IsColumn = true, FitsContent = true, Gap = 26, Align = Align.Top, Padding = new Sides(44, 44, 34, 38) });
        _dialogCanvas = Node.Add<Group>();
        _messageLabel = Node.Child("Message").Centre(692, 0).Label("", Letters.Heading.Sized(46), Fit.Wrap);
        _messageLabel.FitsContent = true;
        DialogButton = Node.Child("Confirm").Centre(430, 118).PushButton(Ramp.Green, "", 54).Sounding().ByEnter();
        HideImmediate();
    }

    private Tween FadeTo(float alpha, double seconds)
    {
        _appearance?.Stop();
        return _appearance = Tweening.Of(Node, () => _dialogCanvas.Alpha, _dialogCanvas.SetAlphaAndRaycast, alpha, seconds);
    }
}

namespace Kit;

/// <summary>The kit's pieces, as a scene builds with them. Each stands on a node that is already placed.</summary>
public static class Pieces
{
    /// <summary>One of the game's texts; it follows the language.</summary>
    public static Label Term(this Node node, string key, TextStyle style, Fit fit = Fit.Line)
    {
        var label = node.Label("", style, fit);
        label.Term(key);
        return label;
    }

    /// <summary>A button with a caption by its key, or without one.</summary>
    public static PushButton PushButton(this Node node, Ramp ramp, string term, float size)
    {
        var button = node.Add(new PushButton(ramp, size));
        if (term.Length > 0)
            button.Label.Term(term);
        return button;
    }

    /// <summary>The one thing to do next on a screen: green, and now and then a light runs over it.</summary>
    public static PushButton PrimaryButton(this Node node, string term, float size)
    {
        var button = node.Add(new PushButton(Ramp.Green, size) { Glints = true });
        button.Label.Term(term);
        return button;
    }

    /// <summary>A square button with a glyph: back, close, settings.</summary>
    public static PushButton RoundButton(this Node node, Ramp ramp, string picture) =>
        node.Add(new PushButton(ramp, radius: 0.36f * node.Size.Y)).With(picture);

    /// <summary>The coral cross that sits half outside a popup's upper right corner.</summary>
    public static PushButton CloseButton(this Node popup)
    {
        var corner = popup.Child("Close").Fasten(Anchors.TopRight, -24, -24, 92, 92);
        corner.IgnoresLayout = true;
        return corner.RoundButton(Ramp.Coral, Art.Icons.Close);
    }

    /// <summary>A title strip over the upper edge of a panel.</summary>
    public static Label Ribbon(this Node node, Ramp ramp, string term, float size)
    {
        node.Panel(Plates.Ribbon(ramp));
        var label = node.Child("Title").Fill(30, 0, 30, Math.Min(24, node.Size.Y * 0.3f) * 0.3f).Label("", ramp.Text(size));
        if (term.Length > 0)
            label.Term(term);
        return label;
    }

    /// <summary>A figure that plays one of its animations over and over, to pass the time.</summary>
    /// <param name="rate">Poses in a second, 0 for one in each frame.</param>
    public static Puppet Figure(this Node node, string file, string animation, int rate = Puppet.QuietRate)
    {
        var figure = node.Add(new Puppet { File = file, Rate = rate });
        figure.Play(animation, loop: true);
        return figure;
    }

    /// <summary>Eight brass beads that turn while something is awaited.</summary>
    public static Puppet Spinner(this Node node) => node.Figure(Figures.Spinner.File, Figures.Spinner.Spin, rate: 0);

    /// <summary>Light that turns slowly behind a prize.</summary>
    public static Image Rays(this Node node)
    {
        node.TurnBy(360, 60).Ease(Ease.Linear).Loop(Tween.Endless);
        return node.Panel(Plates.Rays);
    }

    /// <summary>A word between two lines that parts a sheet into two.</summary>
    public static Label Divider(this Node node, string term)
    {
        var (height, width) = (node.Size.Y, node.Size.X);
        var line = (width - 140) / 2;
        node.Child("LeftLine").Place(0, height / 2 - 2, line, 4).Panel(Plates.Divider);
        node.Child("RightLine").Place(width - line, height / 2 - 2, line, 4).Panel(Plates.Divider);
        return node.Child("Word").Centre(120, height).Term(term, Letters.Word);
    }

    /// <summary>A small pill for a running time, with the stopwatch at its left end.</summary>
    public static Label TimerPill(this Node node, float size = 32)
    {
        var height = node.Size.Y;
        node.Panel(Plates.TimerPill);
        node.Child("Stopwatch").Fasten(Anchors.Left, height * 0.52f, 0, height * 1.02f, height * 1.02f).Picture(Art.Icons.Timer);
        var label = node.Child("Time").Fill(left: height * 1.05f, right: 16).Label("", Letters.NumberOnDark.Sized(size));
        label.FixedDigits = true;
        return label;
    }

    /// <summary>A speech bubble, with room for the text inside.</summary>
    public static Label Bubble(this Node node, TextStyle style, float beak = 0.15f)
    {
        node.Panel(Plates.Bubble(beak));
        return node.Child("Text").Fill(28, 14, 28, 16).Label("", style, Fit.Wrap);
    }

    /// <summary>The tint behind a popup. It stops presses; what a press on it means is the popup's business.</summary>
    public static Button Dim(this Node node, Colour? colour = null)
    {
        node.Fill();
        node.Panel(colour ?? Ink.Dim);
        return node.Add<Button>();
    }
}

/// <summary>A small round sign on the upper right corner of its owner: a number, or a mark that something waits.</summary>
public sealed class Badge(Ramp? ramp = null, float height = 50) : Component
{
    private Label _label = null!;

    /// <summary>Hidden at an empty text.</summary>
    public string Text
    {
        get => _label.Text;
        set
        {
            _label.Plain = value;
            var pops = value.Length > 0 && !Node.Active;
            Node.Active = value.Length > 0;
            Node.SizeDelta = new Vector2(Math.Max(height, height * 0.5f + value.Length * height * 0.34f), height);
            if (pops && Node.IsAwake)
                Node.ScaleTo(1, 0.25).From(new Vector2(0.4f)).Ease(Ease.OutBack);
        }
    }

    public int Count
    {
        set => Text = value > 0 ? value > 99 ? "99+" : value.ToString() : "";
    }

    protected override void Joined()
    {
        Node.SizeDelta = new Vector2(height);
        Node.Panel(Plates.Badge(ramp ?? Ramp.Coral));
        _label = Node.Child("Text").Fill(4, 0, 4, height * 0.06f).Label("", new TextStyle(height * 0.58f, Weight.ExtraBold, Colour.White));
        Node.Active = false;
    }

    /// <summary>Puts one on the corner of its owner.</summary>
    public static Badge On(Node owner, Ramp? ramp = null, float height = 50)
    {
        var node = owner.Child("Badge");
        node.Anchors = Anchors.TopRight;
        node.Anchored = new Vector2(-8, -8);
        return node.Add(new Badge(ramp, height));
    }
}

/// <summary>The look of a progress bar: what fills it, and a caption in its middle.</summary>
public sealed class Bar(Ramp ramp) : Component
{
    private const float Inset = 5;

    private Node _filler = null!;
    private Image _colour = null!;

    public Label Label { get; private set; } = null!;
    public Node Filler => _filler;

    /// <summary>From 0 to 1. A little is shown as a full round end, so that it can be seen.</summary>
    public float Progress
    {
        get;
        set
        {
            field = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
            Stretch();
        }
    }

    public Ramp Ramp
    {
        set => _colour.Sprite = Plates.BarFiller(value);
    }

    /// <summary>Runs to a new value.</summary>
    public Tween RunTo(float progress, double seconds) => Tweening.Of(Node, () => Progress, v => Progress = v, progress, seconds);

    protected override void Joined()
    {
        Node.Panel(Plates.BarTrack);
        _filler = Node.Child("Filler");
        _filler.Anchors = new Anchors(0, 0, 0, 1);
        _filler.Pivot = new Vector2(0, 0.5f);
        _filler.Anchored = new Vector2(Inset, 0);
        _colour = _filler.Panel(Plates.BarFiller(ramp));
        Label = Node.Child("Label").Fill(12, 0, 12, 0).Label("", new TextStyle(Math.Clamp(Node.Size.Y * 0.62f, 22, 34), Weight.ExtraBold, Colour.White, Outline: Ink.Line));
        Progress = 0;
    }

    protected override void Resized()
    {
        if (_filler != null)
            Stretch();
    }

    private void Stretch()
    {
        var height = Node.Size.Y - 2 * Inset;
        _filler.Active = Progress > 0;
        _filler.SizeDelta = new Vector2(Math.Max(height, (Node.Size.X - 2 * Inset) * Progress), -2 * Inset);
    }
}

/// <summary>A balance: its picture over the left end, the amount, and a green plus where more can be had.</summary>
public sealed class Counter(string picture, bool canBuy) : Component
{
    private Button _button = null!;

    public Image Icon { get; private set; } = null!;
    public Label Label { get; private set; } = null!;
    public PushButton Plus { get; private set; } = null!;

    /// <summary>Without its plus it can't be pressed, and the amount stands in the middle.</summary>
    public bool CanBuy
    {
        get => canBuy;
        set
        {
            canBuy = value;
            Arrange();
        }
    }

    public event Action? Clicked
    {
        add => Plus.Clicked += value;
        remove => Plus.Clicked -= value;
    }

    protected override void Joined()
    {
        var height = Node.Size.Y;
        Node.Panel(Plates.Pill);
        _button = Node.Add<Button>();
        Icon = Node.Child("Icon").Fasten(Anchors.Left, height * 0.35f, 0, height * 1.26f, height * 1.26f).Picture(picture);
        Label = Node.Child("Amount").Label("0", Letters.NumberOnDark);
        Plus = Node.Child("Plus").Fasten(Anchors.Right, -height * 0.42f, 3, 58, 54).Add(new PushButton(Ramp.Green, radius: 17)).With(Art.Icons.Plus);
        _button.Clicked += Plus.Button.Press;
        Arrange();
    }

    private void Arrange()
    {
        var height = Node.Size.Y;
        Node.Hit = Plus.Node.Active = canBuy;
        Label.Node.Fill(left: height, right: canBuy ? height * 0.96f : 20);
    }
}

/// <summary>Several tabs in one track; the chosen one is a gold button in it.</summary>
public sealed class Tabs(params string[] terms) : Component
{
    private readonly List<Label> _labels = [];
    private Node _chosen = null!;
    private Tween? _slide;

    public Live<int> Selected { get; } = new(0);

    /// <summary>A picture before each caption, or none at all.</summary>
    public IReadOnlyList<string> Pictures { get; init; } = [];
    public float TextSize { get; init; } = 38;

    protected override void Joined()
    {
        Node.Panel(Plates.TabTrack);
        var width = Node.Size.X / terms.Length;
        _chosen = Node.Child("Chosen");
        _chosen.Anchors = new Anchors(0, 0, 0, 1);
        _chosen.SizeDelta = new Vector2(width - 12, -20);
        _chosen.Panel(Plates.Button(Ramp.Gold, 8, Node.Size.Y / 2 - 10));
        foreach (var (index, term) in terms.Index())
        {
            var tab = Node.Child($"Tab{index}").Fasten(Anchors.Left, width * (index + 0.5f), 0, width, Node.Size.Y);
            tab.Add<Button>().Clicked += () => Selected.Value = index;
            _labels.Add(Caption(tab, term, Pictures.ElementAtOrDefault(index)));
        }
        Selected.Subscribe(Show);
    }

    private Label Caption(Node tab, string term, string? picture)
    {
        if (picture == null)
            return tab.Child("Caption").Fill(22, 0, 22, 6).Term(term, Letters.CaptionOnDark.Sized(TextSize));
        tab.Add(new Line { Gap = 12, Align = Align.Middle, Padding = new Sides(0, 0, 0, 6) });
        tab.Child("Picture").Centre(1.6f * TextSize, 1.6f * TextSize).Picture(picture);
        var label = tab.Child("Caption").Centre(0, 0).Term(term, Letters.CaptionOnDark.Sized(TextSize));
        (label.FitsContent, label.MaxWidth) = (true, tab.Size.X - 1.6f * TextSize - 12 - 44);
        return label;
    }

    private void Show(int selected)
    {
        var width = Node.Size.X / terms.Length;
        var place = new Vector2(width * (selected + 0.5f), 4);
        _slide?.Stop();
        if (Node.IsAwake && Node.ActiveInTree)
            _slide = _chosen.MoveTo(place, 0.18).Ease(Ease.OutCubic);
        else
            _chosen.Anchored = place;
        foreach (var (index, label) in _labels.Index())
            label.Style = index == selected ? Ramp.Gold.Text(TextSize) : Letters.CaptionOnDark.Sized(TextSize);
    }
}

/// <summary>A switch with an ivory knob; a check or a cross beside it says what it stands on.</summary>
public sealed class Toggle : Component
{
    private Image _track = null!;
    private Image _sign = null!;
    private Node _handle = null!;
    private Tween? _slide;

    public Live<bool> IsOnNow { get; } = new(true);
    public Button Button { get; private set; } = null!;

    protected override void Joined()
    {
        Node.SizeDelta = new Vector2(176, 84);
        Button = Node.Add(new Button { Repeats = true });
        _track = Node.Add(new Image());
        _sign = Node.Child("Sign").Add(new Image { KeepAspect = true });
        _handle = Node.Child("Knob").Centre(80, 80, 0, 1);
        _handle.Panel(Plates.ToggleKnob);
        Button.Clicked += () => IsOnNow.Value = !IsOnNow.Value;
        IsOnNow.Subscribe(Show);
    }

    private void Show(bool on)
    {
        _track.Sprite = on ? Plates.ToggleOn : Plates.ToggleOff;
        _sign.Sprite = GameLoop.Current.Pictures[on ? Art.Icons.Check : Art.Icons.Close];
        _sign.Alpha = on ? 1 : 0.6f;
        _sign.Node.Centre(50, 50, on ? -44 : 44, 0);
        _slide?.Stop();
        if (Node.IsAwake && Node.ActiveInTree)
            _slide = _handle.MoveToX(on ? 46 : -46, 0.15).Ease(Ease.OutCubic);
        else
            _handle.Anchored = new Vector2(on ? 46 : -46, 1);
    }
}

/// <summary>A player's picture in a circle, with the frame of his league, or a cream ring, and his rank below.</summary>
public sealed class AvatarFrame : Component
{
    private Node _plate = null!;

    public Image Picture { get; private set; } = null!;

    /// <summary>The league's frame, or the ring.</summary>
    public Image Border { get; private set; } = null!;
    public Label Rank { get; private set; } = null!;

    /// <summary>The picture's clip, for what is drawn over it.</summary>
    public Node Inside { get; private set; } = null!;

    /// <summary>Null where no league gives one.</summary>
    public Sprite? League
    {
        set
        {
            Border.Sprite = value ?? Plates.AvatarRing;
        }
    }

    /// <summary>Hidden at 0.</summary>
    public int RankNumber
    {
        set
        {
            _plate.Active = value > 0;
            Rank.Number(value);
        }
    }

    protected override void Joined()
    {
        var d = Node.Size.X;
        Node.Child("Shadow").Centre(d * 0.94f, d * 0.92f, 0, -d * 0.045f).Panel(Plates.GroundShadow);
        Inside = Node.Child("Inside").Centre(d * 0.79f, d * 0.79f);
        Inside.Add(new Clip { Radius = d * 0.395f });
        Picture = Inside.Child("Picture").Fill().Picture(Art.Avatars.Nobody);
        Border = Node.Child("Frame").Fill().Panel(Plates.AvatarRing);
        _plate = Node.Child("Plate").Fasten(Anchors.Bottom, 0, d * 0.07f, d * 0.33f, d * 0.25f);
        _plate.Panel(Plates.RankPlate);
        Rank = _plate.Child("Rank").Fill(0, 0, 0, d * 0.06f).Label("", new TextStyle(d * 0.185f, Weight.ExtraBold, Colour.Of("#6B2F12")), Fit.None);
        _plate.Active = false;
    }
}

/// <summary>A small dark bubble that explains its owner while the mouse rests on it.</summary>
public sealed class Tooltip(string term) : Component, IHover
{
    private const double Patience = 0.5;

    private Node? _bubble;
    private IDisposable? _waiting;

    protected override void Joined() => Node.Hit = true;
    protected override void Off() => ((IHover)this).Left();

    void IHover.Entered() => _waiting = GameLoop.Current.Clock.After(Patience, Show);

    void IHover.Left()
    {
        _waiting?.Dispose();
        _bubble?.Destroy();
        _bubble = null;
    }

    private void Show()
    {
        _bubble = new Node("Tooltip").Fasten(Anchors.Top, 0, 44, 360, 64);
        _bubble.Panel(Plates.Pill);
        _bubble.Child("Text").Fill(24, 0, 24, 0).Term(term, Letters.CaptionOnDark);
        _bubble.SetParent(Node, keepPlace: false);
    }
}

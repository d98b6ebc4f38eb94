namespace Kit;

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

    /// <summary>Says left of the number what is counted.</summary>
    /// <param name="picture">Of one of them.</param>
    public Label Counts(string picture)
    {
        var (width, height) = (Node.Size.X, Node.Size.Y);
        Node.Child("Sign").Fasten(Anchors.Left, height * 0.34f, 2, height * 1.25f, height * 1.25f).Picture(picture);
        var word = Node.Child("Counted").Fill(height * 1.08f, 0, width * 0.47f, 2).Label("", new TextStyle(26, Weight.ExtraBold, Colour.White, Outline: Ink.Line));
        word.Align = Align.Left;
        Label.Node.Fill(width * 0.53f, 0, 16, 0);
        Label.Align = Align.Right;
        return word;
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
        Label = Node.Child("Label").Fill(12, 0, 12, 0).Label("", new TextStyle(Math.Clamp(Node.Size.Y * 0.62f, 22, 42), Weight.ExtraBold, Colour.White, Outline: Ink.Line));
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

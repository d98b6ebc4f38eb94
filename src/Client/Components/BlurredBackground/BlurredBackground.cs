namespace Components.Common;

/// <summary>
/// Stands behind a popup: the screen as it was when the popup came, blurred and darkened. It stops taps from reaching
/// what lies behind. Put it on a node of its own, the first of the popup's canvas.
/// </summary>
public sealed class BlurredBackground : Component
{
    private const float FadeTime = 0.1f;
    private const double ComingTime = 0.16;

    private static readonly PerGame<Live<int>> _count = new(_ => new Live<int>());

    private Group _group = null!;
    private Image _blurredImage = null!;
    private Snapshot? _picture;
    private Tween? _fade;
    private IDisposable? _resizes;
    private double _since;

    /// <summary>How many there are now. As long as there is one, nobody sees what changes on the screen below.</summary>
    public static ILive<int> Count => _count.Value;

    /// <summary>Seconds since it was last shown.</summary>
    public double Age => GameLoop.Current.Clock.Now - _since;

    /// <summary>Shows this scene and what lies below it; without one, all that lies below the popup.</summary>
    public string? Scene { get; init; }

    /// <summary>Lies over the picture.</summary>
    public Sprite Tint { get; init; } = Plates.Dim;

    /// <param name="immediately">Without fading.</param>
    public void Switch(bool shown, bool immediately = false)
    {
        if (shown)
            Show(immediately);
        else if (immediately)
            HideInstantly();
        else
            Hide();
    }

    /// <summary>It stops taps at once; the eye is led over.</summary>
    public void Show(bool immediately = false)
    {
        _fade?.Stop();
        _since = GameLoop.Current.Clock.Now;
        var begin = immediately ? 1 : Node.Active ? _group.Alpha : 0;
        Take();
        Node.Active = true;
        _group.Alpha = begin;
        if (begin < 1)
            _fade = _group.FadeTo(1, ComingTime);
    }

    public void Hide()
    {
        _fade?.Stop();
        _fade = _group.FadeTo(0, FadeTime).Ended(HideInstantly);
    }

    public void HideInstantly()
    {
        _fade?.Stop();
        Node.Active = false;
        Release();
    }

    protected override void Joined()
    {
        Node.Fill().Hit = true;
        _group = Node.Add<Group>();
        _blurredImage = Node.Add<Image>();
        Node.Child("Tint").Fill().Panel(Tint);
    }

    protected override void On()
    {
        _resizes = GameLoop.Current.View.Resized.Subscribe(_ => Take());
        _count.Value.Value++;
    }

    protected override void Off()
    {
        _resizes?.Dispose();
        _count.Value.Value--;
    }

    protected override void Destroyed() => Release();

    private void Take()
    {
        Release();
        var scene = Scene == null ? null : GameLoop.Current.Scenes.Root(Scene)?.Below<Canvas>().First();
        _blurredImage.Sprite = _picture = GameLoop.Current.View.Snapshot(below: Node.Above<Canvas>(), including: scene);
    }

    private void Release()
    {
        _blurredImage.Sprite = null;
        _picture?.Dispose();
        _picture = null;
    }
}

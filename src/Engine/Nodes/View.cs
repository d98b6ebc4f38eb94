namespace Engine;

/// <summary>The window as the game sees it: how many canvas units it shows, and how far the screens are slid aside.</summary>
public sealed class View
{
    public const float PageWidth = 1080;
    public const float PageHeight = 1920;

    private readonly Subject<Unit> _resized = new();
    private readonly Stage _stage;
    private float _x;

    public View(Stage stage)
    {
        _stage = stage;
        stage.View = this;
    }

    /// <summary>Size of the drawing surface in pixels.</summary>
    public Vector2 Pixels { get; private set; } = new(540, 960);

    /// <summary>Pixels for one canvas unit. A canvas is never smaller than 1080 x 1920 units.</summary>
    public float Scale { get; private set; } = 0.5f;

    /// <summary>Size of the whole window in canvas units.</summary>
    public Vector2 Size => Pixels / Scale;

    public Observable<Unit> Resized => _resized;

    /// <summary>How far the view has moved to the right; canvases that follow it slide to the left.</summary>
    public float X
    {
        get => _x;
        set
        {
            if (_x == value)
                return;
            _x = value;
            foreach (var canvas in _stage.Canvases)
                Slide(canvas);
        }
    }

    public void Resize(int width, int height)
    {
        Pixels = new Vector2(Math.Max(1, width), Math.Max(1, height));
        Scale = Math.Min(Pixels.X / PageWidth, Pixels.Y / PageHeight);
        foreach (var root in _stage.Roots)
            root.SizeDelta = Size;
        _stage.Changed();
        _resized.OnNext(Unit.Default);
    }

    /// <summary>From pixels, counted from the top left corner, to canvas units from the middle.</summary>
    public Vector2 ToWorld(Vector2 pixel) => new((pixel.X - Pixels.X / 2) / Scale, (Pixels.Y / 2 - pixel.Y) / Scale);

    public Vector2 ToPixel(Vector2 world) => new(world.X * Scale + Pixels.X / 2, Pixels.Y / 2 - world.Y * Scale);

    /// <summary>A blurred picture of the screen, taken inside the call: of all canvases below one, or up to and including one.</summary>
    public Snapshot Snapshot(Canvas? below = null, Canvas? including = null, float blur = 9) =>
        GameLoop.Current.Renderer.Snapshot(below, including, blur);

    internal void Slide(Canvas canvas) => canvas.Node.Anchored = new Vector2(canvas.FollowsView ? -_x : 0, canvas.Node.Anchored.Y);
}

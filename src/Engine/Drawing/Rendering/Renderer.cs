using SkiaSharp;

namespace Engine;

/// <summary>
/// Draws the game's tree, on the GPU or in memory, with the same code for the window, for tests and for pictures of
/// single scenes. Dispose the game before the GPU's context.
/// </summary>
public sealed class Renderer : IDisposable
{
    /// <summary>A blurred picture needs so many times fewer pixels each way.</summary>
    private const float SnapshotShare = 4;

    /// <summary>A little less than a thirtieth of a second, or every second frame would come too late.</summary>
    private const double IdleStep = 0.032;

    private readonly GameLoop _game;
    private readonly Rasters _rasters;
    private readonly Painter _painter;
    private readonly Changes _changes = new();
    private readonly FocusFrame _focus = new();
    private readonly Hands _hands;
    private readonly Action _draw;
    private ItemList _items = new(), _last = new();
    private SKSurface? _surface;
    private bool _isKept;
    private bool _isWhole;
    private Vector2 _drawn;
    private long _frame;
    private double _nextIdle = double.PositiveInfinity;

    /// <summary>The page that comes, in the canvas that is being drawn, and how far below its place it is.</summary>
    private Node? _rising;
    private float _rise;

    internal Renderer(GameLoop game)
    {
        _game = game;
        _rasters = new Rasters(game.Log);
        _painter = new Painter(_items, _rasters);
        _hands = new Hands(game.Log);
        _draw = Draw;
    }

    /// <summary>Loads the library that draws, which looks for the system's fonts. May be called on any thread.</summary>
    public static void LoadLibrary() => new SKPaint().Dispose();

    /// <summary>What is seen where nothing is, such as between two screens.</summary>
    public SKColor Ground
    {
        get;
        set
        {
            field = value;
            _isWhole = false;
        }
    } = SKColors.Black;

    /// <summary>Memory taken by pictures that are kept in pixels.</summary>
    public long PictureBytes => _rasters.Bytes;

    /// <summary>
    /// Draws the whole window on a surface of the view's size. Worth calling only while <see cref="Stage.NeedsDrawing"/>
    /// holds; afterwards that says whether something moves on.
    /// </summary>
    /// <param name="isKept">The surface still shows the last frame, so that only what has changed since must be painted.</param>
    public void Draw(SKSurface surface, bool isKept = false)
    {
        (_surface, _isKept) = (surface, isKept);
        _game.Run(_draw);
        _surface = null;
    }

    /// <summary>The parts of the surface that were painted last.</summary>
    public IReadOnlyList<SKRectI> Painted => _changes.Parts;

    private void Draw()
    {
        var surface = _surface!;
        var view = _game.View;
        _frame++;
        _game.Stage.Drawn();
        _painter.WantsMore = _painter.Idles = false;
        // Enough for a dozen screens full of pictures.
        _rasters.Budget = Math.Max(48L << 20, (long)(view.Pixels.X * view.Pixels.Y) * 4 * 12);
        _rasters.Begin(surface.Context, _frame);
        // Until the window has a picture of its new size, the system shows what it likes there.
        _rasters.IsHurried = _drawn != default && _drawn != view.Pixels;
        _drawn = view.Pixels;
        _game.Tweens.IsSparing = !_rasters.IsOnGpu;
        // What fails half way is known as little as what another surface shows.
        var isKnown = _isKept && _isWhole;
        _isWhole = false;
        Turn();
        _items.Begin((int)view.Pixels.X, (int)view.Pixels.Y);
        var canvases = _game.Stage.Canvases;
        for (var i = LowestSeen(canvases); i < canvases.Count; i++)
            if (canvases[i].Shown)
                Collect(canvases[i], view.Scale, view.Pixels, _frame);
        // What a popup covers or has taken with it can't be pressed.
        if (_game.Input.Focused is { ActiveInTree: true } focused && _game.Input.CanReach(focused))
            _focus.Add(_items, focused, view);
        _rasters.Make();
        if (isKnown)
            _changes.Find(_last, _items);
        else
            _changes.All(_items.Window);
        _hands.Paint(surface, _items, _changes.Parts, Ground, IsShared);
        _isWhole = true;
        if (_painter.WantsMore || _rasters.IsHurried)
            _game.Stage.Changed();
        _rasters.IsHurried = false;
        _nextIdle = _painter.Idles ? _game.Clock.Now + IdleStep : double.PositiveInfinity;
    }

    /// <summary>Asks for the next picture of what idles, when its time has come, and draws ahead what will be shown soon.</summary>
    internal void Look()
    {
        // One canvas at a time, since its texts are set here.
        if (_game.HasHelpers && NextToPrepare() is { } canvas)
            Prepare(canvas);
        if (_game.Clock.Now < _nextIdle)
            return;
        _nextIdle = double.PositiveInfinity;
        _game.Stage.Changed();
    }

    /// <summary>
    /// What a canvas shows is drawn on other threads before it is seen, so that its first frame takes no longer than any
    /// other. That is done by itself when it has been built or shown; who fills it later may ask again.
    /// </summary>
    public void Prepare(Canvas canvas)
    {
        canvas.PreparedFor = canvas.ShownAt;
        if (!_game.HasHelpers)
            return;
        Turn();
        _rasters.IsPreparing = true;
        try
        {
            _items.Begin((int)_game.View.Pixels.X, (int)_game.View.Pixels.Y);
            Collect(canvas, _game.View.Scale, _game.View.Pixels, null);
        }
        finally
        {
            _rasters.IsPreparing = false;
            Turn();
        }
    }

    /// <summary>Other threads are still busy with it.</summary>
    public bool IsPreparing => _game.HasHelpers && (_rasters.IsAheadBusy || NextToPrepare() != null);

    private Canvas? NextToPrepare()
    {
        var canvases = _game.Stage.Canvases;
        for (var i = 0; i < canvases.Count; i++)
            if (canvases[i].PreparedFor != canvases[i].ShownAt && canvases[i].IsOn)
                return canvases[i];
        return null;
    }

    /// <summary>The same as a picture of its own, for tests and tools.</summary>
    public SKImage Picture()
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)_game.View.Pixels.X, (int)_game.View.Pixels.Y));
        Draw(surface);
        return surface.Snapshot();
    }

    /// <summary>A blurred picture of all canvases below one, or up to and including one, taken now.</summary>
    /// <param name="including">Is in the picture whether it is shown now or not.</param>
    /// <param name="blur">How far it is blurred, in canvas units.</param>
    public Snapshot Snapshot(Canvas? below = null, Canvas? including = null, float blur = 9)
    {
        // The pieces of the last frame are still needed.
        Turn();
        try
        {
            return Take(below, including, blur);
        }
        finally
        {
            Turn();
        }
    }

    /// <summary>What one canvas shows now, with nothing behind it.</summary>
    internal SKImage Picture(Canvas canvas)
    {
        Turn();
        try
        {
            var pixels = _game.View.Pixels;
            _items.Begin((int)pixels.X, (int)pixels.Y);
            // As well as in the last frame, not like a blurred picture.
            Collect(canvas, _game.View.Scale, pixels, _frame);
            _rasters.Make();
            using var surface = _rasters.Surface(new SKImageInfo((int)pixels.X, (int)pixels.Y));
            _hands.Paint(surface, _items, [SKRectI.Round(_items.Window)], SKColors.Transparent, IsShared);
            return surface.Snapshot();
        }
        finally
        {
            Turn();
        }
    }

    private Snapshot Take(Canvas? below, Canvas? including, float blur)
    {
        var view = _game.View;
        var scale = view.Scale / SnapshotShare;
        var info = new SKImageInfo((int)MathF.Ceiling(view.Pixels.X / SnapshotShare), (int)MathF.Ceiling(view.Pixels.Y / SnapshotShare));
        _items.Begin(info.Width, info.Height);
        foreach (var canvas in _game.Stage.Canvases)
        {
            if (canvas == below)
                break;
            if (canvas.Shown || canvas == including)
                Collect(canvas, scale, view.Pixels / SnapshotShare, null);
            if (canvas == including)
                break;
        }
        _rasters.Make();
        using var sharp = _rasters.Surface(info);
        _hands.Paint(sharp, _items, [SKRectI.Round(_items.Window)], Ground, IsShared);
        // Blurred at half the window's size, or its few pixels would show.
        using var soft = _rasters.Surface(new SKImageInfo(info.Width * 2, info.Height * 2));
        soft.Canvas.Scale(2);
        using var filter = SKImageFilter.CreateBlur(blur * scale, blur * scale, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { ImageFilter = filter };
        using var image = sharp.Snapshot();
        soft.Canvas.DrawImage(image, 0, 0, Hand.Smooth, paint);
        return new Snapshot(soft.Snapshot(), view.Size, _rasters.Forget);
    }

    public void Dispose()
    {
        _items.Begin(0, 0);
        _last.Begin(0, 0);
        _rasters.Dispose();
        _hands.Dispose();
    }

    private bool IsShared => _game.HasHelpers && !_rasters.IsOnGpu;

    /// <summary>Takes the other of the two lists.</summary>
    private void Turn()
    {
        (_items, _last) = (_last, _items);
        _painter.Fill(_items);
    }

    /// <summary>The highest canvas that hides all others below it, or the first.</summary>
    private static int LowestSeen(IReadOnlyList<Canvas> canvases)
    {
        for (var i = canvases.Count - 1; i > 0; i--)
            if (canvases[i] is { IsOpaque: true, IsOn: true, Shown: true, Node.Anchored.X: 0 } canvas && Opacity(canvas.Node) == 1)
                return i;
        return 0;
    }

    /// <param name="forEye">Else for a picture taken of the screen, in which all that comes is there.</param>
    private static float Opacity(Node? node, bool forEye = true)
    {
        var alpha = 1f;
        for (; node != null; node = node.Parent)
            if (node.Group is { Enabled: true } group)
                alpha *= forEye ? group.Sight ?? group.Alpha : group.Alpha;
        return alpha;
    }

    private void Collect(Canvas canvas, float scale, Vector2 pixels, long? frame)
    {
        if (!canvas.IsOn)
            return;
        var alpha = Opacity(canvas.Node.Parent, forEye: frame != null);
        var world = new Matrix3x2(scale, 0, 0, -scale, pixels.X / 2, pixels.Y / 2);
        (_rising, _rise) = frame != null && canvas.Rise != 0 ? (canvas.Page, canvas.Rise) : (null, 0);
        Collect(canvas.Node, world, alpha, scale, frame);
    }

    private void Collect(Node node, in Matrix3x2 world, float alpha, float scale, long? frame)
    {
        if (node == _rising)
        {
            _rising = null;
            Collect(node, Matrix3x2.CreateTranslation(0, -_rise) * world, alpha, scale, frame);
            return;
        }
        if (!node.Active)
            return;
        if (node.Group is { Enabled: true } group)
            alpha *= frame == null ? group.Alpha : group.Sight ?? group.Alpha;
        if (_painter.IsPreparing)
            alpha = 1;
        if (alpha <= 0)
            return;
        var clip = _items.Clip;
        if (node.Clip is { Enabled: true } window)
        {
            var rect = window.Rect;
            if (!_items.EnterClip(node.Matrix * world, new SKRect(rect.Min.X, rect.Min.Y, rect.Max.X, rect.Max.Y), window.Radius))
                return;
        }
        var components = node.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is Visual { IsOn: true, Shown: true } visual)
                Collect(visual, world, alpha, scale, frame);
        var children = node.Children;
        for (var i = 0; i < children.Count; i++)
            Collect(children[i], world, alpha, scale, frame);
        _items.Clip = clip;
    }

    private void Collect(Visual visual, in Matrix3x2 world, float alpha, float scale, long? frame)
    {
        var node = visual.Node;
        var (pivot, size) = (node.Pivot, node.Size);
        // From the top left corner, with y down, to the node's own space.
        var corner = new Matrix3x2(1, 0, 0, -1, -pivot.X * size.X, (1 - pivot.Y) * size.Y);
        _painter.Begin(visual, corner * node.Matrix * world, alpha, scale, frame);
        try
        {
            visual.Draw(_painter);
        }
        catch (Exception error)
        {
            _game.Log.WarnOnce($"Can't draw the {visual.GetType().Name} of '{node.Path}'", error);
        }
    }
}

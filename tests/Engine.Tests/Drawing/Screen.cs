using SkiaSharp;

namespace Engine.Tests.Drawing;

/// <summary>
/// A game of which tests look at the pixels. One canvas unit is one pixel, and places count from the top left corner
/// of the page, which fills the window.
/// </summary>
internal sealed class Screen : IDisposable
{
    public const int Width = 1080;
    public const int Height = 1920;

    private readonly SKSurface _surface = SKSurface.Create(new SKImageInfo(Width, Height));
    private readonly TestLoop _loop = new();
    private readonly bool _isKept;
    private SKPixmap? _pixels;

    /// <param name="isKept">Only what has changed is painted, as where the processor draws the window.</param>
    public Screen(bool isKept = false)
    {
        _isKept = isKept;
        Game.View.Resize(Width, Height);
        Canvas = AddCanvas(1);
    }

    public GameLoop Game => _loop.Game;
    public TestLoop Loop => _loop;
    public Canvas Canvas { get; }
    public Node Page => Canvas.Page;

    public Canvas AddCanvas(int layer) => _loop.Run(() => _loop.Root.Canvas(layer));

    /// <summary>Builds on the page as a scene would.</summary>
    public Node Add(float x, float y, float width, float height, Action<Node> build) => AddTo(Page, x, y, width, height, build);

    public Node AddTo(Node parent, float x, float y, float width, float height, Action<Node> build) => _loop.Run(() =>
    {
        var node = parent.Child("Piece").Place(x, y, width, height);
        build(node);
        return node;
    });

    /// <summary>Runs frames and draws each of them, as a window does.</summary>
    public void Draw(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
        {
            _loop.Frame();
            Game.Renderer.Draw(_surface, _isKept);
        }
        _pixels = _surface.PeekPixels();
    }

    /// <summary>Draws the same picture again.</summary>
    public void Redraw() => Game.Renderer.Draw(_surface);

    public SKColor this[float x, float y] => _pixels!.GetPixelColor((int)x, (int)y);

    /// <summary>All of them, row by row.</summary>
    public ReadOnlySpan<byte> Pixels => _pixels!.GetPixelSpan();

    public void Dispose()
    {
        _loop.Dispose();
        _surface.Dispose();
    }
}

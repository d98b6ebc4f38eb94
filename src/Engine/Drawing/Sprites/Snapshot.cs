using SkiaSharp;

namespace Engine;

/// <summary>A blurred picture of the screen. Whoever took it disposes it.</summary>
public sealed class Snapshot : Sprite, IDisposable
{
    private readonly Action<Sprite> _forget;

    internal Snapshot(SKImage pixels, Vector2 size, Action<Sprite> forget) => (Pixels, Size, _forget) = (pixels, size, forget);

    public override Vector2 Size { get; }

    internal SKImage? Pixels { get; private set; }

    public void Dispose()
    {
        if (Pixels == null)
            return;
        _forget(this);
        Pixels.Dispose();
        Pixels = null;
    }

    protected internal override void Paint(SKCanvas canvas, SKSize size)
    {
        if (Pixels != null)
            canvas.DrawImage(Pixels, new SKRect(0, 0, size.Width, size.Height), new SKSamplingOptions(SKFilterMode.Linear));
    }
}

using SkiaSharp;

namespace Engine;

/// <summary>A blurred picture of the screen. Whoever took it disposes it.</summary>
public sealed class Snapshot : Sprite, IDisposable
{
    public override Vector2 Size => new(100, 100);
    protected internal override void Paint(SKCanvas canvas, SKSize size) { }
    public void Dispose() { }
}

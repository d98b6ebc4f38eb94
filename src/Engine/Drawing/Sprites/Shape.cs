using SkiaSharp;

namespace Engine;

/// <summary>
/// A recipe for panels, buttons and other drawn pieces, made once as a constant. It is drawn for the size of whatever
/// shows it, kept, and stretched in width, so that shadows and gradients cost nothing while a screen moves.
/// </summary>
public sealed class Shape : Sprite
{
    public override Vector2 Size => new(100, 100);
    protected internal override void Paint(SKCanvas canvas, SKSize size) { }
}

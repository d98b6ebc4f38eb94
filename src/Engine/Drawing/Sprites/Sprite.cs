using SkiaSharp;

namespace Engine;

/// <summary>
/// A picture of any origin. It knows how to draw itself at any size; the renderer keeps it in pixels at the size at
/// which it is shown. It never changes: what looks different is another sprite.
/// </summary>
public abstract class Sprite
{
    /// <summary>Nothing but a filled rectangle, in the colour of the image that shows it.</summary>
    public static readonly Sprite Plain = new PlainSprite();

    /// <summary>Its own size in canvas units.</summary>
    public abstract Vector2 Size { get; }

    /// <summary>
    /// The parts at its edges that keep their size when it is stretched, at this size; null where it is drawn as a
    /// whole. Without a top and a bottom it is stretched in width only.
    /// </summary>
    public virtual Sides? Border(Vector2 size) => null;

    /// <summary>How far it draws beyond its rectangle: shadows and glows.</summary>
    public virtual Sides Margin => default;

    /// <summary>Drawn to measure, in canvas units, like a panel whose corners are the same at any size; other pictures grow as a whole.</summary>
    public virtual bool IsMeasured => false;

    /// <summary>Draws it as a part of another picture, into a rectangle from (0, 0) to this size.</summary>
    public void DrawOn(SKCanvas canvas, SKSize size) => Paint(canvas, size);

    /// <summary>Draws it into a rectangle from (0, 0) to this size. May be called on any thread.</summary>
    protected internal abstract void Paint(SKCanvas canvas, SKSize size);

    /// <summary>Whether a stranger's picture has a form that can be shown: one like a thread would fill all memory where it has to cover something.</summary>
    internal static bool HasForm(float width, float height) => Math.Min(width, height) > 0 && Math.Max(width, height) <= 16 * Math.Min(width, height);

    private sealed class PlainSprite : Sprite
    {
        public override Vector2 Size => new(100, 100);
        protected internal override void Paint(SKCanvas canvas, SKSize size) => canvas.DrawColor(SKColors.White);
    }
}

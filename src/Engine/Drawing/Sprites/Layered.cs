using SkiaSharp;

namespace Engine;

/// <summary>Several pictures of one size, the lowest first.</summary>
internal sealed class Layered(IReadOnlyList<Sprite> pictures) : Sprite
{
    public override Vector2 Size => pictures[0].Size;

    protected internal override void Paint(SKCanvas canvas, SKSize size)
    {
        foreach (var picture in pictures)
        {
            canvas.Save();
            picture.Paint(canvas, size);
            canvas.Restore();
        }
    }
}

using SkiaSharp;

namespace Engine;

/// <summary>Another picture with edges that keep their size when it is stretched.</summary>
public sealed class Framed(Sprite picture, Sides border) : Sprite
{
    public override Vector2 Size => picture.Size;
    public override bool IsMeasured => true;
    public override Sides? Border(Vector2 size) => border;

    protected internal override void Paint(SKCanvas canvas, SKSize size)
    {
        var own = picture.Size;
        Span<float> fromX = [0, border.Left, own.X - border.Right, own.X], toX = [0, border.Left, size.Width - border.Right, size.Width];
        Span<float> fromY = [0, border.Top, own.Y - border.Bottom, own.Y], toY = [0, border.Top, size.Height - border.Bottom, size.Height];
        for (var y = 0; y < 3; y++)
            for (var x = 0; x < 3; x++)
            {
                var (from, to) = (new SKRect(fromX[x], fromY[y], fromX[x + 1], fromY[y + 1]), new SKRect(toX[x], toY[y], toX[x + 1], toY[y + 1]));
                if (from.Width <= 0 || from.Height <= 0 || to.Width <= 0 || to.Height <= 0)
                    continue;
                canvas.Save();
                canvas.ClipRect(to);
                canvas.Translate(to.Left, to.Top);
                canvas.Scale(to.Width / from.Width, to.Height / from.Height);
                canvas.Translate(-from.Left, -from.Top);
                picture.Paint(canvas, new SKSize(own.X, own.Y));
                canvas.Restore();
            }
    }
}

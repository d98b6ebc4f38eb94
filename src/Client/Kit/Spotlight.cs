using SkiaSharp;

namespace Kit;

/// <summary>Lies over a screen and darkens it, all but one thing.</summary>
public sealed class Spotlight : Visual, IPaint
{
    /// <summary>What stays bright; null for nothing.</summary>
    public Node? Target { get; set => Set(ref field, value); }

    /// <summary>How much room beside it stays bright, too.</summary>
    public float Around { get; init; } = 14;
    public float Radius { get; set => Set(ref field, value); } = 46;

    /// <summary>From 0, as dark as the rest, to 1.</summary>
    public float Clear { get; set => Set(ref field, value); } = 1;

    protected override void Draw(Painter painter) => painter.Free(this, painter.Place);

    void IPaint.Paint(SKCanvas canvas, float alpha)
    {
        var room = Node.Rect;
        using var paint = new SKPaint { Color = Ink.Darkness.Fade(alpha) };
        canvas.Save();
        if (Target?.BoundsIn(Node, withChildren: false).Grow(Around) is { } bright)
        {
            var place = SKRect.Create(bright.Min.X - room.Min.X, room.Max.Y - bright.Max.Y, bright.Width, bright.Height);
            using var round = new SKRoundRect(place, Radius);
            if (Clear < 1)
            {
                using var veil = new SKPaint { Color = Ink.Darkness.Fade(alpha * (1 - Clear)), IsAntialias = true };
                canvas.DrawRoundRect(round, veil);
            }
            canvas.ClipRoundRect(round, SKClipOperation.Difference, antialias: true);
        }
        canvas.DrawRect(0, 0, room.Width, room.Height, paint);
        canvas.Restore();
    }
}

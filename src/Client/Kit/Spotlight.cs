using SkiaSharp;

namespace Kit;

/// <summary>Lies over a screen and darkens it, all but one thing.</summary>
public sealed class Spotlight : Visual, IPaint
{
    private const float Around = 14;
    private const float Radius = 46;

    /// <summary>What stays bright; null for nothing.</summary>
    public Node? Target { get; set => Set(ref field, value); }

    protected override void Draw(Painter painter) => painter.Free(this, painter.Place);

    void IPaint.Paint(SKCanvas canvas, float alpha)
    {
        var room = Node.Rect;
        canvas.Save();
        if (Target?.BoundsIn(Node, withChildren: false).Grow(Around) is { } bright)
        {
            var place = SKRect.Create(bright.Min.X - room.Min.X, room.Max.Y - bright.Max.Y, bright.Width, bright.Height);
            using var round = new SKRoundRect(place, Radius);
            canvas.ClipRoundRect(round, SKClipOperation.Difference, antialias: true);
        }
        using var paint = new SKPaint { Color = Ink.Darkness.Fade(alpha) };
        canvas.DrawRect(0, 0, room.Width, room.Height, paint);
        canvas.Restore();
    }
}

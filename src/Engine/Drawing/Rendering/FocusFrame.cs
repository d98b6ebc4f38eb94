using SkiaSharp;

namespace Engine;

/// <summary>A frame around the control that the keyboard would press.</summary>
internal sealed class FocusFrame : IPaint
{
    private const float Width = 12;

    private SKRect _place;

    /// <summary>Lies above all that is in the list.</summary>
    public void Add(ItemList items, Node node, View view)
    {
        var rect = node.Rect.Grow(8).Transform(node.Matrix * new Matrix3x2(1, 0, 0, -1, view.Size.X / 2, view.Size.Y / 2));
        // Around what fills the window, or lies half outside, it stays in sight.
        _place = SKRect.Intersect(SKRect.Create(rect.Min.X, rect.Min.Y, rect.Width, rect.Height), SKRect.Inflate(SKRect.Create(view.Size.X, view.Size.Y), -Width / 2, -Width / 2));
        var matrix = Matrix3x2.CreateScale(view.Scale);
        if (!items.Sees(matrix, SKRect.Inflate(_place, Width / 2, Width / 2), out var pixels))
            return;
        ref var item = ref items.Add(pixels, Item.KindOf(Means.Free));
        (item.Means, item.Matrix, item.Thing, item.Colour) = (Means.Free, matrix, this, Colour.White);
    }

    public void Paint(SKCanvas canvas, float alpha)
    {
        using var paint = new SKPaint { IsAntialias = true, IsStroke = true, Color = SKColors.Black.WithAlpha(170), StrokeWidth = Width };
        canvas.DrawRoundRect(_place, 24, 24, paint);
        (paint.Color, paint.StrokeWidth) = (SKColors.White, Width / 2);
        canvas.DrawRoundRect(_place, 24, 24, paint);
    }
}

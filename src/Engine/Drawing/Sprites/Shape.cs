using SkiaSharp;

namespace Engine;

/// <summary>
/// A recipe for panels, buttons and other drawn pieces: layers from the lowest up, each a rounded rectangle or a free
/// drawing. Make it once, as a constant. It is drawn for the size of whatever shows it and kept, so that shadows and
/// gradients cost nothing while a screen moves. Every call answers a new shape with one layer more.
/// </summary>
public sealed class Shape : Sprite
{
    private readonly Layer[] _layers;
    private readonly float _radius;
    private readonly float _share;

    /// <param name="radius">Of the corners; never more than makes them round.</param>
    /// <param name="share">The radius is no more than this share of the height, either.</param>
    public Shape(float radius = 0, float share = 0.5f) : this(radius, share, []) { }

    private Shape(float radius, float share, Layer[] layers) => (_radius, _share, _layers) = (radius, share, layers);

    public override Vector2 Size => new(100, 100);
    public override bool IsMeasured => true;

    public override Sides Margin
    {
        get
        {
            var margin = default(Sides);
            foreach (var layer in _layers)
                margin = margin.Cover(layer.Reach);
            return margin;
        }
    }

    /// <summary>The whole rectangle, or one smaller by <paramref name="inset"/> all round.</summary>
    /// <param name="down">How far it is moved down.</param>
    /// <param name="taller">How much further it reaches down.</param>
    public Shape Fill(Brush brush, float inset = 0, float down = 0, float taller = 0) =>
        With(new Plate(brush, inset, down, taller, 0, 0));

    /// <summary>A line whose outer edge is that of the rectangle, or further in.</summary>
    public Shape Line(Brush brush, float width, float inset = 0, float down = 0, float taller = 0) =>
        With(new Plate(brush, inset + width / 2, down, taller, width, 0));

    /// <summary>A soft shadow or glow. <paramref name="inset"/> draws it in at the sides, so that it shows only below.</summary>
    public Shape Shadow(Colour colour, float down, float blur, float inset = 6, float taller = 0) =>
        With(new Plate(colour, inset, down, taller, 0, blur));

    /// <summary>Anything else. It must always draw the same for the same size, on any thread.</summary>
    /// <param name="reach">How far it draws beyond the rectangle.</param>
    public Shape Draw(Action<SKCanvas, SKSize> draw, int reach = 0) => With(new Free(draw, reach));

    public override Sides? Border(Vector2 size)
    {
        var reach = 0f;
        foreach (var layer in _layers)
        {
            if (!layer.IsEven)
                return null;
            reach = Math.Max(reach, layer.Edge);
        }
        var side = (int)MathF.Ceiling(RadiusFor(size.Y, size.X) + reach);
        return new Sides(side, side, 0, 0);
    }

    protected internal override void Paint(SKCanvas canvas, SKSize size)
    {
        foreach (var layer in _layers)
            layer.Paint(canvas, size, RadiusFor(size.Height, size.Width));
    }

    private float RadiusFor(float height, float width) => Math.Min(Math.Min(_radius, _share * height), Math.Min(width, height) / 2);

    private Shape With(Layer layer) => new(_radius, _share, [.. _layers, layer]);

    private abstract class Layer
    {
        public virtual bool IsEven => true;

        /// <summary>How far from the sides it isn't even yet, beside the corners.</summary>
        public virtual float Edge => 0;
        public abstract Sides Reach { get; }
        public abstract void Paint(SKCanvas canvas, SKSize size, float radius);
    }

    private sealed class Plate(Brush brush, float inset, float down, float taller, float line, float blur) : Layer
    {
        public override bool IsEven => brush.IsEven;
        public override float Edge => Math.Max(0, inset) + 3 * blur + line;

        public override Sides Reach
        {
            get
            {
                var beyond = line / 2 + 3 * blur - inset;
                return new Sides(Whole(beyond), Whole(beyond), Whole(beyond - down), Whole(beyond + down + taller));
            }
        }

        public override void Paint(SKCanvas canvas, SKSize size, float radius)
        {
            var place = new SKRect(inset, inset + down, size.Width - inset, size.Height - inset + down + taller);
            if (place.Width <= 0 || place.Height <= 0)
                return;
            using var paint = new SKPaint { IsAntialias = true, IsStroke = line > 0, StrokeWidth = line };
            brush.Dip(paint, place);
            if (blur > 0)
                paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
            // An inner shape has its parent's radius minus the gap.
            var round = radius <= 0 ? 0 : Math.Min(Math.Max(radius - inset, Math.Min(2, radius)), Math.Min(place.Width, place.Height) / 2);
            canvas.DrawRoundRect(place, round, round, paint);
        }
    }

    private sealed class Free(Action<SKCanvas, SKSize> draw, int reach) : Layer
    {
        public override bool IsEven => false;
        public override Sides Reach => new(reach);
        public override void Paint(SKCanvas canvas, SKSize size, float radius)
        {
            canvas.Save();
            draw(canvas, size);
            canvas.Restore();
        }
    }

    private static int Whole(float length) => Math.Max(0, (int)MathF.Ceiling(length));
}

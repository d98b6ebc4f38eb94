using SkiaSharp;

namespace Kit;

/// <summary>Draws what a rounded rectangle can't be: paths, filled from top to bottom, and their outlines.</summary>
internal static class Pen
{
    public static SKPath Path(Action<SKPathBuilder> draw)
    {
        using var builder = new SKPathBuilder();
        draw(builder);
        return builder.Detach();
    }

    /// <param name="waist">How far in the inner corners lie, as a share of the reach.</param>
    public static SKPath Star(SKPoint middle, float reach, int rays, float waist) => Path(p =>
    {
        for (var corner = 0; corner < 2 * rays; corner++)
        {
            var (sin, cos) = MathF.SinCos(corner * MathF.PI / rays);
            var radius = corner % 2 == 0 ? reach : reach * waist;
            var point = new SKPoint(middle.X + radius * sin, middle.Y - radius * cos);
            if (corner == 0)
                p.MoveTo(point);
            else
                p.LineTo(point);
        }
        p.Close();
    });

    /// <param name="turn">Degrees from straight up to the first ray.</param>
    /// <param name="half">Half the width of each ray, in degrees.</param>
    public static SKPath Rays(SKPoint middle, float reach, int count, float turn, Func<int, float> half) => Path(p =>
    {
        for (var i = 0; i < count; i++)
        {
            p.MoveTo(middle);
            foreach (var side in new[] { -1, 1 })
            {
                var (sin, cos) = MathF.SinCos((i * 360f / count + turn + side * half(i)) * MathF.PI / 180);
                p.LineTo(middle.X + reach * sin, middle.Y - reach * cos);
            }
            p.Close();
        }
    });

    public static void Fill(this SKCanvas canvas, SKPath path, float top, float low, params Colour[] colours)
    {
        using var shader = colours.Length == 1 ? SKShader.CreateColor(colours[0])
            : SKShader.CreateLinearGradient(new SKPoint(0, top), new SKPoint(0, low), [.. colours.Select(c => (SKColor)c)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = shader };
        canvas.DrawPath(path, paint);
    }

    public static void Line(this SKCanvas canvas, SKPath path, float width, Colour colour)
    {
        using var paint = new SKPaint
        {
            IsAntialias = true, Color = colour, IsStroke = true, StrokeWidth = width, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round,
        };
        canvas.DrawPath(path, paint);
    }
}

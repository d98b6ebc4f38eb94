using SkiaSharp;

namespace Kit.Faces;

/// <summary>The few strokes from which every face of the kit is drawn; y points down, as Skia has it.</summary>
internal static class Brush
{
    public static void Fill(this SKCanvas canvas, SKRect rect, float radius, Colour colour)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = colour };
        canvas.DrawRoundRect(rect, radius, radius, paint);
    }

    /// <summary>A vertical gradient over the rectangle.</summary>
    public static void Fill(this SKCanvas canvas, SKRect rect, float radius, params Colour[] colours)
    {
        using var shader = Down(rect, colours);
        using var paint = new SKPaint { IsAntialias = true, Shader = shader };
        canvas.DrawRoundRect(rect, radius, radius, paint);
    }

    public static void Stroke(this SKCanvas canvas, SKRect rect, float radius, float width, Colour colour)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = colour, Style = SKPaintStyle.Stroke, StrokeWidth = width };
        canvas.DrawRoundRect(rect, radius, radius, paint);
    }

    public static void Stroke(this SKCanvas canvas, SKRect rect, float radius, float width, params Colour[] colours)
    {
        using var shader = Down(rect, colours);
        using var paint = new SKPaint { IsAntialias = true, Shader = shader, Style = SKPaintStyle.Stroke, StrokeWidth = width };
        canvas.DrawRoundRect(rect, radius, radius, paint);
    }

    public static void Fill(this SKCanvas canvas, SKPath path, SKRect box, params Colour[] colours)
    {
        using var shader = Down(box, colours);
        using var paint = new SKPaint { IsAntialias = true, Shader = shader };
        canvas.DrawPath(path, paint);
    }

    public static void Stroke(this SKCanvas canvas, SKPath path, float width, Colour colour)
    {
        using var paint = new SKPaint
        {
            IsAntialias = true, Color = colour, Style = SKPaintStyle.Stroke, StrokeWidth = width,
            StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round,
        };
        canvas.DrawPath(path, paint);
    }

    /// <summary>The soft shadow below an object: drawn narrower than it, so that it shows only underneath.</summary>
    public static void Shadow(this SKCanvas canvas, SKRect rect, float radius, float down, float sigma, float strength = 0.5f)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, sigma);
        using var paint = new SKPaint { IsAntialias = true, Color = Ink.Night900.Fade(strength), MaskFilter = blur };
        canvas.DrawRoundRect(new SKRect(rect.Left + 6, rect.Top + down, rect.Right - 6, rect.Bottom + down), radius, radius, paint);
    }

    public static SKPath Path(Action<SKPathBuilder> draw)
    {
        using var builder = new SKPathBuilder();
        draw(builder);
        return builder.Detach();
    }

    public static SKRect Inset(this SKRect rect, float by) => new(rect.Left + by, rect.Top + by, rect.Right - by, rect.Bottom - by);

    private static SKShader Down(SKRect rect, Colour[] colours) =>
        SKShader.CreateLinearGradient(new SKPoint(0, rect.Top), new SKPoint(0, rect.Bottom), [.. colours.Select(c => (SKColor)c)], SKShaderTileMode.Clamp);
}

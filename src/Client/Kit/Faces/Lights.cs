using SkiaSharp;

namespace Kit.Faces;

/// <summary>A warm glow behind rewards, fading to the edge of its rectangle.</summary>
public sealed class Glow(Colour? middle = null, Colour? edge = null) : Sprite
{
    public override Vector2 Size => new(300, 300);

    protected override void Paint(SKCanvas canvas, SKSize size)
    {
        SKColor from = middle ?? Colour.Of("#FFF3C4").Fade(0.9f);
        SKColor to = edge ?? Colour.Of("#FFDF70").Fade(0);
        using var shader = SKShader.CreateRadialGradient(new SKPoint(0, 0), 1, [from, to], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = shader };
        canvas.Save();
        canvas.Translate(size.Width / 2, size.Height / 2);
        canvas.Scale(size.Width / 2, size.Height / 2);
        canvas.DrawCircle(0, 0, 1, paint);
        canvas.Restore();
    }
}

/// <summary>The fourteen rays of a big win; whoever shows them turns them slowly.</summary>
public sealed class Rays : Sprite
{
    private const int Count = 14;

    public override Vector2 Size => new(900, 900);

    protected override void Paint(SKCanvas canvas, SKSize size)
    {
        var r = Math.Min(size.Width, size.Height) / 2;
        SKColor light = Colour.Of("#FFCB5A").Fade(0.34f);
        using var shader = SKShader.CreateRadialGradient(new SKPoint(size.Width / 2, size.Height / 2), r,
            [light, light, light.WithAlpha(0)], [0, 0.35f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = shader };
        using var path = Brush.Path(p =>
        {
            for (var i = 0; i < Count; i++)
            {
                var (middle, half) = (i * 2 * MathF.PI / Count, (i % 2 == 0 ? 6 : 4) * MathF.PI / 180);
                p.MoveTo(size.Width / 2, size.Height / 2);
                p.LineTo(size.Width / 2 + r * MathF.Cos(middle - half), size.Height / 2 + r * MathF.Sin(middle - half));
                p.LineTo(size.Width / 2 + r * MathF.Cos(middle + half), size.Height / 2 + r * MathF.Sin(middle + half));
                p.Close();
            }
        });
        canvas.DrawPath(path, paint);
    }
}

/// <summary>A soft round or oval shadow on the ground.</summary>
public sealed class GroundShadow(float strength = 0.45f, float sigma = 9) : Sprite
{
    public override Vector2 Size => new(200, 60);
    public override Sides Margin => new(30);

    protected override void Paint(SKCanvas canvas, SKSize size)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, sigma);
        using var paint = new SKPaint { IsAntialias = true, Color = Ink.Night900.Fade(strength), MaskFilter = blur };
        canvas.DrawOval(new SKRect(0, 0, size.Width, size.Height), paint);
    }
}

using SkiaSharp;

namespace Kit;

/// <summary>The screen on which two players meet: sea and sunset, parted by a gold band.</summary>
public static class VersusPlates
{
    /// <summary>The same in all languages.</summary>
    public const string Sign = "VS";

    private const float Slope = 180f / 1080;
    private const int RayCount = 14;

    private static readonly Colour _sea = Colour.Of("#12365F");
    private static readonly Colour _wine = Colour.Of("#5A1535");
    private static readonly Colour _foam = Colour.Of("#CFF3FF");
    private static readonly Colour _sun = Colour.Of("#FFE0A8");
    private static readonly Colour _pale = Colour.Of("#FFF3C4");

    /// <summary>Fills the window. The band runs through its middle, a little above it.</summary>
    public static readonly Sprite Ground = new Shape().Draw(DrawGround);

    /// <summary>Round the opponent's place while nobody is there.</summary>
    public static readonly Sprite Porthole = new Shape().Draw(DrawPorthole, 6);

    /// <summary>The dark of the porthole, over what passes behind it.</summary>
    public static readonly Sprite PortholeShade = new Shape(9999)
        .Fill(Brush.Down((0, _sea.Fade(0.95f)), (0.3f, _sea.Fade(0)), (0.7f, _sea.Fade(0)), (1, _sea.Fade(0.9f))));

    public static readonly Sprite Glow = new Shape(9999).Fill(Brush.Glow(_pale.Fade(0.95f), Colour.Of("#FFDF70").Fade(0)));

    public static readonly TextStyle Title = new(52, Weight.ExtraBold, Colour.White, Outline: _sea);
    public static readonly TextStyle OpponentName = new(50, Weight.ExtraBold, Colour.White, Outline: _sea);
    public static readonly TextStyle OwnName = new(54, Weight.ExtraBold, Colour.White, Outline: _wine);
    public static readonly TextStyle Versus = new(220, Weight.ExtraBoldItalic, Ramp.Gold.Top);
    public static readonly TextStyle VersusOutline = Versus with { Colour = Ink.Line, Outline = Ink.Line };
    public static readonly Gradient VersusGold = new(Colour.Of("#FFFFB0"), Colour.Of("#FF7A00"));
    public static readonly TextStyle Pot = new(56, Weight.ExtraBold, Colour.Of("#FFDF70"), Outline: Colour.Of("#2A1240"));

    /// <summary>A picture that rushes by from top to bottom.</summary>
    public static Sprite Rushing(Sprite picture) => new Shape().Draw((canvas, size) =>
    {
        using var blur = SKImageFilter.CreateBlur(0, size.Height * 0.035f);
        using var paint = new SKPaint { ImageFilter = blur };
        canvas.SaveLayer(paint);
        picture.DrawOn(canvas, size);
        canvas.Restore();
    });

    private static void DrawGround(SKCanvas canvas, SKSize size)
    {
        var (w, h) = (size.Width, size.Height);
        var (middle, band) = (w / 2, h / 2 - 40);
        var (left, right) = (band + Slope * middle, band - Slope * middle);

        Half(0, h, [Colour.Of("#1D4E8F"), Colour.Of("#2F8FC9"), Colour.Of("#48B8B0")], band - 450, _foam, 0.4f, 0.15f, 0);
        using var sunset = Pen.Path(p =>
        {
            p.MoveTo(0, left);
            p.LineTo(w, right);
            p.LineTo(w, h);
            p.LineTo(0, h);
            p.Close();
        });
        canvas.Save();
        canvas.ClipPath(sunset, antialias: true);
        Half(right, h, [Colour.Of("#F58A4A"), Colour.Of("#C93A50"), Colour.Of("#6B1F4A")], band + 480, _sun, 0.48f, 0.18f, 8);
        canvas.Restore();
        foreach (var (width, colour, up) in new[] { (34f, Ink.Line, 0f), (20f, Ramp.Gold.Top, 0f), (5f, _pale, 6f) })
        {
            using var line = new SKPaint { IsAntialias = true, Color = colour, StrokeWidth = width };
            canvas.DrawLine(-20, left + 20 * Slope - up, w + 20, right - 20 * Slope - up, line);
        }

        void Half(float top, float low, SKColor[] sky, float y, Colour light, float glow, float ray, float turn)
        {
            using var paint = new SKPaint { IsAntialias = true, Shader = SKShader.CreateLinearGradient(new SKPoint(0, top), new SKPoint(0, low), sky, SKShaderTileMode.Clamp) };
            canvas.DrawRect(0, top, w, low - top, paint);
            var reach = MathF.Max(w, h);
            // It fades without an edge, however wide the window.
            paint.Shader = SKShader.CreateRadialGradient(
                new SKPoint(middle, y), 1100, [light.Fade(glow), light.Fade(glow * 0.6f), light.Fade(glow * 0.25f), light.Fade(glow * 0.06f), light.Fade(0)], SKShaderTileMode.Clamp);
            canvas.DrawRect(0, 0, w, h, paint);
            paint.Shader = SKShader.CreateRadialGradient(new SKPoint(middle, y), 900, [light.Fade(ray), light.Fade(ray * 0.25f)], SKShaderTileMode.Clamp);
            using var rays = Pen.Rays(new SKPoint(middle, y), reach, RayCount, turn, _ => 6.3f);
            canvas.DrawPath(rays, paint);
        }
    }

    private static void DrawPorthole(SKCanvas canvas, SKSize size)
    {
        var (d, middle) = (size.Width, size.Width / 2);
        var radius = 0.41f * d;
        using var paint = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 0.088f * d, Color = Ink.Line };
        canvas.DrawCircle(middle, middle, radius, paint);
        paint.StrokeWidth = 0.058f * d;
        paint.Shader = SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(0, d), [SKColors.White, Colour.Of("#BFD9F5"), Colour.Of("#6F9BD0")], SKShaderTileMode.Clamp);
        canvas.DrawCircle(middle, middle, radius, paint);
        using var rivet = new SKPaint { IsAntialias = true };
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 4);
            foreach (var (r, colour) in new[] { (0.022f, Ink.Line), (0.015f, Ramp.Gold.Top) })
            {
                rivet.Color = colour;
                canvas.DrawCircle(middle + radius * cos, middle + radius * sin, r * d, rivet);
            }
        }
    }
}

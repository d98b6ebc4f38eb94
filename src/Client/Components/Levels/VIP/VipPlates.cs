using SkiaSharp;

namespace Components.VIP;

/// <summary>What only the VIP club wears: rose silk, and gold.</summary>
public static class VipPlates
{
    private const float Corner = 44;

    private static readonly Colour _sun = Colour.Of("#FFE08A");
    private static readonly Colour _wine = Colour.Of("#6A1F6E");

    /// <summary>Silk in evening light, with rays from the club's crown.</summary>
    public static readonly Sprite Banner = Silk(new SKPoint(165, 110));
    public static readonly Sprite Card = Silk(null);

    /// <summary>The way through the levels, and how far the player has come.</summary>
    public static readonly Sprite Way = new Shape(99).Fill(Colour.Of("#24103C")).Line(Ink.Line, 4, -2);
    public static readonly Sprite Walked = new Shape(99)
        .Fill(Brush.Down(Ramp.Rose.Edge, Ramp.Rose.Top, Ramp.Rose.Bottom))
        .Line(Colour.White.Fade(0.35f), 3, 3);

    /// <summary>Carries what a level gives; the player has it already, or not yet.</summary>
    public static readonly Sprite Reached = new Shape(28).Fill(Brush.Down(Colour.Of("#FFF3C4"), Colour.Of("#FFE09A"))).Line(Ink.Tan, 3, -1.5f);
    public static readonly Sprite NotReached = Plates.SunkenOf(28, 4);

    private static Shape Silk(SKPoint? crown) => new Shape(Corner)
        .Shadow(Ink.Night900.Fade(0.5f), 20, 9)
        .Fill(Ink.Line)
        .Draw((canvas, size) => DrawSilk(canvas, size, crown))
        .Line(Ink.Line, 7, -3.5f)
        .Line(Brush.Down(Colour.White.Fade(0.85f), Colour.White.Fade(0.15f), Colour.White.Fade(0.1f)), 4, 2);

    private static void DrawSilk(SKCanvas canvas, SKSize size, SKPoint? crown)
    {
        canvas.Save();
        using var round = new SKRoundRect(new SKRect(3, 3, size.Width - 3, size.Height - 3), Corner - 3);
        canvas.ClipRoundRect(round, antialias: true);
        using var paint = new SKPaint
        {
            Shader = SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(size.Width, size.Height), [_sun, Ramp.Rose.Top, _wine], SKShaderTileMode.Clamp),
        };
        canvas.DrawRect(0, 0, size.Width, size.Height, paint);
        if (crown is { } middle)
        {
            SKColor light = Colour.Of("#FFF3C4").Fade(0.24f);
            using var shader = SKShader.CreateRadialGradient(middle, size.Width, [light, light.WithAlpha(0)], SKShaderTileMode.Clamp);
            using var glow = new SKPaint { IsAntialias = true, Shader = shader };
            using var rays = Pen.Rays(middle, 2 * size.Width, 16, 8, _ => 5.5f);
            canvas.DrawPath(rays, glow);
        }
        canvas.Restore();
    }
}

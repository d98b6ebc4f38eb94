using SkiaSharp;

namespace Components.ChestOpening;

/// <summary>What only the opening of a chest wears.</summary>
public static class ChestPlates
{
    /// <summary>How far above the foot of the window the chest shines.</summary>
    public const float LightAbove = 590;

    /// <summary>Over the harbour, which is out of focus: the evening, and the light of the chest in it.</summary>
    public static readonly Sprite Dusk = new Shape()
        .Fill(Brush.Down(
            (0, Colour.Of("#22104A").Fade(0.94f)), (0.22f, Colour.Of("#3E1A62").Fade(0.78f)), (0.5f, Colour.Of("#6A2B80").Fade(0.62f)), (1, Colour.Of("#2A1048").Fade(0.9f))))
        .Draw(DrawLight);

    /// <summary>An empty place for a card.</summary>
    public static readonly Sprite Slot = new Shape(34).Fill(Ink.Night900.Fade(0.4f)).Line(Ink.LilacEdge.Fade(0.5f), 4, 3);

    /// <summary>Around the small picture of what a card was paid for.</summary>
    public static readonly Sprite Origin = new Shape(99).Fill(Ink.Cream50).Line(Ink.Line, 4, -2);

    /// <summary>How many cards are still to come.</summary>
    public static readonly Sprite Counter = new Shape(36).Fill(Ink.Night800.Fade(0.8f));

    public static readonly Sprite Dust = new Shape(9999).Fill(Brush.Glow(Colour.White.Fade(0.8f), Colour.White.Fade(0.35f), Colour.White.Fade(0)));

    private static void DrawLight(SKCanvas canvas, SKSize size)
    {
        SKColor light = Colour.Of("#FFCB5A");
        using var paint = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(new SKPoint(size.Width / 2, size.Height - LightAbove), 1250,
                [light.WithAlpha(184), light.WithAlpha(87), light.WithAlpha(0)], SKShaderTileMode.Clamp),
        };
        canvas.DrawRect(0, 0, size.Width, size.Height, paint);
    }
}

using SkiaSharp;

namespace Components.ChestPopups;

public static class ChestPopupPlates
{
    /// <summary>The light of each kind of chest.</summary>
    public static Ramp RampOf(string chest) => chest switch
    {
        "free" => Ramp.Green,
        "wooden" => Ramp.Leather,
        "copper" => Ramp.Copper,
        "golden" => Ramp.Gold,
        "royal" => Ramp.Purple,
        _ => Ramp.Blue,
    };

    /// <summary>The light behind a chest.</summary>
    public static Sprite Window(Ramp ramp) => new Shape(Round)
        .Fill(Brush.Down(Colour.Mix(ramp.Top, ramp.Edge, 0.35f), ramp.Bottom))
        .Draw(DrawRays)
        .Line(Ink.Cocoa, 4);

    /// <summary>A price on a button.</summary>
    public static readonly Sprite Price = new Shape(99).Fill(Ramp.Green.Lip.Fade(0.75f));

    private const float Round = 42;

    private static void DrawRays(SKCanvas canvas, SKSize size)
    {
        using var window = new SKRoundRect(new SKRect(0, 0, size.Width, size.Height), Round);
        using var paint = new SKPaint { IsAntialias = true, Color = Colour.White.Fade(0.16f) };
        using var rays = Pen.Rays(new SKPoint(size.Width / 2, size.Height * 0.45f), size.Width, 16, 90, _ => 5.5f);
        canvas.Save();
        canvas.ClipRoundRect(window, antialias: true);
        canvas.DrawPath(rays, paint);
        canvas.Restore();
    }
}

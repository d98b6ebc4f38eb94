using SkiaSharp;

namespace Kit;

/// <summary>What only the lobby's screens wear.</summary>
public static class LobbyPlates
{
    private static readonly Colour _glass = Colour.Of("#F0DFFF");

    /// <summary>The tab that is open: it rises out of the bar, and its foot lies below the window.</summary>
    public static readonly Sprite Tab = new Shape(34)
        .Fill(Brush.Down(Colour.Of("#B583FF"), Colour.Of("#6B38C4"), Colour.Of("#4A2590")))
        .Line(Ink.Line, 6, -3)
        .Line(Brush.Down(_glass.Fade(0.9f), _glass.Fade(0.1f), _glass.Fade(0)), 5, 3.5f);

    /// <summary>The settings' panel, with a brass edge where it meets the lobby.</summary>
    public static readonly Sprite SettingsPanel = new Shape()
        .Fill(Brush.Down(Ink.Plum500, Colour.Of("#34194F"), Colour.Of("#24103C")))
        .Draw(DrawPanel);

    /// <summary>One of several that can be chosen, and the chosen one.</summary>
    public static readonly Sprite Choice = Plates.TileOf(Colour.White, Colour.Of("#FDEFD6"), Ink.Tan, 36);
    public static readonly Sprite Chosen = Plates.TileOf(Colour.Of("#FFEFA0"), Colour.Of("#FFC23D"), Colour.Of("#D9821A"), 36);

    /// <summary>A small field pressed into cream, for a fact and its number.</summary>
    public static readonly Sprite Fact = Plates.SunkenOf(24, 3);

    /// <summary>The edge of a picture on a tile.</summary>
    public static readonly Sprite Rim = new Shape(34).Line(Ink.Line, 6, -3);

    /// <summary>Says that something is new.</summary>
    public static readonly Sprite Tag = new Shape(18)
        .Shadow(Ink.Night900.Fade(0.4f), 6, 5, 0)
        .Fill(Brush.Down(Ramp.Coral.Top, Ramp.Coral.Bottom))
        .Line(Ink.Line, 5, -2.5f)
        .Line(Brush.Down(Ramp.Coral.Edge, Ramp.Coral.Edge.Fade(0)), 3, 2);

    /// <summary>The hollow for a check.</summary>
    public static readonly Sprite CheckPlace = new Shape(99).Fill(Ink.Cream300).Line(Ink.Tan, 4, -2);
    public static readonly Sprite Check = new Shape(99)
        .Fill(Brush.Down(Ramp.Green.Top, Ramp.Green.Bottom))
        .Line(Ink.Line, 5, -2.5f)
        .Line(Brush.Down(Ramp.Green.Edge, Ramp.Green.Edge.Fade(0)), 4, 2);

    private static void DrawPanel(SKCanvas canvas, SKSize size)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = Colour.White.Fade(0.025f) };
        for (var (y, isLeft) = (300f, true); y < size.Height; y += 190, isLeft = !isLeft)
        {
            using var star = Pen.Star(new SKPoint(isLeft ? 80 : size.Width - 130, y), 60, 4, 0.3f);
            canvas.DrawPath(star, paint);
        }
        paint.Color = Ink.Line;
        canvas.DrawRect(0, 0, 16, size.Height, paint);
        paint.Color = Ink.Brass;
        canvas.DrawRect(5, 0, 7, size.Height, paint);
    }
}

using SkiaSharp;

namespace Kit;

/// <summary>What Combomania wears beside its ramp.</summary>
public static class CombomaniaPlates
{
    /// <summary>The sky's own colours, for where its picture isn't there.</summary>
    public static readonly Sprite Evening = new Shape().Fill(Brush.Down(Colour.Of("#C95AB8"), Colour.Of("#7A3FD6"), Colour.Of("#3A1F8E"), Colour.Of("#1C1250")));

    /// <summary>Shows the prize that only this event gives.</summary>
    public static readonly Sprite Prize = new Shape(48)
        .Shadow(Ink.Night900.Fade(0.5f), 20, 9)
        .Fill(Brush.Right(Colour.Of("#5A2BA8"), Colour.Of("#C94AA8")))
        .Line(Ink.Night800, 6, -3)
        .Line(Colour.Of("#C9A6FF").Fade(0.4f), 3, 3);

    public static readonly Colour PrizeText = Colour.Of("#FFE3F5");

    /// <summary>Round the number of the level in progress.</summary>
    public static readonly Sprite Level = new Shape().Draw(DrawLevel, 6);

    /// <summary>A level that isn't passed yet, or is done with; the next one to claim; the last one.</summary>
    public static readonly Sprite Tile = Plates.TileOf(Colour.White, Colour.Of("#FDEFD6"), Colour.Of("#B88AC9"), 32);
    public static readonly Sprite ReadyTile = Plates.TileOf(Colour.Of("#FFF8D9"), Colour.Of("#FFD98A"), Colour.Of("#F0951B"), 32);
    public static readonly Sprite LastTile = Plates.TileOf(Colour.Of("#FFF0A0"), Colour.Of("#F7A92E"), Colour.Of("#8E4A0C"), 32);
    public static readonly Sprite Window = new Shape(24).Fill(Brush.Down(Colour.Of("#FFE9F8"), Colour.Of("#F0C9EA")));

    /// <summary>Over what is taken.</summary>
    public static readonly Sprite Taken = new Shape(32).Fill(Ink.Plum600.Fade(0.46f));

    /// <summary>Under a level's number.</summary>
    public static readonly Sprite Number = new Shape(99).Fill(Brush.Down(Colour.Of("#7A3FD6"), Colour.Of("#4B1FA0"))).Line(Ink.Line, 5, -2.5f);

    public static readonly Sprite OwnRowFrame = new Shape(38).Line(EventRamps.Combomania.Top, 8, -4);

    /// <summary>A little flag that something is new.</summary>
    public static readonly Sprite Flag = new Shape(18).Fill(Brush.Down(Ramp.Coral.Edge, Ramp.Coral.Top, Ramp.Coral.Bottom)).Line(Ink.Line, 5, -2.5f);

    public static readonly Sprite Points = new Shape(99).Fill(Ink.Night800.Fade(0.85f)).Line(Colour.Of("#FF9AD0"), 4, -2);

    private static void DrawLevel(SKCanvas canvas, SKSize size)
    {
        using var star = Pen.Star(new SKPoint(size.Width / 2, size.Height / 2), size.Width * 0.45f, 8, 0.86f);
        canvas.Line(star, 18, Ink.Line);
        canvas.Line(star, 8, Colour.Of("#FF9AD0"));
        canvas.Fill(star, 0, size.Height, Colour.Of("#FFC9EA"), Colour.Of("#FF7BC0"), Colour.Of("#B93A9A"));
    }
}

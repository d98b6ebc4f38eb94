using SkiaSharp;

namespace Components.Events.Elevator;

/// <summary>What the hotel with the lift is built of.</summary>
public static class ElevatorPlates
{
    public const float FloorWidth = 1080;

    /// <summary>Beside the page, as far as a wide window shows of it.</summary>
    public const float Wings = 1400;
    public const float FloorHeight = 296;

    public static readonly Colour Night = Colour.Of("#3A0E25");

    /// <summary>The wallpapers, in turn; the last one belongs to the top floor.</summary>
    public static readonly IReadOnlyList<Sprite> Floors =
    [
        FloorOf("#E8A8A0", "#B5605A"), FloorOf("#8FC9C0", "#3F8A86"), FloorOf("#E8C98A", "#B58A3F"), FloorOf("#B79AD6", "#6E4A96"),
    ];

    /// <summary>The frame in which a floor's prize stands, before and after it was taken.</summary>
    public static readonly Sprite Frame = new Shape(26).Fill(Colour.Of("#5A1535")).Line(Ink.Line, 7, -3.5f);
    public static readonly Sprite Window = new Shape(18).Fill(Brush.Down(Colour.Of("#FFF8D9"), Colour.Of("#FFC86A")));
    public static readonly Sprite UsedWindow = new Shape(18).Fill(Brush.Down(Colour.Of("#D9CDB8"), Colour.Of("#B09A80")));

    /// <summary>Beside the ground floor, which is a picture: its wall, panels, beam and planks go on.</summary>
    public static readonly Sprite Street = BandsOf(560,
        (0, "#FFF0D2", "#EAC798"), (193, "#3B1B2E", "#3B1B2E"), (199, "#A8623A", "#7A3F26"), (270, "#3B1B2E", "#3B1B2E"),
        (275, "#8A4F2C", "#5A2A1E"), (295, "#3B1B2E", "#3B1B2E"), (298, "#8A4A3E", "#4A2238"), (429, "#4A2238", "#2A1230"));

    /// <summary>Beside the roof.</summary>
    public static readonly Sprite Sky = new Shape().Fill(Brush.Down(Colour.Of("#7C3F86"), Colour.Of("#5A2C74")));

    /// <summary>Evening falls on both sides of the lift.</summary>
    public static readonly Sprite LeftWing = new Shape().Fill(Brush.Right(Night, Night, Night.Fade(0.94f), Night.Fade(0)));
    public static readonly Sprite RightWing = new Shape().Fill(Brush.Right(Night.Fade(0), Night.Fade(0.94f), Night, Night));

    public static readonly Sprite Head = new Shape().Fill(Brush.Down((0, Colour.Of("#2A0A1E")), (0.52f, Colour.Of("#2A0A1E").Fade(0.96f)), (1, Colour.Of("#2A0A1E").Fade(0))));
    public static readonly Sprite Foot = new Shape().Fill(Brush.Down(Colour.Of("#2A0A1E").Fade(0), Colour.Of("#2A0A1E").Fade(0.9f)));
    public static readonly Sprite Sign = new Shape(12).Fill(Ink.Night900).Line(Ink.Line, 4, -2);
    public static readonly Sprite Rope = new Shape().Fill(Colour.Of("#1C0B1E"));
    public static readonly Sprite Thought = new Shape(58).Fill(Colour.White).Line(Ink.Line, 6, -3);
    public static readonly Sprite ThoughtDot = new Shape(99).Fill(Colour.White).Line(Ink.Line, 5, -2.5f);

    /// <summary>The offer's shelves.</summary>
    public static readonly Sprite Shelf = new Shape(30).Fill(Brush.Down(Colour.Of("#7A2445"), Colour.Of("#4A1030"))).Line(Ink.Line, 6, -3);
    public static readonly Sprite Board = new Shape(10).Fill(Brush.Down(Colour.Of("#C97B52"), Colour.Of("#8A4F2C"))).Line(Ink.Line, 6, -3);
    public static readonly Sprite Count = new Shape(24).Fill(Ink.Night900.Fade(0.85f));
    public static readonly Sprite Twice = new Shape(99).Fill(Brush.Down(Ramp.Purple.Top, Ramp.Purple.Bottom)).Line(Colour.White, 5, -2.5f);

    /// <summary>One below the other, each from its upper edge to the next one's.</summary>
    private static Sprite BandsOf(float height, params (float From, string Top, string Bottom)[] bands) => new Shape().Fill(Brush.Down(
        [.. bands.Index().SelectMany(band => new[]
        {
            (band.Item.From / height, Colour.Of(band.Item.Top)),
            ((band.Index + 1 < bands.Length ? bands[band.Index + 1].From : height) / height, Colour.Of(band.Item.Bottom)),
        })]));

    private static Sprite FloorOf(string top, string bottom) => new Shape().Draw((canvas, size) =>
    {
        var left = (size.Width - FloorWidth) / 2;
        Fill(0, 0, size.Width, size.Height, false, Colour.Of(top), Colour.Of(bottom));
        for (var x = 10f; x < size.Width; x += 80)
            Fill(x, 0, 22, size.Height, false, Colour.White.Fade(0.1f));
        Fill(left + 60, 0, 330, size.Height, true, Colour.Of("#3A1A2E"), Colour.Of("#6A2F48"), Colour.Of("#3A1A2E"));
        Bar(left + 48, 0, 22, size.Height, true, Colour.Of("#FFDF83"), Colour.Of("#D97E18"));
        Bar(left + 380, 0, 22, size.Height, true, Colour.Of("#FFDF83"), Colour.Of("#D97E18"));
        Bar(-10, size.Height - 24, size.Width + 20, 26, false, Colour.Of("#8A4F2C"), Colour.Of("#5A2A1E"));

        void Bar(float x, float y, float width, float height, bool across, params Colour[] colours)
        {
            Fill(x, y, width, height, across, colours);
            using var line = new SKPaint { Color = Ink.Line, StrokeWidth = 5, IsStroke = true, IsAntialias = true };
            canvas.DrawRect(x, y, width, height, line);
        }

        void Fill(float x, float y, float width, float height, bool across, params Colour[] colours)
        {
            using var paint = new SKPaint { IsAntialias = true };
            if (colours.Length == 1)
                paint.Color = colours[0];
            else
                paint.Shader = SKShader.CreateLinearGradient(
                    new SKPoint(x, y), across ? new SKPoint(x + width, y) : new SKPoint(x, y + height), [.. colours.Select(colour => (SKColor)colour)], SKShaderTileMode.Clamp);
            canvas.DrawRect(x, y, width, height, paint);
        }
    });
}

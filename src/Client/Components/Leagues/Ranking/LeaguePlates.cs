using System.Collections.Concurrent;
using SkiaSharp;

namespace Components.Ranking;

/// <summary>What the leagues wear wherever they are shown.</summary>
public static class LeaguePlates
{
    private static readonly ConcurrentDictionary<Ramp, Sprite> _boards = new();

    /// <summary>Round the league in which the player stands.</summary>
    public static readonly Sprite OwnFrame = new Shape(48).Line(Ink.Line, 3, -5).Line(Colour.White, 7, -3.5f);

    public static readonly Sprite RewardPill = new Shape(99).Fill(Colour.Of("#160726").Fade(0.72f));

    /// <summary>Carries the stars of a league, and the place of one that is missing.</summary>
    public static readonly Sprite StarStrip = Plates.DarkOf(44);
    public static readonly Sprite StarSocket = new Shape().Draw(DrawSocket, 3);

    /// <summary>A row of a ranking; the first three wear their medal's colours.</summary>
    public static readonly Sprite Row = Plates.TileOf(Colour.White, Colour.Of("#FDEFD6"), Ink.Tan, 32);
    public static readonly Sprite OwnRow = Plates.TileOf(Colour.Of("#FFF6C9"), Colour.Of("#FFDC8A"), Colour.Of("#C9921A"), 32);
    public static readonly Sprite OwnRowFrame = new Shape(38).Line(Ramp.Green.Top, 8, -4);
    public static readonly IReadOnlyList<Sprite> MedalRows = [MedalRow(Ramp.Gold), MedalRow(Ramp.Steel), MedalRow(Ramp.Bronze)];

    /// <summary>Where a picture or a name is still awaited.</summary>
    public static readonly Sprite Unknown = new Shape(99).Fill(Ink.Cocoa.Fade(0.18f));

    /// <summary>Up to the next league.</summary>
    public static readonly Sprite Arrow = new Shape().Draw(DrawArrow, 4);

    /// <summary>A strip that runs from the league's colours into the evening.</summary>
    public static Sprite Board(Ramp league) => _boards.GetOrAdd(league, static ramp => new Shape(38)
        .Shadow(Ink.Night900.Fade(0.5f), 12, 9)
        .Fill(Brush.Right(ramp.Top, ramp.Bottom, Ink.Plum600))
        .Line(Ink.Line, 6, -3)
        .Line(Brush.Down(ramp.Edge.Fade(0.9f), ramp.Edge.Fade(0.2f), ramp.Edge.Fade(0.1f)), 4, 4));

    private static Shape MedalRow(Ramp ramp) => new Shape(32)
        .Shadow(Ink.Night900.Fade(0.3f), 18, 9)
        .Fill(ramp.Lip, down: 5)
        .Fill(Brush.Down(ramp.Top, ramp.Bottom))
        .Line(Ink.Line, 5, -2.5f)
        .Line(Brush.Down(ramp.Edge, ramp.Edge.Fade(0.1f)), 3, 2);

    private static void DrawArrow(SKCanvas canvas, SKSize size)
    {
        using var arrow = Pen.Path(p =>
        {
            p.MoveTo(3, size.Height - 3);
            p.LineTo(size.Width / 2, 3);
            p.LineTo(size.Width - 3, size.Height - 3);
            p.Close();
        });
        canvas.Line(arrow, 8, Ink.Line);
        canvas.Fill(arrow, 0, 0, Ramp.Green.Top);
    }

    private static void DrawSocket(SKCanvas canvas, SKSize size)
    {
        using var star = Pen.Star(new SKPoint(size.Width / 2, size.Height * 0.53f), size.Width * 0.47f, 5, 0.52f);
        canvas.Fill(star, 0, 0, Ink.Night800);
        canvas.Line(star, 5, Ink.Plum400.Fade(0.9f));
    }
}

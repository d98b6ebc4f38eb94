using System.Collections.Concurrent;
using SkiaSharp;

namespace Components.Ranking;

/// <summary>The rungs of the ladder, as the list of leagues shows them.</summary>
public static class LeaguePlates
{
    private static readonly ConcurrentDictionary<Ramp, Sprite> _boards = new();

    /// <summary>Round the league in which the player stands.</summary>
    public static readonly Sprite OwnFrame = new Shape(48).Line(Ink.Line, 3, -5).Line(Colour.White, 7, -3.5f);

    public static readonly Sprite RewardPill = new Shape(99).Fill(Colour.Of("#160726").Fade(0.72f));

    /// <summary>Up to the next league.</summary>
    public static readonly Sprite Arrow = new Shape().Draw(DrawArrow, 4);

    /// <summary>A strip that runs from the league's colours into the evening.</summary>
    public static Sprite Board(Ramp league) => _boards.GetOrAdd(league, static ramp => new Shape(38)
        .Shadow(Ink.Night900.Fade(0.5f), 12, 9)
        .Fill(Brush.Right(ramp.Top, ramp.Bottom, Ink.Plum600))
        .Line(Ink.Line, 6, -3)
        .Line(Brush.Down(ramp.Edge.Fade(0.9f), ramp.Edge.Fade(0.2f), ramp.Edge.Fade(0.1f)), 4, 4));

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
}

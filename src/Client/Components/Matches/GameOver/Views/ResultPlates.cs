using SkiaSharp;

namespace Components.GameOver;

/// <summary>What only the results of matches wear.</summary>
public static class ResultPlates
{
    public const float OutcomeSize = 96;
    public const float ScoreSize = 84;

    private static readonly Colour _shade = Colour.Of("#2A1240");
    private static readonly Colour _light = Colour.Of("#FFB84A");
    private static readonly Colour _cord = Colour.Of("#FFE08A");

    /// <summary>Evening colours over the harbour.</summary>
    public static readonly Sprite Ground = new Shape().Fill(Brush.Down(
        (0, Colour.Of("#5A1F7A").Fade(0.72f)), (0.45f, Colour.Of("#A8326E").Fade(0.55f)), (1, Colour.Of("#2A1048").Fade(0.95f))));

    public static readonly Sprite GroundGlow = new Shape(9999).Fill(Brush.Glow(_light.Fade(0.8f), _light.Fade(0.52f), _light.Fade(0.26f), _light.Fade(0.08f), _light.Fade(0)));

    /// <summary>Comes over the colours when there is nothing to celebrate.</summary>
    public static readonly Sprite Gloom = new Shape().Fill(Brush.Down(
        (0, Colour.Of("#1C1145").Fade(0.75f)), (0.5f, Colour.Of("#2A1F66").Fade(0.6f)), (1, Ink.Night900.Fade(0.5f))));

    /// <summary>Halves of a gold cord that follows the arch of a ribbon.</summary>
    public static readonly Sprite CordLeft = new Shape().Draw((canvas, size) => DrawCord(canvas, size, 0), 3);
    public static readonly Sprite CordRight = new Shape().Draw((canvas, size) => DrawCord(canvas, size, size.Width), 3);

    public static readonly TextStyle Name = new(48, Weight.ExtraBold, Colour.White, Outline: _shade);
    public static readonly TextStyle FinalScore = new(50, Weight.ExtraBold, Colour.Of("#FFDF70"), Outline: _shade);

    private static void DrawCord(SKCanvas canvas, SKSize size, float outerEnd)
    {
        using var cord = Pen.Path(p =>
        {
            p.MoveTo(outerEnd, size.Height);
            p.QuadTo(size.Width / 2, 0, size.Width - outerEnd, 0);
        });
        canvas.Line(cord, 4, _cord.Fade(0.85f));
    }
}

using SkiaSharp;

namespace Kit;

/// <summary>What only the results of matches wear.</summary>
public static class ResultPlates
{
    public const float OutcomeSize = 96;
    public const float ScoreSize = 84;

    private static readonly Colour _shade = Colour.Of("#2A1240");
    private static readonly Colour _light = Colour.Of("#FFB84A");
    private static readonly Colour _cord = Colour.Of("#FFE08A");
    private static readonly Colour _glass = Colour.Of("#C9A6FF");

    /// <summary>Evening colours over the harbour.</summary>
    public static readonly Sprite Ground = new Shape().Fill(Brush.Down(
        (0, Colour.Of("#5A1F7A").Fade(0.72f)), (0.45f, Colour.Of("#A8326E").Fade(0.55f)), (1, Colour.Of("#2A1048").Fade(0.95f))));

    public static readonly Sprite GroundGlow = new Shape(9999).Fill(Brush.Glow(_light.Fade(0.8f), _light.Fade(0)));

    /// <summary>Comes over the colours when there is nothing to celebrate.</summary>
    public static readonly Sprite Gloom = new Shape().Fill(Brush.Down(
        (0, Colour.Of("#1C1145").Fade(0.75f)), (0.5f, Colour.Of("#2A1F66").Fade(0.6f)), (1, Ink.Night900.Fade(0.5f))));

    /// <summary>Halves of a gold cord that follows the arch of a ribbon.</summary>
    public static readonly Sprite CordLeft = new Shape().Draw((canvas, size) => DrawCord(canvas, size, 0), 3);
    public static readonly Sprite CordRight = new Shape().Draw((canvas, size) => DrawCord(canvas, size, size.Width), 3);

    public static readonly Sprite LeagueStrip = new Shape(44)
        .Shadow(Ink.Night900.Fade(0.5f), 20, 9)
        .Fill(Brush.Down(Ink.Plum500.Fade(0.94f), Ink.Night700.Fade(0.96f)))
        .Line(Ink.Night800, 6, -3)
        .Line(Brush.Down((0, _glass.Fade(0.55f)), (0.35f, _glass.Fade(0.12f)), (1, _glass.Fade(0.06f))), 3, 3);

    /// <summary>Where a league star is missing.</summary>
    public static readonly Sprite StarSocket = new Shape().Draw(DrawSocket, 3);

    public static readonly TextStyle Name = new(48, Weight.ExtraBold, Colour.White, Outline: _shade);
    public static readonly TextStyle FinalScore = new(50, Weight.ExtraBold, Colour.Of("#FFDF70"), Outline: _shade);

    private static void DrawCord(SKCanvas canvas, SKSize size, float outerEnd)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(outerEnd, size.Height);
        path.QuadTo(size.Width / 2, 0, size.Width - outerEnd, 0);
        using var cord = path.Detach();
        using var paint = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 4, Color = _cord.Fade(0.85f) };
        canvas.DrawPath(cord, paint);
    }

    private static void DrawSocket(SKCanvas canvas, SKSize size)
    {
        const int corners = 5;
        var (x, y, reach) = (size.Width / 2, size.Height * 0.53f, size.Width * 0.47f);
        using var path = new SKPathBuilder();
        for (var i = 0; i < 2 * corners; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / corners);
            var r = i % 2 == 0 ? reach : reach * 0.52f;
            if (i == 0)
                path.MoveTo(x + r * sin, y - r * cos);
            else
                path.LineTo(x + r * sin, y - r * cos);
        }
        path.Close();
        using var star = path.Detach();
        using var paint = new SKPaint { IsAntialias = true, Color = Ink.Night800, StrokeJoin = SKStrokeJoin.Round };
        canvas.DrawPath(star, paint);
        (paint.IsStroke, paint.StrokeWidth, paint.Color) = (true, 5, Ink.Plum400.Fade(0.9f));
        canvas.DrawPath(star, paint);
    }
}

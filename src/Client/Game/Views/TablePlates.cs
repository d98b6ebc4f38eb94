using SkiaSharp;

namespace GameUI;

/// <summary>The games table: wood, brass and felt, and what is set into them. Drawn to any size.</summary>
public static class TablePlates
{
    private const float PlankHeight = 78;
    private const float PlankLength = 860;

    private static readonly Colour _deep = Ink.Night900.Fade(0.5f);
    private static readonly Colour _shade = Colour.Of("#04201E");
    private static readonly Colour _glass = Colour.Of("#BFF5E0");
    private static readonly Colour _bark = Colour.Of("#4A1F1C");

    /// <summary>The planks on which the table stands; they fill the window.</summary>
    public static readonly Sprite Planks = new Shape().Draw(DrawPlanks);

    /// <summary>The brass edge around the felt.</summary>
    public static readonly Sprite Edge = new Shape(70)
        .Shadow(Ink.Night900.Fade(0.6f), 26, 22, 0)
        .Fill(_bark)
        .Fill(Brush.Down(Colour.Of("#FFDF83"), Colour.Of("#C97A22"), Colour.Of("#FFCB5A"), Colour.Of("#A85A14")), 7)
        .Fill(Colour.Of("#2A0F14"), 17);

    public static readonly Sprite Felt = FeltOf(Ink.FeltMiddle, Ink.Felt, Ink.FeltEdge, _glass);
    public static readonly Sprite TournamentFelt = FeltOf(Colour.Of("#9A63D9"), Colour.Of("#6B3AAE"), Colour.Of("#3A1B6E"), Colour.Of("#E3C8FF"));

    /// <summary>The lamp's light on the felt.</summary>
    public static readonly Sprite Light = new Shape(9999).Fill(Brush.Glow(Colour.Of("#FFF3C4").Fade(0.2f), Colour.Of("#FFF3C4").Fade(0.08f), Colour.Of("#FFF3C4").Fade(0)));

    /// <summary>The sheet of felt that carries the rows.</summary>
    public static readonly Sprite Desk = new Shape(32)
        .Fill(Colour.Of("#08332F").Fade(0.5f))
        .Line(Brush.Down(Colour.Of("#041F1D").Fade(0.8f), _glass.Fade(0.3f)), 4, -2);

    public static readonly Sprite TournamentDesk = new Shape(32)
        .Fill(Colour.Of("#23104A").Fade(0.5f))
        .Line(Brush.Down(Colour.Of("#140830").Fade(0.8f), Colour.Of("#E3C8FF").Fade(0.35f)), 4, -2);

    /// <summary>A hollow for one die.</summary>
    public static readonly Sprite Place = new Shape(20)
        .Fill(Colour.Of("#062A27").Fade(0.55f))
        .Line(Brush.Down(Colour.Of("#021513").Fade(0.8f), Colour.Of("#8FE0C8").Fade(0.35f)), 3);

    /// <summary>Frames dice that score together.</summary>
    public static readonly Sprite Combination = new Shape(22)
        .Line(Colour.Of("#FFD35A").Fade(0.3f), 11, -3)
        .Line(Colour.Of("#FFD35A"), 5);

    public static readonly Sprite ScorePill = Pill(Brush.Down(Colour.Of("#FFF3AC"), Colour.Of("#FFB22E")));
    public static readonly Sprite NoScorePill = Pill(Brush.Down(Ramp.Grey.Edge, Ramp.Grey.Bottom));

    /// <summary>Text on the score pill.</summary>
    public static readonly TextStyle ScoreText = new(28, Weight.ExtraBold, Colour.Of("#6B2F12"));

    /// <summary>What a lantern throws on the planks.</summary>
    public static readonly Sprite LanternLight = new Shape(9999)
        .Fill(Brush.Glow(Colour.Of("#FFE6A0").Fade(0.75f), Colour.Of("#FFC25A").Fade(0.42f), Colour.Of("#FFA040").Fade(0.16f), Colour.Of("#FF9030").Fade(0)));

    /// <summary>A die's shadow on the felt.</summary>
    public static readonly Sprite DieShadow = Plates.OvalShadow(_shade.Fade(0.55f), 5);
    public static readonly Sprite DieOnDeskShadow = new Shape(20).Shadow(Colour.Of("#021513").Fade(0.6f), 0, 5, 0);
    public static readonly Sprite CupShadow = Plates.OvalShadow(_shade.Fade(0.5f), 9);

    /// <summary>Round a die that is worth picking.</summary>
    public static readonly Sprite DieGlow = new Shape(9999)
        .Fill(Brush.Glow(Colour.Of("#FFE98F").Fade(0.95f), Colour.Of("#FFD35A").Fade(0.92f), Colour.Of("#FFC83D").Fade(0.42f), Colour.Of("#FFC83D").Fade(0)));

    /// <summary>A key of the keyboard, beside what it stands for.</summary>
    public static readonly Sprite Key = new Shape(12)
        .Shadow(_shade.Fade(0.6f), 6, 5, 0)
        .Fill(Ink.Tan, down: 3)
        .Line(Ink.Line, 4, -2, 0, 3)
        .Fill(Brush.Down(Ink.Cream50, Ink.Cream200), taller: -3);

    /// <summary>A word to the player, on the felt.</summary>
    public static readonly Sprite Message = new Shape(99).Fill(_shade.Fade(0.6f));
    public static readonly TextStyle MessageText = new(29, Weight.Bold, Colour.Of("#E8FFF6"));

    /// <summary>The small heading of the desk.</summary>
    public static readonly TextStyle DeskText = new(28, Weight.ExtraBold, _glass);

    /// <summary>Covers the lower half of the table while a lost roll waits for an answer.</summary>
    public static readonly Sprite LostRoll = new Shape(46).Fill(Brush.Down((0, Colour.Of("#0A1230").Fade(0.55f)), (0.3f, Colour.Of("#190A2E").Fade(0.86f)), (1, Colour.Of("#190A2E").Fade(0.92f))));

    /// <summary>The tab that pulls out the settings at the table's edge.</summary>
    public static readonly Sprite Tab = new Shape(24)
        .Shadow(_deep, 14, 8)
        .Fill(Brush.Down(Colour.Of("#FFF3AC"), Colour.Of("#FFCB3D"), Colour.Of("#E08A1B")))
        .Line(Ink.Line, 6, -3)
        .Line(Brush.Down(Colour.White.Fade(0.8f), Colour.White.Fade(0)), 4, 3);

    /// <summary>What stands on the planks away from a lantern, by multiplication.</summary>
    public static readonly Colour Dusk = Colour.Of("#D9B3AE");

    /// <summary>The felt when the opponent plays, by multiplication.</summary>
    public static readonly Colour Resting = Colour.Of("#9FB5C9");

    private static Sprite Pill(Brush face) => new Shape(99).Fill(face).Line(Ink.Line, 4, -2);

    private static Shape FeltOf(Colour middle, Colour cloth, Colour edge, Colour line) => new Shape(52).Draw((canvas, size) =>
    {
        var (w, h) = (size.Width, size.Height);
        using var round = new SKRoundRect(new SKRect(0, 0, w, h), 52);
        using var light = SKShader.CreateRadialGradient(new SKPoint(0.5f, 0.42f), 0.72f, [middle, cloth, edge], [0, 0.5f, 1], SKShaderTileMode.Clamp, SKMatrix.CreateScale(w, h));
        using var paint = new SKPaint { IsAntialias = true, Shader = light };
        canvas.DrawRoundRect(round, paint);
        // The brass edge stands above the cloth and keeps some light from it.
        canvas.Save();
        canvas.ClipRoundRect(round, antialias: true);
        using var shadow = new SKPaint { IsAntialias = true, Color = Colour.Black.Fade(0.3f), IsStroke = true, StrokeWidth = 26, MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 9) };
        canvas.DrawRoundRect(new SKRoundRect(new SKRect(-8, 0, w + 8, h + 12), 52), shadow);
        canvas.Restore();
        using var seam = new SKPaint { IsAntialias = true, Color = line.Fade(0.28f), IsStroke = true, StrokeWidth = 3.5f };
        canvas.DrawRoundRect(new SKRoundRect(new SKRect(24, 24, w - 24, h - 24), 38), seam);
    });

    private static void DrawPlanks(SKCanvas canvas, SKSize size)
    {
        using var wood = SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(0, size.Height),
            [Colour.Of("#B5683F"), Colour.Of("#7A3B28"), _bark], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = wood };
        canvas.DrawRect(0, 0, size.Width, size.Height, paint);
        for (var i = 0; i * PlankHeight < size.Height; i++)
        {
            // Each plank has its own tone and bends a little in its own way, the same each time.
            var (y, bend) = (i * PlankHeight, MathF.Sin(i * 2.4f) * 14);
            paint.Shader = null;
            paint.Color = _bark.Fade(0.14f * MathF.Abs(MathF.Sin(i * 7.7f)));
            canvas.DrawRect(0, y, size.Width, PlankHeight, paint);
            Draw(y, bend, 5, _bark.Fade(0.34f));
            Draw(y + PlankHeight * (0.3f + 0.2f * MathF.Abs(MathF.Sin(i * 5.1f))), -bend, 3, _bark.Fade(0.13f));
            // Where two planks meet they are nailed down. Under the table nobody sees it.
            for (var x = size.Width / 2 + 620 + i * i * 229 % PlankLength; x < size.Width; x += PlankLength)
            {
                Nail(x, y);
                Nail(size.Width - x + 90, y);
            }
        }
        Glow([Colour.Of("#FFD08A").Fade(0.44f), Colour.Of("#FFB060").Fade(0.2f), Colour.Of("#FFB060").Fade(0)], size.Height * 1.1f, size.Height * 0.75f);
        Glow([Ink.Night900.Fade(0), Ink.Night900.Fade(0.12f), Ink.Night900.Fade(0.62f)], Math.Max(size.Width * 0.62f, 1000), size.Height * 0.9f);

        // The lamp above the table, and the night around it.
        void Glow(SKColor[] colours, float wide, float high)
        {
            using var light = SKShader.CreateRadialGradient(
                default, 1, colours, [0, 0.55f, 1], SKShaderTileMode.Clamp, SKMatrix.CreateScaleTranslation(wide, high, size.Width / 2, size.Height * 0.45f));
            paint.Color = SKColors.Black;
            paint.Shader = light;
            canvas.DrawRect(0, 0, size.Width, size.Height, paint);
            paint.Shader = null;
        }

        void Nail(float x, float y)
        {
            paint.Color = _bark.Fade(0.5f);
            canvas.DrawRect(x - 2.5f, y, 5, PlankHeight, paint);
            foreach (var (side, height) in new[] { (-18, 0.28f), (18, 0.28f), (-18, 0.74f), (18, 0.74f) })
                canvas.DrawCircle(x + side, y + height * PlankHeight, 5, paint);
        }

        void Draw(float y, float bend, float width, Colour colour)
        {
            using var grain = Pen.Path(p =>
            {
                p.MoveTo(0, y);
                p.CubicTo(size.Width * 0.3f, y + bend, size.Width * 0.66f, y - bend, size.Width, y + bend * 0.4f);
            });
            canvas.Line(grain, width, colour);
        }
    }
}

using SkiaSharp;

namespace Components.BattlePass;

/// <summary>What only the season pass wears: evening plum for everybody, brass for those with a pass.</summary>
public static class SeasonPlates
{
    private const float PanelRadius = 38;
    private const float LineRadius = 34;

    private static readonly Colour _evening = Colour.Of("#5B2E86");

    /// <summary>Behind the whole page; where the window is wider, the harbour lies at both sides, beyond a golden edge.</summary>
    public static readonly Sprite Ground = new Shape()
        .Shadow(Ink.Night900.Fade(0.8f), 0, 22, 0)
        .Fill(Brush.Down(_evening, Colour.Of("#2A1650")))
        .Line(Brush.Down(Ramp.Gold.Top, Ramp.Gold.Bottom), 6, -6);

    /// <summary>Lets the season's picture end in the ground.</summary>
    public static readonly Sprite Horizon = new Shape().Fill(Brush.Down((0, _evening.Fade(0)), (1, Colour.Of("#512A79"))));

    /// <summary>A reward's name within a sentence.</summary>
    public static string Named(string reward) => $"<color=#C9730F>{reward}</color>";

    public static readonly TextStyle Name = new(64, Weight.ExtraBold, Colour.White, Outline: Colour.Of("#5A1535"));
    public static readonly TextStyle GoldenTrack = Letters.CaptionOnDark.Sized(38).In(Colour.Of("#FFE08A"));

    /// <summary>Lets the season's name be read on its picture.</summary>
    public static readonly Sprite NameShade = new Shape(9999).Fill(Brush.Glow(Colour.Of("#2A1250").Fade(0.85f), Colour.Of("#2A1250").Fade(0.6f), Colour.Of("#2A1250").Fade(0)));

    /// <summary>The lobby's panel: its ground, the tint over the season's picture, and the frame around both.</summary>
    public static readonly Sprite Panel = new Shape(PanelRadius)
        .Shadow(Ink.Night900.Fade(0.5f), 20, 9)
        .Fill(Brush.Down(Ink.Plum500.Fade(0.94f), Ink.Night700.Fade(0.96f)));

    public static readonly Sprite PanelTint = new Shape(PanelRadius)
        .Fill(Brush.Right(Colour.Of("#A8325A").Fade(0.85f), Colour.Of("#5A2BA8").Fade(0.78f), Colour.Of("#2F4FA8").Fade(0.5f)));

    public static readonly Sprite PanelFrame = new Shape(PanelRadius)
        .Line(Ink.Night800, 6, -3)
        .Line(Brush.Down(Colour.Of("#C9A6FF").Fade(0.55f), Colour.Of("#C9A6FF").Fade(0.12f), Colour.Of("#C9A6FF").Fade(0.06f)), 3, 3);

    /// <summary>A row of the track: its free half and its golden half, reached or not yet.</summary>
    public static readonly Sprite Reached = Line("#6A429C", "#4A2B70", "#F0A53A", "#B8651A");
    public static readonly Sprite Locked = Line("#43286A", "#2F1A50", "#9A5A2A", "#6A3A1E");
    public static readonly Sprite Flash = new Shape(LineRadius - 4).Fill(Colour.White);

    /// <summary>The way through the levels, and how far the player has come.</summary>
    public static readonly Sprite Way = new Shape().Fill(Ink.Night800).Line(Ink.Line, 5, -2.5f);
    public static readonly Sprite Gone = new Shape().Fill(Brush.Right(Ramp.Gold.Edge, Ramp.Gold.Top, Ramp.Gold.Bottom));

    public static readonly Sprite ReachedMark = Mark(Ramp.Gold.Edge, Ramp.Gold.Top, Ramp.Gold.Bottom);
    public static readonly Sprite LockedMark = Mark(Ramp.Dark.Edge, Ramp.Dark.Top, Ramp.Dark.Bottom);

    /// <summary>Carries the player's level.</summary>
    public static readonly Sprite Level = new Shape().Draw((canvas, size) =>
    {
        using var star = Pen.Star(new SKPoint(size.Width / 2, size.Height / 2), size.Width * 0.48f, 10, 0.86f);
        canvas.Fill(star, 0, size.Height, Ramp.Gold.Edge, Ramp.Gold.Top, Ramp.Gold.Bottom);
        canvas.Line(star, 6, Ink.Line);
    }, 4);

    /// <summary>Bars the way to the first level that isn't reached.</summary>
    public static readonly Sprite Barrier = new Shape(11).Fill(Brush.Down(Colour.Of("#8463AE"), Colour.Of("#37176F"))).Line(Ink.Line, 5, -2.5f);
    public static readonly Sprite Padlock = new Shape(99).Fill(Colour.Of("#2A1540")).Line(Ink.LilacEdge, 5, -2.5f);

    /// <summary>A reward of the free track, one of the golden track, and what lies over one that is collected.</summary>
    public static readonly Sprite FreeReward = Plates.TileOf(Colour.White, Colour.Of("#FDEFD6"), Ink.Tan, 28);
    public static readonly Sprite GoldenReward = Plates.TileOf(Colour.Of("#FFF8D9"), Colour.Of("#FFD98A"), Colour.Of("#D9821A"), 28);
    public static readonly Sprite Collected = new Shape(28).Fill(Ink.Plum600.Fade(0.46f), taller: 5);

    /// <summary>The strip that shows what lies ahead.</summary>
    public static readonly Sprite Ahead = new Shape(40)
        .Shadow(Ink.Night900.Fade(0.5f), 20, 9)
        .Fill(Brush.Right(Ramp.Coral.Top, Colour.Of("#7A3FD6")))
        .Line(Ink.Night800, 6, -3)
        .Line(Brush.Down(Colour.White.Fade(0.5f), Colour.White.Fade(0.08f)), 3, 3);

    /// <summary>The warm room in which a reward is shown.</summary>
    public static readonly Sprite Stage = new Shape(40).Fill(Brush.Down(Colour.Of("#FFF3C4"), Colour.Of("#FFC86A"))).Line(Ink.Line, 4);
    public static readonly Sprite StageFrame = new Shape(40).Line(Ink.Line, 4);

    /// <summary>One of two passes side by side: its frame, and the room inside it.</summary>
    public static Sprite Pass(Ramp ramp) => ramp == Ramp.Gold ? _goldenPass : _elitePass;
    public static readonly Sprite PassRoom = new Shape(32).Fill(Brush.Down(Ink.Cream50, Ink.Cream200)).Line(Ink.Line, 4, -2);

    private static readonly Sprite _goldenPass = PassOf(Ramp.Gold);
    private static readonly Sprite _elitePass = PassOf(Ramp.Purple);

    private static Shape PassOf(Ramp ramp) => new Shape(44)
        .Shadow(Ink.Night900.Fade(0.5f), 20, 9)
        .Fill(Brush.Down(ramp.Edge, ramp.Top, ramp.Bottom))
        .Line(Ink.Line, 7, -3.5f);

    private static Shape Mark(params Colour[] colours) => new Shape().Draw((canvas, size) =>
    {
        using var diamond = Diamond(size);
        canvas.Fill(diamond, 0, size.Height, colours);
        canvas.Line(diamond, 6, Ink.Line);
    }, 4);

    private static SKPath Diamond(SKSize size) => Pen.Path(p =>
    {
        var (w, h) = (size.Width, size.Height);
        var round = 0.085f * w;
        p.MoveTo(w / 2 - round, round);
        p.QuadTo(w / 2, 0, w / 2 + round, round);
        p.LineTo(w - round, h / 2 - round);
        p.QuadTo(w, h / 2, w - round, h / 2 + round);
        p.LineTo(w / 2 + round, h - round);
        p.QuadTo(w / 2, h, w / 2 - round, h - round);
        p.LineTo(round, h / 2 + round);
        p.QuadTo(0, h / 2, round, h / 2 - round);
        p.Close();
    });

    private static Shape Line(string freeTop, string freeLow, string goldTop, string goldLow) => new Shape().Draw((canvas, size) =>
    {
        var (w, h) = (size.Width, size.Height);
        using var round = new SKRoundRect(SKRect.Create(3, 3, w - 6, h - 6), LineRadius - 3);
        canvas.Save();
        canvas.ClipRoundRect(round, antialias: true);
        Half(0, w / 2, freeTop, freeLow);
        Half(w / 2, w, goldTop, goldLow);
        canvas.Restore();
        using var line = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 6, Color = Ink.Line };
        canvas.DrawRoundRect(round, line);
        line.StrokeWidth = 4;
        line.StrokeCap = SKStrokeCap.Round;
        line.Color = Colour.White.Fade(0.22f);
        canvas.DrawLine(LineRadius, 9, w - LineRadius, 9, line);

        void Half(float left, float right, string top, string low)
        {
            using var paint = new SKPaint
            {
                Shader = SKShader.CreateLinearGradient(default, new SKPoint(0, h), [Colour.Of(top), Colour.Of(low)], SKShaderTileMode.Clamp),
            };
            canvas.DrawRect(left, 0, right - left, h, paint);
        }
    });
}

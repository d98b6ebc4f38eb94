using SkiaSharp;

namespace GameUI;

/// <summary>Faces of what tells at the table who plays and how the match stands.</summary>
public static class MatchPlates
{
    private static readonly Colour _shade = Colour.Of("#04201E");
    private static readonly Colour _deep = Colour.Of("#0A2A30");
    private static readonly Colour _glass = Colour.Of("#BFF5E0");
    private static readonly Colour _lilac = Colour.Of("#E3C8FF");

    /// <summary>A player's panel, in three layers: the frame, the gold that covers it during his turn, and the plate inside.</summary>
    public static readonly Sprite Player = new Shape(42)
        .Shadow(_shade.Fade(0.5f), 10, 9, 4)
        .Fill(Brush.Down(Colour.Of("#6A4296"), Ink.Plum600))
        .Line(Ink.Line, 6, -3);

    public static readonly Sprite PlayerActive = new Shape(42).Fill(Brush.Down(Ramp.Gold.Edge, Ramp.Gold.Bottom)).Line(Ink.Line, 6, -3);

    public static readonly Sprite PlayerPlate = new Shape(34).Fill(Brush.Down(Ramp.Dark.Top, Ink.Night700)).Line(Ink.Line, 4, -2);

    /// <summary>The light round the panel of the player whose turn it is.</summary>
    public static readonly Sprite PlayerLight = new Shape(50)
        .Shadow(Colour.Of("#FFD35A").Fade(0.9f), 0, 11, -8)
        .Shadow(Colour.Of("#FFE98F").Fade(0.6f), 0, 5, -2);

    /// <summary>Covers the picture of a player whose connection is gone.</summary>
    public static readonly Sprite Absent = new Shape(9999).Fill(Ink.Night900.Fade(0.62f));
    public static readonly TextStyle AbsentText = new(28, Weight.ExtraBold, Ink.LostOnDark);

    /// <summary>Seconds left.</summary>
    public static readonly Sprite Clock = new Shape(99)
        .Fill(Brush.Down(Ramp.Coral.Edge, Ramp.Coral.Top, Ramp.Coral.Bottom))
        .Line(Colour.White, 4, -2)
        .Line(Ink.Line, 3.5f, -5);

    public static readonly TextStyle ClockText = new(50, Weight.ExtraBold, Colour.White, Outline: Ramp.Coral.Lip);

    /// <summary>The same at the buttons, smaller and quiet.</summary>
    public static readonly Sprite SmallClock = new Shape(99).Fill(_deep).Line(Ink.Line, 4, -2).Line(Brush.Down(_glass.Fade(0.5f), _glass.Fade(0.1f)), 3, 2);

    public static readonly Sprite SmallClockLight = new Shape(99)
        .Shadow(Colour.Of("#FFE98F").Fade(0.9f), 0, 7, -6)
        .Line(Ramp.Gold.Top, 6, -3);

    /// <summary>Hangs between the players and says what they play for.</summary>
    public static readonly Sprite Pennant = new Shape().Draw(DrawPennant, 4);

    public static readonly TextStyle PennantCaption = new(24, Weight.ExtraBold, Colour.Of("#FFE9C9"));
    public static readonly TextStyle PennantNumber = new(38, Weight.ExtraBold, Colour.White, Outline: Colour.Of("#5A1030"));

    /// <summary>The column of a player's rounds, or of what takes its place.</summary>
    public static readonly Sprite Column = Sheet(28, 5, Colour.Of("#123F42").Fade(0.88f), _deep.Fade(0.9f), _glass);
    public static readonly Sprite TournamentColumn = Sheet(28, 5, Colour.Of("#3A2168").Fade(0.88f), Colour.Of("#1D0F3A").Fade(0.9f), _lilac);

    /// <summary>How many dice of a kind a combination takes.</summary>
    public static readonly TextStyle Times = new(23, Weight.Bold, _glass);

    /// <summary>For the facts of a match that is played alone.</summary>
    public static readonly Sprite Facts = Sheet(42, 6, Colour.Of("#123F42").Fade(0.9f), _deep.Fade(0.92f), _glass);
    public static readonly Sprite TournamentFacts = Sheet(42, 6, Colour.Of("#3A2168").Fade(0.9f), Colour.Of("#1D0F3A").Fade(0.92f), _lilac);

    public static readonly TextStyle FactCaption = new(26, Weight.Bold, Ink.Lilac);
    public static readonly TextStyle FactNumber = new(42, Weight.ExtraBold, Ink.Cream100, Shadow: Ink.Night900);
    public static readonly Sprite FactsDivider = new Shape(2).Fill(Ink.Lilac.Fade(0.25f));

    public static readonly Sprite OwnTotal = Total(Ramp.Gold);
    public static readonly Sprite OtherTotal = Total(Ramp.Dark);

    public static TextStyle TotalCaption(bool isOwn) => new(23, Weight.ExtraBold, isOwn ? TablePlates.ScoreText.Colour : Ink.Lilac);

    /// <summary>Runs over a total that has grown.</summary>
    public static readonly Sprite TotalShine = new Shape().Fill(Brush.Right(Colour.White.Fade(0), Colour.White, Colour.White.Fade(0)));
    public static readonly Sprite TotalFlash = new Shape(22)
        .Shadow(Colour.Of("#FFE98F"), 0, 10, -10)
        .Fill(Colour.Of("#FFFBE8").Fade(0.75f), 2);

    public static readonly Sprite Round = new Shape(18).Fill(Colour.White.Fade(0.08f));
    public static readonly Sprite RoundActive = new Shape(18).Fill(Brush.Down(Colour.Of("#FFF6D9"), Colour.Of("#FFD98A"))).Line(Ink.Line, 3.5f, -1.75f);
    public static readonly Sprite RoundNumber = new Shape(99).Fill(_deep);
    public static readonly Sprite RoundNumberActive = new Shape(99).Fill(Colour.Of("#C9573C"));
    public static readonly TextStyle RoundNumberText = new(23, Weight.Bold, Colour.White);
    public static readonly TextStyle RoundText = new(31, Weight.ExtraBold, Colour.Of("#E8FFF6"));

    /// <summary>Why a round brought nothing.</summary>
    public static readonly TextStyle RoundReason = new(22, Weight.Bold, RoundText.Colour);

    /// <summary>The round window of the chest that the player plays for, and the ring that fills up round it.</summary>
    public static readonly Sprite ChestWindow = new Shape(9999)
        .Shadow(_shade.Fade(0.5f), 8, 6, 2)
        .Fill(_deep)
        .Line(Ink.Line, 6, -3)
        .Line(Colour.Of("#1F6A60"), 15, 4.5f);

    public static readonly Sprite ChestRing = new Shape(9999).Line(Brush.Down(Ramp.Gold.Edge, Ramp.Gold.Top, Ramp.Gold.Bottom), 13, 5.5f);

    public static readonly Sprite ChestPill = new Shape(99).Fill(_deep).Line(Ink.Line, 4, -2);
    public static readonly TextStyle ChestPillText = new(27, Weight.Bold, Ink.Cream100);

    /// <summary>Rows of the leaderboard, by place; everyone's and one's own.</summary>
    public static Sprite Standing(Ramp ramp) => new Shape(18).Fill(Brush.Down(ramp.Top, ramp.Bottom)).Line(Ink.Line, 3.5f, -1.75f).Line(ramp.Edge.Fade(0.7f), 3, 2);

    public static TextStyle StandingText(Ramp ramp) => ramp == Ramp.Dark ? ramp.Text(27) : new TextStyle(27, Weight.ExtraBold, ramp.Lip);

    public static readonly TextStyle StandingsTitle = new(28, Weight.ExtraBold, Ink.Cream100);
    public static readonly Sprite OwnStanding = new Shape(20).Line(Ramp.Green.Top, 6, -3).Line(Ink.Line, 3, -6);

    private static Sprite Sheet(float radius, float edge, Colour top, Colour low, Colour light) => new Shape(radius)
        .Shadow(_shade.Fade(0.45f), 8, 6, 3)
        .Fill(Brush.Down(top, low))
        .Line(Ink.Line, edge, -edge / 2)
        .Line(Brush.Down((0, light.Fade(0.5f)), (0.3f, light.Fade(0.1f)), (1, light.Fade(0.1f))), 3, edge / 2);

    private static Sprite Total(Ramp ramp) => new Shape(22).Fill(Brush.Down(ramp.Edge, ramp.Top, ramp.Bottom)).Line(Ink.Line, 4, -2);

    private static void DrawPennant(SKCanvas canvas, SKSize size)
    {
        canvas.Scale(size.Width / 120, size.Height / 184);
        Draw("M10.8 13.9 Q12 0 26 0 L94 0 Q108 0 109.2 13.9 L118.8 124.1 Q120 138 108.9 146.5 L75.9 171.8 Q60 184 44.1 171.8 L11.1 146.5 Q0 138 1.2 124.1 Z",
            Colour.Of("#FFE98F"), Ramp.Gold.Bottom, 6);
        Draw("M19.3 19 Q20 10 29 10 L91 10 Q100 10 100.7 19 L108.3 122 Q109 132 101.1 138.1 L71.1 161.4 Q60 170 48.9 161.4 L18.9 138.1 Q11 132 11.7 122 Z",
            Ramp.Coral.Top, Colour.Of("#A92341"), 3.5f);

        void Draw(string outline, Colour top, Colour bottom, float width)
        {
            using var path = SKPath.ParseSvgPathData(outline);
            canvas.Fill(path, 0, 184, top, bottom);
            canvas.Line(path, width, Ink.Line);
        }
    }
}

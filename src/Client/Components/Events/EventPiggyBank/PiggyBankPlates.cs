namespace Kit;

public static class PiggyBankPlates
{
    /// <summary>The sky behind the pig.</summary>
    public static readonly Sprite Sky = new Shape(44).Fill(Brush.Down(Colour.Of("#FFEDF1"), Colour.Of("#F9B9CB"))).Line(Colour.Of("#C45C84"), 5, -2);

    /// <summary>The same when the bank is broken: the gold lights it.</summary>
    public static readonly Sprite Gold = new Shape(44).Fill(Brush.Down(Colour.Of("#7A2F6E"), Colour.Of("#C9682E"), Colour.Of("#F2A93A"))).Line(Colour.Of("#7A1545"), 5, -2);

    /// <summary>From here on the bank can be bought.</summary>
    public static readonly Sprite Notch = new Shape(5).Fill(Colour.White).Line(Ink.Line, 4, -2);

    /// <summary>Under the count that rides on the bar.</summary>
    public static readonly Sprite Counter = new Shape(99).Shadow(Ink.Night900.Fade(0.4f), 6, 6, 0)
        .Fill(Brush.Down(Ramp.Purple.Top, Ramp.Purple.Bottom)).Line(Ink.Line, 7, -3).Line(Ramp.Purple.Edge, 4, 5);
}

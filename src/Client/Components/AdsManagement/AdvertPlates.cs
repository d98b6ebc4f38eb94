namespace Components.AdsManagement;

/// <summary>The sheet in place of an advert.</summary>
public static class AdvertPlates
{
    /// <summary>An evening sky over the sheet's upper half.</summary>
    public static readonly Sprite Stage = new Shape(30)
        .Fill(Brush.Down(Colour.Of("#C94F9A"), Colour.Of("#7A3FD6"), Colour.Of("#2B1A6E")))
        .Line(Ink.Line, 6, -3)
        .Line(Colour.White.Fade(0.35f), 4, 4);

    public static readonly Sprite Clock = new Shape(9999)
        .Shadow(Ink.Night900.Fade(0.5f), 12, 9)
        .Fill(Brush.Down(Ramp.Gold.Edge, Ramp.Gold.Top, Ramp.Gold.Bottom))
        .Line(Ink.Line, 8, -4)
        .Fill(Brush.Down(Ink.Cream50, Ink.Cream200), 18)
        .Line(Ramp.Gold.Lip, 4, 16);

    public static readonly TextStyle Seconds = new(120, Weight.ExtraBold, Ink.Cocoa);
}

namespace Components.FreeRewardPopup;

/// <summary>What only the free rewards wear.</summary>
public static class GiftPlates
{
    public static readonly Sprite Way = new Shape().Fill(Ink.Tan);
    public static readonly Sprite WayDone = new Shape().Fill(Ramp.Green.Top);
    public static readonly Sprite Ready = Plates.TileOf(Colour.Of("#FFF6C9"), Colour.Of("#FFD56B"), Colour.Of("#D9821A"));
    public static readonly Sprite Next = new Shape(99).Fill(Brush.Down(Ramp.Gold.Top, Ramp.Gold.Bottom)).Line(Ink.Line, 5, -2.5f);
}

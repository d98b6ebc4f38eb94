namespace Components.Chest;

/// <summary>The lobby's places for chests.</summary>
public static class SlotPlates
{
    public static readonly Sprite Default = Slot(Ink.LilacEdge, Colour.Of("#6A4296"), Ink.Plum600);
    public static readonly Sprite OpenReady = Slot(Colour.White, Colour.Of("#FFE98F"), Colour.Of("#F7A928"), Colour.Of("#D9741A"));
    public static readonly Sprite Gift = Slot(Colour.White, Colour.Of("#8FF0D2"), Colour.Of("#23A58A"), Colour.Of("#0F6A5E"));

    /// <summary>Where a chest could lie.</summary>
    public static readonly Sprite Room = new Shape(22).Line(Colour.Of("#A584CC").Fade(0.55f), 4);

    /// <summary>Behind the crown and the plus on the gift.</summary>
    public static readonly Sprite ForMembers = new Shape(99).Fill(Colour.Of("#0B4A44").Fade(0.55f));

    public static readonly TextStyle Free = new(38, Weight.ExtraBold, Colour.White, Outline: Colour.Of("#0B4A44"));
    public static readonly TextStyle Caption = new(26, Weight.Bold, Colour.Of("#CDB3EE"));

    /// <summary>The face of a stopwatch, without its hand.</summary>
    public static readonly Sprite ClockFace = new Shape(99).Fill(Ink.Cream50);
    public static readonly Sprite ClockHand = new Shape(99).Fill(Ramp.Coral.Bottom);

    private static Shape Slot(Colour light, params Colour[] ramp) => new Shape(30)
        .Shadow(Ink.Night900.Fade(0.5f), 16, 9)
        .Fill(Brush.Down(ramp))
        .Line(Ink.Line, 6, -3)
        .Line(Brush.Down((0, light.Fade(0.8f)), (0.4f, Colour.White.Fade(0.08f)), (1, Colour.White.Fade(0))), 4, 3);
}

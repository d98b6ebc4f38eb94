namespace Components.Friends;

/// <summary>What only friends and challenges wear.</summary>
internal static class FriendsPlates
{
    public static readonly Sprite Online = Dot(Ink.WonOnCream);
    public static readonly Sprite Busy = Dot(Ramp.Orange.Bottom);
    public static readonly Sprite Offline = Dot(Ink.Tan);

    /// <summary>The sky behind somebody who challenges.</summary>
    public static readonly Sprite Sky = new Shape(38)
        .Fill(Brush.Down(Colour.Of("#9FDCFF"), Ramp.Blue.Top, Colour.Of("#8FB4E8")))
        .Line(Ink.WoodDark, 3, -1.5f);

    private static Shape Dot(Colour colour) => new Shape(99).Fill(colour);
}

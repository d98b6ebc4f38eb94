namespace Components.ChestOpening;

/// <summary>What only the opening of a chest wears.</summary>
public static class ChestPlates
{
    /// <summary>The harbour at dusk, out of focus, in the light of the chest.</summary>
    public static readonly Sprite Evening = new Shape()
        .Fill(Brush.Down(Ink.Night700, Colour.Of("#7A4272"), Colour.Of("#A0606C"), Colour.Of("#8A5558"), Colour.Of("#5A3550")));

    /// <summary>An empty place for a card.</summary>
    public static readonly Sprite Slot = new Shape(34).Fill(Ink.Night900.Fade(0.4f)).Line(Ink.LilacEdge.Fade(0.5f), 4, 3);

    /// <summary>How many cards are still to come.</summary>
    public static readonly Sprite Counter = new Shape(36).Fill(Ink.Night800.Fade(0.8f));

    public static readonly Sprite Dust = new Shape(9999).Fill(Brush.Glow(Colour.White.Fade(0.8f), Colour.White.Fade(0.35f), Colour.White.Fade(0)));
}

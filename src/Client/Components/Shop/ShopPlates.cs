namespace Components.Shop;

/// <summary>What only the shop wears.</summary>
public static class ShopPlates
{
    /// <summary>The warm light in which a tile shows its goods.</summary>
    public static readonly Sprite Window = new Shape(24).Fill(Brush.Down(Colour.Of("#FFF3C4"), Colour.Of("#FFD98A")));

    private static readonly Sprite _popular = Of(Ramp.Coral);
    private static readonly Sprite _bestDeal = Of(Ramp.Purple);

    /// <summary>A tag on a tile's corner.</summary>
    public static Sprite Promo(Ramp ramp) => ramp == Ramp.Purple ? _bestDeal : _popular;

    private static Sprite Of(Ramp ramp) => new Shape(18)
        .Shadow(Ink.Night900.Fade(0.4f), 6, 5, 0)
        .Fill(Brush.Down(ramp.Top, ramp.Bottom))
        .Line(Ink.Line, 5, -2.5f)
        .Line(Brush.Down(ramp.Edge, ramp.Edge.Fade(0)), 3, 2);
}

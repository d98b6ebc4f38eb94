using System.Collections.Concurrent;

namespace Kit;

/// <summary>What only the choice of a table wears.</summary>
public static class CreationPlates
{
    private static readonly ConcurrentDictionary<Ramp, Sprite> _banners = new();
    private static readonly Colour _glass = Colour.Of("#C9A6FF");
    private static readonly Colour _bark = Colour.Of("#A8703F");

    /// <summary>Lies over a card that isn't in the middle.</summary>
    public static readonly Sprite Aside = new Shape(66).Fill(Colour.Of("#2A1248").Fade(0.5f));

    /// <summary>The ground of a card's picture, and the edge over it.</summary>
    public static readonly Sprite PictureGround = new Shape(46).Fill(Ink.Line).Line(Ink.Line, 9, -4.5f);
    public static readonly Sprite PictureRim = new Shape(42).Line(Colour.White.Fade(0.45f), 5, 3);

    /// <summary>A field pressed into a card, for what a match may bring.</summary>
    public static readonly Sprite Field = new Shape(34)
        .Fill(Ink.Cream300)
        .Line(Brush.Down((0, _bark.Fade(0.75f)), (0.3f, _bark.Fade(0.2f)), (1, Colour.White.Fade(0.9f))), 4, -2);

    /// <summary>The dearest choice, before it is chosen.</summary>
    public static readonly Ramp Wine = new(Colour.Of("#C46A8E"), Colour.Of("#8E2F5A"), Colour.Of("#641A44"), Colour.Of("#330A24"));

    /// <summary>The dark panel in which a risk match is set up.</summary>
    public static readonly Sprite Panel = Glass();

    /// <summary>The same, letting nothing through: it covers what is still closed.</summary>
    public static readonly Sprite Cover = Glass(1, 1);

    public static readonly TextStyle FieldTitle = new(31, Weight.Bold, Colour.Of("#8A5730"));
    public static readonly TextStyle Locked = new(50, Weight.ExtraBold, Colour.White, Outline: Colour.Of("#2A1240"));
    public static readonly TextStyle Season = new(30, Weight.SemiBold, Colour.Of("#FFE9C9"));

    /// <summary>The strip that carries the player's league; its left end wears the league's colours.</summary>
    public static Sprite Banner(Ramp league) => _banners.GetOrAdd(league, static ramp => Glass()
        .Fill(Brush.Right(ramp.Top.Fade(0.6f), ramp.Bottom.Fade(0.35f), Ramp.Purple.Bottom.Fade(0.2f)), 8));

    /// <summary>The name of a league on its banner.</summary>
    public static TextStyle LeagueName(Ramp league) => league.Text(50);

    private static Shape Glass(float top = 0.94f, float bottom = 0.96f) => new Shape(44)
        .Shadow(Ink.Night900.Fade(0.5f), 20, 9)
        .Fill(Brush.Down(Ink.Plum500.Fade(top), Ink.Night700.Fade(bottom)))
        .Line(Ink.Night800, 6, -3)
        .Line(Brush.Down((0, _glass.Fade(0.55f)), (0.35f, _glass.Fade(0.12f)), (1, _glass.Fade(0.06f))), 3, 3);
}

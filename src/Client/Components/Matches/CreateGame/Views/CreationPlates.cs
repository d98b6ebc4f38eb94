using System.Collections.Concurrent;

namespace Components.CreateGame;

/// <summary>What only the choice of a table wears.</summary>
public static class CreationPlates
{
    private static readonly ConcurrentDictionary<Ramp, Sprite> _banners = new();

    /// <summary>Lies over a card that isn't in the middle.</summary>
    public static readonly Sprite Aside = new Shape(66).Fill(Colour.Of("#37195E").Fade(0.5f));

    /// <summary>The ground of a card's picture, and the edge over it.</summary>
    public static readonly Sprite PictureGround = new Shape(28).Fill(Ink.Line).Line(Ink.Line, 9, -4.5f);
    public static readonly Sprite PictureRim = new Shape(24).Line(Colour.White.Fade(0.45f), 5, 3);

    /// <summary>A field pressed into a card, for what a match may bring.</summary>
    public static readonly Sprite Field = Plates.SunkenOf(34, 4);

    /// <summary>The dearest choice, before it is chosen.</summary>
    public static readonly Ramp Wine = new(Colour.Of("#C46A8E"), Colour.Of("#8E2F5A"), Colour.Of("#641A44"), Colour.Of("#330A24"));

    /// <summary>The dark panel in which a risk match is set up.</summary>
    public static readonly Sprite Panel = Plates.DarkOf(44);

    /// <summary>The same, letting nothing through: it covers what is still closed.</summary>
    public static readonly Sprite Cover = Plates.DarkOf(44, 1, 1);

    public static readonly TextStyle FieldTitle = new(31, Weight.Bold, Colour.Of("#8A5730"));
    public static readonly TextStyle Locked = new(50, Weight.ExtraBold, Colour.White, Outline: Colour.Of("#2A1240"));
    public static readonly TextStyle Season = new(30, Weight.SemiBold, Colour.Of("#FFE9C9"));

    /// <summary>The strip that carries the player's league; its left end wears the league's colours.</summary>
    public static Sprite Banner(Ramp league) => _banners.GetOrAdd(league, static ramp => Plates.DarkOf(44)
        .Fill(Brush.Right(ramp.Top.Fade(0.6f), ramp.Bottom.Fade(0.35f), Ramp.Purple.Bottom.Fade(0.2f)), 8));

    /// <summary>The name of a league on its banner.</summary>
    public static TextStyle LeagueName(Ramp league) => league.Text(50);
}

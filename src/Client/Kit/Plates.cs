using System.Collections.Concurrent;
using SkiaSharp;

namespace Kit;

/// <summary>
/// The drawn faces of panels, buttons and signs. One shape for each, shared by all that wear it: the renderer draws it
/// once for each size and keeps it.
/// </summary>
public static partial class Plates
{
    private static readonly Colour _deep = Ink.Night900.Fade(0.5f);
    private static readonly Colour _glass = Colour.Of("#C9A6FF");
    private static readonly Colour _bark = Colour.Of("#A8703F");
    private static readonly ConcurrentDictionary<object, Sprite> _made = new();

    /// <summary>A cream sheet in a wooden frame: popups, lists, cards.</summary>
    public static readonly Sprite Cream = CreamPanel(56, 22);
    public static readonly Sprite CreamCard = CreamPanel(40, 9);
    public static readonly Sprite CreamRow = CreamPanel(34, 9);

    /// <summary>A raised tile on cream.</summary>
    public static readonly Sprite Tile = TileOf(Colour.White, Colour.Of("#FDEFD6"), Ink.Tan);

    /// <summary>A field pressed into cream.</summary>
    public static readonly Sprite Sunken = SunkenOf(30, 4);

    /// <summary>A thin line on cream.</summary>
    public static readonly Sprite Divider = new Shape(2).Fill(Colour.Of("#D9A66B"));

    /// <summary>Dark glass for status, leagues and seasons.</summary>
    public static readonly Sprite Dark = DarkOf(34);

    /// <summary>A dark, fully round strip that carries a counter or a message.</summary>
    public static readonly Sprite Pill = new Shape(99)
        .Fill(Colour.Of("#160726").Fade(0.88f))
        .Line(Brush.Down(Colour.Black.Fade(0.7f), Colour.Of("#8A5FC4").Fade(0.5f), Colour.Of("#D9B8FF").Fade(0.9f)), 3);

    public static readonly Sprite TimerPill = new Shape(99).Fill(Ink.Night800.Fade(0.82f));

    /// <summary>Quiet ground for small print on dark.</summary>
    public static readonly Sprite Note = new Shape(40).Fill(Ink.Night800.Fade(0.65f));

    /// <summary>The track in which one of several tabs is chosen.</summary>
    public static readonly Sprite TabTrack = new Shape(99)
        .Fill(Ink.Night800.Fade(0.85f))
        .Line(Brush.Down(Colour.Black.Fade(0.6f), Ink.LilacEdge.Fade(0.6f)), 4);

    /// <summary>The sunken way of a progress bar.</summary>
    public static readonly Sprite BarTrack = new Shape(99)
        .Fill(Colour.Of("#24103C"))
        .Fill(Brush.Down((0, Colour.Black.Fade(0.25f)), (0.45f, Colour.Black.Fade(0.2f)), (0.55f, Colour.Black.Fade(0))), 2)
        .Line(Ink.Line, 4, -2);

    /// <summary>A warm light behind rewards.</summary>
    public static readonly Sprite Glow = new Shape(9999).Fill(Brush.Glow(
        Colour.Of("#FFF3C4").Fade(0.95f), Colour.Of("#FFEBA0").Fade(0.75f), Colour.Of("#FFE488").Fade(0.4f), Colour.Of("#FFE07A").Fade(0.12f), Colour.Of("#FFDF70").Fade(0)));

    /// <summary>The fourteen rays of a big win; whoever shows them turns them slowly.</summary>
    public static readonly Sprite Rays = new Shape().Draw(DrawRays);

    /// <summary>Goes round what the player is to use, or to look at.</summary>
    public static readonly Sprite HintFrame = HintOf(46);
    public static readonly Sprite HintCircle = HintOf(9999);

    /// <summary>Flies off when something is reached.</summary>
    public static readonly Sprite Spark = new Shape().Draw(DrawSpark);

    /// <summary>The warm light in which a tile shows its reward.</summary>
    public static readonly Sprite Window = new Shape(22).Fill(Brush.Down(Colour.Of("#FFF3C4"), Colour.Of("#FFD98A")));

    /// <summary>Night sky that comes down over the upper end of a screen.</summary>
    public static readonly Sprite Nightfall = new Shape().Fill(Brush.Down(Ink.Night800.Fade(0.65f), Ink.Night800.Fade(0)));

    /// <summary>Covers the screen behind a popup: darkest at the edges, so that the eye stays in the middle.</summary>
    public static readonly Sprite Dim = new Shape().Draw((canvas, size) =>
    {
        using var paint = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(new SKPoint(size.Width / 2, size.Height * 0.46f), Math.Max(size.Width, size.Height) * 0.6f,
                [Colour.Of("#25104A").Fade(0.7f), Colour.Of("#12061F").Fade(0.86f)], SKShaderTileMode.Clamp),
        };
        canvas.DrawRect(0, 0, size.Width, size.Height, paint);
    });

    /// <summary>One of several pages, and the one that is open.</summary>
    public static readonly Sprite Dot = new Shape(99).Fill(Ink.Cream100.Fade(0.8f)).Line(Ink.Line.Fade(0.7f), 3, -3);
    public static readonly Sprite ActiveDot = new Shape(99).Fill(Brush.Down(Ramp.Gold.Edge, Ramp.Gold.Bottom)).Line(Ink.Line, 4, -2);

    /// <summary>The spinner, standing still: for images that turn by themselves.</summary>
    public static readonly Sprite Beads = new Shape().Draw(DrawBeads);

    /// <summary>Under what stands on the ground, and below round pictures.</summary>
    public static readonly Sprite GroundShadow = OvalShadow(Ink.Night900.Fade(0.45f), 9);

    /// <summary>A round picture's ring where no league has given it a frame.</summary>
    public static readonly Sprite AvatarRing = new Shape().Draw(DrawRing, 6);

    /// <summary>The gold pennant that carries a player's rank, and the sign of what the rank counts: stars that are still empty.</summary>
    public static readonly Sprite RankPlate = new Shape().Draw(DrawPennant, 4);
    public static readonly Colour RankInk = Colour.Of("#6B2F12");
    public static readonly Sprite RankStar = new Shape().Draw((canvas, size) =>
    {
        using var star = Pen.Star(new SKPoint(size.Width / 2, size.Height * 0.53f), size.Width * 0.5f, 5, 0.52f);
        canvas.Fill(star, 0, 0, Ink.Cream50);
        canvas.Line(star, size.Width * 0.13f, RankInk);
    }, 3);

    public static readonly Sprite TopBar = BarOf(atTop: true);
    public static readonly Sprite BottomBar = BarOf(atTop: false);

    public static readonly Sprite ToggleOn = ToggleTrack(Ramp.Green);
    public static readonly Sprite ToggleOff = ToggleTrack(Ramp.Grey);

    public static readonly Sprite ToggleKnob = new Shape(99)
        .Fill(Ink.Line, down: 5)
        .Fill(Brush.Down(Colour.White, Ramp.Cream.Bottom))
        .Line(Ink.Line, 5, -2.5f)
        .Fill(Brush.Down((0, Colour.White.Fade(0.9f)), (0.5f, Colour.White.Fade(0))), 12);

    /// <summary>How thick a button of this height is.</summary>
    public static float LipOf(float height) => height switch { < 62 => 5, < 74 => 7, < 94 => 8, < 136 => 12, _ => 14 };

    /// <summary>A glazed button on its lip. The rectangle is the face; lip, outline and shadow lie around it.</summary>
    public static Sprite Button(Ramp ramp, float lip, float? radius = null, bool pressed = false, bool gloss = true, bool lit = false) => Made((lip, radius, pressed, gloss, lit, ramp), () =>
    {
        var sunk = pressed ? lip - 4 : 0;
        var shape = (radius is { } round ? new Shape(round) : new Shape(46, 0.34f))
            .Shadow(_deep, 22, 9)
            .Fill(Ink.Line, down: sunk, taller: lip - sunk)
            .Line(Ink.Line, 7, -3.5f, sunk, lip - sunk)
            .Fill(ramp.Lip, down: lip)
            .Fill(Brush.Down(ramp.Top, ramp.Bottom), down: sunk)
            .Line(Brush.Down(ramp.Edge, ramp.Edge.Fade(0.25f), ramp.Edge.Fade(0)), 6, 0, sunk);
        if (lit)
            shape = shape.Fill(Brush.Down(Colour.White.Fade(0.22f), Colour.White.Fade(0.1f)), 0, sunk);
        return gloss ? shape.Draw((canvas, size) => DrawGloss(canvas, size, radius, sunk)) : shape;
    });

    /// <summary>What fills a progress bar.</summary>
    public static Sprite BarFiller(Ramp ramp) => Made((nameof(BarFiller), ramp), () => new Shape(99)
        .Fill(Brush.Down(ramp.Edge, ramp.Top, ramp.Bottom))
        .Fill(Brush.Down((0, Colour.White.Fade(0)), (0.02f, Colour.White.Fade(0.5f)), (0.34f, Colour.White.Fade(0.5f)), (0.36f, Colour.White.Fade(0))), 4));

    /// <summary>A small round sign on another thing's corner.</summary>
    public static Sprite Badge(Ramp ramp) => Made((nameof(Badge), ramp), () => new Shape(99)
        .Shadow(_deep, 4, 5, 0)
        .Fill(Brush.Down(ramp.Top, ramp.Bottom))
        .Line(Colour.White, 4.5f, -2.25f)
        .Line(Ink.Line, 3, -4)
        .Fill(Brush.Down((0, Colour.White.Fade(0.5f)), (0.45f, Colour.White.Fade(0))), 8));

    /// <summary>A title strip, arched, with folded tails.</summary>
    public static Sprite Ribbon(Ramp ramp) => Made((nameof(Ribbon), ramp), () => new Shape().Draw((canvas, size) => DrawRibbon(canvas, size, ramp), 60));

    /// <summary>A speech bubble; its beak points down at this share of its width.</summary>
    public static Sprite Bubble(float beak) => Made((nameof(Bubble), beak), () => new Shape().Draw((canvas, size) => DrawBubble(canvas, size, beak), 44));

    /// <summary>A soft shadow on the ground, seen from the side.</summary>
    public static Sprite OvalShadow(Colour colour, int blur) => new Shape().Draw((canvas, size) =>
    {
        using var paint = new SKPaint { IsAntialias = true, Color = colour, MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur) };
        canvas.DrawOval(size.Width / 2, size.Height / 2, size.Width / 2, size.Height / 2, paint);
    }, 3 * blur);

    /// <summary>Covers what is locked, with its owner's corners.</summary>
    public static Sprite Shade(float radius) => Made((nameof(Shade), radius), () => new Shape(radius).Fill(Ink.Veil));

    public static Sprite TileOf(Colour top, Colour bottom, Colour edge, float radius = 30) => Made((nameof(TileOf), top, bottom, edge, radius), () => new Shape(radius)
        .Shadow(Ink.Night900.Fade(0.3f), 18, 9)
        .Fill(edge, down: 5)
        .Fill(Brush.Down(top, bottom))
        .Line(edge, 3.5f, -1.75f));

    /// <summary>A card whose frame wears a rarity's or a currency's colours.</summary>
    public static Sprite Framed(Ramp ramp, float radius = 34) => Made((nameof(Framed), ramp, radius), () => new Shape(radius)
        .Shadow(_deep, 20, 9)
        .Fill(Brush.Down(ramp.Top, ramp.Bottom))
        .Line(Ink.Line, 7, -3.5f)
        .Line(ramp.Edge.Fade(0.8f), 4, 3)
        .Fill(Brush.Down(Ink.Cream50, Ink.Cream200), 12)
        .Line(ramp.Lip, 3, 11));

    /// <summary>A card to collect, all in a rarity's or a currency's colours; what it shows has a window of its own.</summary>
    public static Sprite Card(Ramp ramp, float radius = 34) => Made((nameof(Card), ramp, radius), () => new Shape(radius)
        .Shadow(_deep, 14, 9)
        .Fill(Brush.Down(ramp.Edge, ramp.Top, ramp.Bottom))
        .Line(Ink.Line, 7, -3.5f)
        .Line(Brush.Down((0, Colour.White.Fade(0.7f)), (0.3f, Colour.White.Fade(0))), 4, 2));

    /// <summary>Its window: warm for what the player has, lilac for what he lacks.</summary>
    public static Sprite CardWindow(bool isOwned, float radius = 24) => Made((nameof(CardWindow), isOwned, radius), () => new Shape(radius)
        .Fill(isOwned ? Brush.Down(Ink.Cream50, Colour.Of("#FFE9BE")) : Brush.Down(Colour.Of("#E4DCEC"), Colour.Of("#B9A9CC")))
        .Line(Ink.Line, 4, -2));

    /// <inheritdoc cref="Sunken"/>
    internal static Shape SunkenOf(float radius, float edge) => new Shape(radius)
        .Fill(Brush.Down(Ink.Cream300, Colour.Of("#F3D9B0")))
        .Line(Brush.Down((0, _bark.Fade(0.75f)), (0.3f, _bark.Fade(0.2f)), (1, Colour.White.Fade(0.9f))), edge, -edge / 2);

    /// <inheritdoc cref="Dark"/>
    internal static Shape DarkOf(float radius, float top = 0.94f, float bottom = 0.96f) => new Shape(radius)
        .Shadow(_deep, 20, 9)
        .Fill(Brush.Down(Ink.Plum500.Fade(top), Ink.Night700.Fade(bottom)))
        .Line(Ink.Night800, 6, -3)
        .Line(Brush.Down((0, _glass.Fade(0.55f)), (0.35f, _glass.Fade(0.12f)), (1, _glass.Fade(0.06f))), 3, 3);

    private static Sprite Made(object key, Func<Sprite> make) => _made.GetOrAdd(key, _ => make());

    private static Shape CreamPanel(float radius, float blur) => new Shape(radius)
        .Shadow(_deep, 20, blur)
        .Fill(Brush.Down(Ink.WoodLight, Ink.WoodDark))
        .Line(Ink.Line, 7, -3.5f)
        .Line(Ink.WoodLine.Fade(0.7f), 4, 2)
        .Fill(Brush.Down(Ink.Cream50, Ink.Cream200), 14)
        .Line(Ink.Cocoa, 4, 12)
        .Line(Colour.White.Fade(0.8f), 4, 16);

    private static Shape HintOf(float radius) => new Shape(radius).Line(Ramp.Gold.Top, 9).Line(Colour.Of("#FFF3AC").Fade(0.3f), 22, -22);

    private static Shape BarOf(bool atTop) => new Shape()
        .Fill(Brush.Down(Ink.Plum400.Fade(0.98f), Ink.Plum500.Fade(0.98f), Ink.Plum600.Fade(0.98f)))
        .Draw((canvas, size) =>
        {
            var y = atTop ? size.Height : 0;
            using var paint = new SKPaint { Color = Ink.Line };
            canvas.DrawRect(0, y - 5.5f, size.Width, 11, paint);
            paint.Color = Ink.Brass;
            canvas.DrawRect(0, y - 2.5f, size.Width, 5, paint);
        }, 8);

    private static Shape ToggleTrack(Ramp ramp) => new Shape(99)
        .Fill(Brush.Down(ramp.Lip, ramp.Bottom))
        .Line(Ink.Line, 6, -3)
        .Line(Brush.Down(Colour.Black.Fade(0.35f), Colour.White.Fade(0.35f)), 5, 2.5f);
}

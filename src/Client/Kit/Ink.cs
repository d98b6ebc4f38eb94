namespace Kit;

/// <summary>The colours of the harbour. Nothing outside the kit writes a colour of its own.</summary>
public static class Ink
{
    /// <summary>Outline of every object, button and panel.</summary>
    public static readonly Colour Line = Colour.Of("#3B1B2E");

    public static readonly Colour Night900 = Colour.Of("#12061F");
    public static readonly Colour Night800 = Colour.Of("#1C0B30");
    public static readonly Colour Night700 = Colour.Of("#2C1648");
    public static readonly Colour Plum600 = Colour.Of("#3B2160");
    public static readonly Colour Plum500 = Colour.Of("#4A2B70");
    public static readonly Colour Plum400 = Colour.Of("#6A429C");

    /// <summary>Secondary text on dark ground.</summary>
    public static readonly Colour Lilac = Colour.Of("#D9C3F5");
    public static readonly Colour LilacEdge = Colour.Of("#B98AF0");

    public static readonly Colour Cream50 = Colour.Of("#FFFBF0");
    public static readonly Colour Cream100 = Colour.Of("#FFF4DF");
    public static readonly Colour Cream200 = Colour.Of("#FBE7C6");
    public static readonly Colour Cream300 = Colour.Of("#EBCB9C");

    /// <summary>Text on cream.</summary>
    public static readonly Colour Cocoa = Colour.Of("#6B3726");
    public static readonly Colour CocoaSoft = Colour.Of("#7F5334");
    public static readonly Colour Tan = Colour.Of("#C08A55");
    public static readonly Colour WoodLight = Colour.Of("#C98A4E");
    public static readonly Colour WoodDark = Colour.Of("#8A4F2C");
    public static readonly Colour WoodLine = Colour.Of("#F2C07E");
    public static readonly Colour Brass = Colour.Of("#F0B04A");
    public static readonly Colour Link = Colour.Of("#2A62B4");

    public static readonly Colour FeltMiddle = Colour.Of("#2FA184");
    public static readonly Colour Felt = Colour.Of("#1B7A66");
    public static readonly Colour FeltEdge = Colour.Of("#0D4A45");

    public static readonly Colour LostOnDark = Colour.Of("#FF8A7A");
    public static readonly Colour LostOnCream = Colour.Of("#B8263C");
    public static readonly Colour WonOnCream = Colour.Of("#1F7A2C");

    /// <summary>Lies over what doesn't matter now.</summary>
    public static readonly Colour Darkness = Colour.Of("#140822");

    /// <summary>Covers the strip of the lobby beside the settings.</summary>
    public static readonly Colour Shade = Darkness.Fade(0.45f);

    /// <summary>Covers the blurred harbour behind the lobby's screens.</summary>
    public static readonly Colour Dusk = Colour.Of("#1F0D38").Fade(0.42f);

    /// <summary>Covers what is locked: its picture shows through above, and below is room for the padlock.</summary>
    public static readonly Brush Veil = Brush.Down(Colour.Of("#3D1E6B").Fade(0.5f), Colour.Of("#2E1552").Fade(0.84f));
}

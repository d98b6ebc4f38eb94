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
    public static readonly Colour CocoaSoft = Colour.Of("#9A6B48");
    public static readonly Colour Tan = Colour.Of("#C08A55");
    public static readonly Colour WoodLight = Colour.Of("#C98A4E");
    public static readonly Colour WoodDark = Colour.Of("#8A4F2C");
    public static readonly Colour WoodLine = Colour.Of("#F2C07E");
    public static readonly Colour Brass = Colour.Of("#F0B04A");
    public static readonly Colour Link = Colour.Of("#3F78C9");

    public static readonly Colour FeltMiddle = Colour.Of("#2FA184");
    public static readonly Colour Felt = Colour.Of("#1B7A66");
    public static readonly Colour FeltEdge = Colour.Of("#0D4A45");

    public static readonly Colour LostOnDark = Colour.Of("#FF8A7A");
    public static readonly Colour LostOnCream = Colour.Of("#D0384A");
    public static readonly Colour WonOnCream = Colour.Of("#2F9A3A");

    /// <summary>Covers the screen behind a popup.</summary>
    public static readonly Colour Dim = Colour.Of("#140822").Fade(0.6f);

    /// <summary>Covers the strip of the lobby beside the settings.</summary>
    public static readonly Colour Shade = Colour.Of("#140822").Fade(0.45f);

    /// <summary>Covers the blurred harbour behind the lobby's screens.</summary>
    public static readonly Colour Dusk = Colour.Of("#1F0D38").Fade(0.42f);
    public static readonly Colour Locked = Colour.Of("#2A1540").Fade(0.55f);
}

/// <summary>The four colours of anything that can be pressed. Each kind means the same on every screen.</summary>
/// <param name="Edge">The light along the upper edge.</param>
/// <param name="Lip">The thick lower side, and the outline of text on the face.</param>
public sealed record Ramp(Colour Edge, Colour Top, Colour Bottom, Colour Lip)
{
    /// <summary>The one primary action of a screen: play, buy, claim, bank, stay.</summary>
    public static readonly Ramp Green = Of("#C4F58A", "#63C93F", "#2F9A3A", "#17602E");

    /// <summary>Risk or leaving: roll again, leave, confirm a loss; carousel arrows.</summary>
    public static readonly Ramp Orange = Of("#FFD08A", "#FB9330", "#E05A1C", "#8E2B12");

    /// <summary>A side step: watch an advert, information, rematch, sign in.</summary>
    public static readonly Ramp Blue = Of("#A9E4FF", "#3FA8F2", "#1F6FCB", "#123F85");

    /// <summary>Navigation and power dice.</summary>
    public static readonly Ramp Purple = Of("#D9B8FF", "#9457EA", "#6330BE", "#37176F");

    /// <summary>Selected tab, progress, prizes; never a button that buys.</summary>
    public static readonly Ramp Gold = Of("#FFF3AC", "#FFCB3D", "#F0951B", "#8E4A0C");

    /// <summary>Close, badges, title ribbons, the turn's timer.</summary>
    public static readonly Ramp Coral = Of("#FFB3A3", "#F25A55", "#CC304C", "#7A1536");

    /// <summary>Quiet buttons on dark ground.</summary>
    public static readonly Ramp Dark = Of("#8463AE", "#5A3C85", "#412761", "#22103A");

    /// <summary>Quiet buttons on cream; their text is cocoa, without outline.</summary>
    public static readonly Ramp Cream = Of("#FFFFFF", "#FFF0D2", "#F0CF9B", "#A66F3E");

    /// <summary>Whatever can't be pressed now.</summary>
    public static readonly Ramp Grey = Of("#D9D2DE", "#A89FB4", "#857B95", "#54496A");

    public static readonly Ramp Silver = Of("#F4F6FF", "#F4F6FF", "#BFC6E0", "#7C83AE");
    public static readonly Ramp Bronze = Of("#FFE2CC", "#FFC9A0", "#D97B4A", "#8F3F28");

    // The leagues that no button shares its colours with.
    public static readonly Ramp Pebble = Of("#DCE9E4", "#9FB4B8", "#6B8288", "#3E5258");
    public static readonly Ramp Copper = Of("#FFC9A0", "#D97B4A", "#8F3F28", "#5E2416");
    public static readonly Ramp Steel = Of("#F4F6FF", "#BFC6E0", "#7C83AE", "#4A4F78");
    public static readonly Ramp Legend = Of("#FFF3AC", "#F25A55", "#8E1F6E", "#5A1045");

    /// <summary>How a caption on the face is written.</summary>
    public TextStyle Text(float size) => this == Cream
        ? new TextStyle(size, Weight.ExtraBold, Ink.Cocoa)
        : new TextStyle(size, Weight.ExtraBold, Colour.White, Outline: Lip);

    private static Ramp Of(string edge, string top, string bottom, string lip) =>
        new(Colour.Of(edge), Colour.Of(top), Colour.Of(bottom), Colour.Of(lip));
}

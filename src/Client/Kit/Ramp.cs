namespace Kit;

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

    /// <summary>The VIP club.</summary>
    public static readonly Ramp Rose = Of("#FFC2D0", "#F0608F", "#9A2B6E", "#7A1545");

    public static readonly Ramp Silver = Of("#F4F6FF", "#F4F6FF", "#BFC6E0", "#7C83AE");
    public static readonly Ramp Bronze = Of("#FFE2CC", "#FFC9A0", "#D97B4A", "#8F3F28");

    /// <summary>What everybody has from the start.</summary>
    public static readonly Ramp Leather = Of("#F3D3A8", "#C08A55", "#8A5A30", "#5E3418");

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

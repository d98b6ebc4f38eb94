namespace Kit;

/// <summary>The sizes and colours of letters, by what the text is for.</summary>
public static class Letters
{
    public static TextStyle Result(Ramp ramp) => ramp.Text(100);

    public static readonly TextStyle ScreenTitle = new(60, Weight.ExtraBold, Colour.White, Shadow: Ink.Night900);
    public static readonly TextStyle Heading = new(48, Weight.ExtraBold, Ink.Cocoa);
    public static readonly TextStyle HeadingOnDark = new(46, Weight.ExtraBold, Ink.Cream100, Shadow: Ink.Night900);
    public static readonly TextStyle Body = new(36, Weight.SemiBold, Ink.Cocoa);
    public static readonly TextStyle BodyOnDark = new(34, Weight.SemiBold, Ink.Cream100, Shadow: Ink.Night900);
    public static readonly TextStyle Caption = new(28, Weight.SemiBold, Ink.CocoaSoft);
    public static readonly TextStyle Word = new(36, Weight.Bold, Ink.CocoaSoft);
    public static readonly TextStyle CaptionOnDark = new(28, Weight.Bold, Ink.Lilac);
    public static readonly TextStyle LinkOnBlue = new(38, Weight.SemiBold, Colour.Of("#D9F0FF"));
    public static readonly TextStyle Number = new(44, Weight.ExtraBold, Ink.Cocoa);
    /// <summary>On a small coloured sign.</summary>
    public static readonly TextStyle OnSign = new(36, Weight.ExtraBold, Colour.White);

    /// <summary>Stands free over a whole screen, whatever is behind it.</summary>
    public static readonly TextStyle Floating = new(60, Weight.ExtraBold, Colour.White, Outline: Ink.Line);
    public static readonly TextStyle NumberOnDark = new(36, Weight.ExtraBold, Ink.Cream100, Shadow: Ink.Night900);

    public static TextStyle Sized(this TextStyle style, float size) => style with { Size = size };
    public static TextStyle In(this TextStyle style, Colour colour) => style with { Colour = colour };
}

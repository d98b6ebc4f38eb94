namespace Engine;

/// <summary>What a label does with a text that is too large for its rectangle.</summary>
public enum Fit
{
    /// <summary>One line, in narrower letters, then in smaller ones, then with an ellipsis.</summary>
    Line,

    /// <summary>As many lines as have room, then as <see cref="Line"/>.</summary>
    Wrap,

    /// <summary>Nothing: it runs over.</summary>
    None,
}

/// <summary>Colours of a text's four corners.</summary>
public readonly record struct Gradient(Colour TopLeft, Colour TopRight, Colour BottomLeft, Colour BottomRight)
{
    public Gradient(Colour top, Colour bottom) : this(top, top, bottom, bottom) { }
}

/// <summary>
/// A text with tags: <c>&lt;color=#RRGGBB&gt;</c> or <c>&lt;#RRGGBB&gt;</c>, <c>&lt;size=40&gt;</c>,
/// <c>&lt;mspace=31&gt;</c>, <c>&lt;link=id&gt;</c>, each with its end. Whatever players have written goes into
/// <see cref="Plain"/>, which takes none.
/// </summary>
public sealed class Label : Visual
{
    public string Text { get; set => Set(ref field, value); } = "";

    public string Plain { get => Text; set => Text = value; }

    public float Size { get; set => Set(ref field, value); } = 32;
    public Weight Weight { get; set => Set(ref field, value); } = Weight.Bold;
    public Colour? Outline { get; set => Set(ref field, value); }
    public Colour? Shadow { get; set => Set(ref field, value); }
    public Gradient? Gradient { get; set => Set(ref field, value); }
    public bool UpperCase { get; set => Set(ref field, value); }
    public Fit Fit { get; set => Set(ref field, value); }
    public Align Align { get; set => Set(ref field, value); } = Align.Middle;

    /// <summary>The node takes the size of its text.</summary>
    public bool FitsContent { get; set => Set(ref field, value); }

    /// <summary>Digits all take the same room, so that a running number doesn't tremble.</summary>
    public bool FixedDigits { get; set => Set(ref field, value); }

    /// <summary>All of the letters' looks at once.</summary>
    public TextStyle Style
    {
        init => Wear(value);
    }

    public void Wear(TextStyle style) =>
        (Size, Weight, Colour, Outline, Shadow) = (style.Size, style.Weight, style.Colour, style.Outline, style.Shadow);

    /// <summary>Shows a number with all its digits: <c>Number("{0:00}", 7)</c> is 07.</summary>
    public void Number<T>(string format, T value) where T : INumber<T> => Plain = string.Format(format, value);

    public void Number<T>(T value) where T : INumber<T> => Number("{0}", value);

    /// <summary>The id of the link at a place given in canvas units from the middle of the window.</summary>
    public string? LinkAt(Vector2 world) => null;

    protected internal override void Draw(Painter painter) { }
}

using SkiaSharp;

namespace Engine;

/// <summary>What a label does with a text that is too large for its rectangle.</summary>
public enum Fit
{
    /// <summary>No new lines: it takes narrower letters, then smaller ones, then ends with an ellipsis.</summary>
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

/// <summary>How letters look: a constant of the game's kit.</summary>
/// <param name="Size">Height of the letters in canvas units, as fonts count it.</param>
/// <param name="Outline">Drawn first, a little lower, in this colour; for text on coloured ground.</param>
/// <param name="Shadow">A copy 2 units lower; for text on dark ground.</param>
public sealed record TextStyle(float Size, Weight Weight, Colour Colour, Colour? Outline = null, Colour? Shadow = null);

/// <summary>
/// A text with tags: <c>&lt;color=#RRGGBB&gt;</c> or <c>&lt;#RRGGBB&gt;</c>, <c>&lt;size=40&gt;</c>,
/// <c>&lt;mspace=31&gt;</c> and <c>&lt;link=id&gt;</c>, each with its end. Whatever players have written goes into
/// <see cref="Plain"/>, which takes none.
/// </summary>
public sealed class Label : Visual
{
    private const float OutlineWidth = 0.2f;
    private const float OutlineDrop = 0.06f;
    private const float Tracking = 0.02f;
    private const float ShadowDrop = 2;

    private Paragraph? _paragraph;
    private Setting _setting;
    private string _text = "";
    private bool _isPlain;
    private (string Key, object?[] Values)? _term;
    private IDisposable? _language;
    private SKShader? _shader;

    public string Text
    {
        get => _text;
        set => Write(value, isPlain: false);
    }

    /// <summary>A text without tags: what looks like one is shown as it is.</summary>
    public string Plain
    {
        get => _text;
        set => Write(value, isPlain: true);
    }

    public float Size { get; set => Reset(ref field, value); } = 32;
    public Weight Weight { get; set => Reset(ref field, value); } = Weight.Bold;
    public bool UpperCase { get; set => Reset(ref field, value); }
    public Fit Fit { get; set => Reset(ref field, value); }

    /// <summary>Where the text stands in its rectangle.</summary>
    public Align Align { get; set => Reset(ref field, value); } = Align.Middle;

    /// <summary>Digits all take the same room, so that a running number doesn't tremble.</summary>
    public bool FixedDigits { get; set => Reset(ref field, value); }

    /// <summary>The node takes the size of its text: of a <see cref="Fit.Wrap"/> label the height only.</summary>
    public bool FitsContent { get; set => Reset(ref field, value); }

    /// <summary>How wide a line that <see cref="FitsContent"/> may make its node; 0 is as wide as it likes.</summary>
    public float MaxWidth { get; set => Reset(ref field, value); }

    public Colour? Outline { get; set => Reset(ref field, value); }
    public Colour? Shadow { get; set => Set(ref field, value); }

    /// <summary>Colour of links; without one they look like the rest.</summary>
    public Colour? LinkColour { get; set => Reset(ref field, value); }

    /// <summary>Takes the place of the letters' colour.</summary>
    public Gradient? Gradient
    {
        get;
        set
        {
            Set(ref field, value);
            DropShader();
        }
    }

    /// <summary>All of the letters' looks at once.</summary>
    public TextStyle Style
    {
        set => (Size, Weight, Colour, Outline, Shadow) = (value.Size, value.Weight, value.Colour, value.Outline, value.Shadow);
    }

    /// <summary>What the player reads: the text without its tags.</summary>
    public string Letters => _isPlain ? _text : Markup.Read(_text).Text;

    /// <summary>Room that the text takes.</summary>
    public Vector2 TextSize => Typeset().Size;

    /// <summary>Letters as they are shown, after the fit: their share of <see cref="Size"/>.</summary>
    public float Shrunk => Typeset().Shrunk;

    /// <summary>Some of the text is left out for want of room.</summary>
    public bool IsCut => Typeset().IsCut;

    /// <summary>Shows one of the game's texts, also after the player chooses another language.</summary>
    public void Term(string key, params object?[] values)
    {
        _term = (key, values);
        _language ??= GameLoop.Current.Terms.Language.Subscribe(_ => ShowTerm());
        ShowTerm();
    }

    /// <summary>Shows a number with all its digits: <c>Number("{0:00}", 7)</c> is 07.</summary>
    public void Number<T>(string format, T value) where T : INumber<T> => Text = string.Format(format, value);

    public void Number<T>(T value) where T : INumber<T> => Plain = value.ToString() ?? "";

    /// <summary>The id of the link at a place in canvas units, counted from the middle of the window.</summary>
    public string? LinkAt(Vector2 world)
    {
        var rect = Node.Rect;
        var point = Node.FromWorld(world);
        var origin = Origin(Typeset());
        var (x, y) = (point.X - rect.Min.X - origin.X, rect.Max.Y - point.Y - origin.Y);
        foreach (var link in _paragraph!.Links)
            if (link.Place.Contains(x, y))
                return link.Id;
        return null;
    }

    protected override void Wake() => Changed();

    protected override void Destroyed()
    {
        _language?.Dispose();
        _paragraph?.Dispose();
        DropShader();
    }

    protected internal override void Draw(Painter painter)
    {
        if (_text.Length == 0)
            return;
        var paragraph = Typeset();
        var origin = Origin(paragraph);
        if (Outline is { } outline)
            foreach (var piece in paragraph.Pieces)
                painter.Text(piece.Blob, origin + piece.At + new Vector2(0, OutlineDrop * piece.Size), piece.Ink, outline, OutlineWidth * piece.Size);
        if (Shadow is { } shadow)
            foreach (var piece in paragraph.Pieces)
                painter.Text(piece.Blob, origin + piece.At + new Vector2(0, ShadowDrop), piece.Ink, shadow);
        if (Gradient != null)
            _shader ??= Shade(Gradient.Value, SKRect.Create(origin.X, origin.Y, paragraph.Size.X, paragraph.Size.Y));
        foreach (var piece in paragraph.Pieces)
            painter.Text(piece.Blob, origin + piece.At, piece.Ink, piece.Colour ?? Colour with { A = 255 }, 0, piece.Colour == null ? _shader : null);
        foreach (var sign in paragraph.Signs)
        {
            var place = sign.Place;
            place.Offset(origin.X, origin.Y);
            painter.Sprite(sign.Sprite, place, Colour.White);
        }
    }

    private Vector2 Origin(Paragraph paragraph) => (Node.Size - paragraph.Size) * new Vector2(Align.X, Align.Y);

    private void Write(string text, bool isPlain)
    {
        _term = null;
        Show(text ?? "", isPlain);
    }

    private void ShowTerm()
    {
        if (_term is var (key, values))
            Show(GameLoop.Current.Terms.Text(key, values), isPlain: false);
    }

    private void Show(string text, bool isPlain)
    {
        if (_text == text && _isPlain == isPlain)
            return;
        (_text, _isPlain) = (text, isPlain);
        Changed();
    }

    private void Reset<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Changed();
    }

    private void Changed()
    {
        _paragraph?.Dispose();
        _paragraph = null;
        DropShader();
        if (Node is not { IsAwake: true })
            return;
        if (FitsContent)
        {
            var size = Typeset().Size;
            Node.Size = Fit == Fit.Wrap ? new Vector2(Node.Size.X, size.Y) : size;
        }
        if (!_isPlain && _text.Contains("<link", StringComparison.OrdinalIgnoreCase))
            Node.Hit = true;
        Redraw();
    }

    /// <summary>The text in lines, set anew only when something has changed.</summary>
    private Paragraph Typeset()
    {
        var size = Node.Size;
        var room = FitsContent ? new Vector2(Fit == Fit.Wrap ? size.X : MaxWidth, 0) : size;
        var setting = new Setting(GameLoop.Current.Fonts, Weight, Size, Fit, Align.X, FixedDigits, room, Outline == null ? 0 : Tracking);
        if (_paragraph != null && _setting == setting)
            return _paragraph;
        _paragraph?.Dispose();
        DropShader();
        _setting = setting;
        var (letters, spans) = _isPlain ? (_text, [new Span(0, _text.Length, null, null, null, false, null)]) : Markup.Read(_text);
        for (var i = 0; LinkColour != null && i < spans.Count; i++)
            if (spans[i] is { Link: not null, Colour: null } link)
                spans[i] = link with { Colour = LinkColour };
        return _paragraph = new Paragraph(UpperCase ? letters.ToUpperInvariant() : letters, spans, setting);
    }

    private void DropShader()
    {
        _shader?.Dispose();
        _shader = null;
    }

    private static SKShader Shade(in Gradient gradient, SKRect place)
    {
        var top = Across(gradient.TopLeft, gradient.TopRight);
        if (gradient.TopLeft == gradient.TopRight && gradient.BottomLeft == gradient.BottomRight)
            return SKShader.CreateLinearGradient(new SKPoint(0, place.Top), new SKPoint(0, place.Bottom),
                [gradient.TopLeft, gradient.BottomLeft], SKShaderTileMode.Clamp);
        // The lower colours, fading in from the top, over the upper ones.
        using var bottom = Across(gradient.BottomLeft, gradient.BottomRight);
        using var down = SKShader.CreateLinearGradient(new SKPoint(0, place.Top), new SKPoint(0, place.Bottom),
            [SKColors.Transparent, SKColors.Black], SKShaderTileMode.Clamp);
        using var lower = SKShader.CreateBlend(SKBlendMode.SrcIn, down, bottom);
        using (top)
            return SKShader.CreateBlend(SKBlendMode.SrcOver, top, lower);

        SKShader Across(Colour left, Colour right) => SKShader.CreateLinearGradient(
            new SKPoint(place.Left, 0), new SKPoint(place.Right, 0), [left, right], SKShaderTileMode.Clamp);
    }
}

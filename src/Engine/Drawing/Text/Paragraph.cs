using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>What a label asks of its paragraph.</summary>
internal readonly record struct Setting(Fonts Fonts, Weight Weight, float Size, Fit Fit, float Align, bool FixedDigits, Vector2 Room, float Tracking = 0);

/// <summary>A text set in lines, shaped once and ready to draw. Places count from its top left corner, with y down.</summary>
internal sealed class Paragraph : IDisposable
{
    public const float LineHeight = 1.32f;

    /// <summary>Letters may shrink to this share of their size before words are left out.</summary>
    private const float Least = 0.7f;
    private const float FixedDigit = 0.62f;

    private readonly Setting _setting;
    private readonly List<Glyph> _glyphs = [];
    private readonly List<(int Begin, int End, float Width, float Size)> _lines = [];
    private readonly string _text;
    private readonly List<Span> _spans;
    private int _width = -1;

    public Paragraph(string text, List<Span> spans, in Setting setting)
    {
        (_text, _spans, _setting) = (text, spans, setting);
        Fit();
        Balance();
        Build();
    }

    public readonly record struct Piece(SKTextBlob Blob, Vector2 At, SKRect Ink, Colour? Colour, float Size);
    public readonly record struct SignPlace(Sprite Sprite, SKRect Place, Colour? Colour);
    public readonly record struct LinkPlace(string Id, SKRect Place);

    public List<Piece> Pieces { get; } = [];
    public List<SignPlace> Signs { get; } = [];
    public List<LinkPlace> Links { get; } = [];
    public Vector2 Size { get; private set; }

    /// <summary>Which share of their size the letters have.</summary>
    public float Shrunk { get; private set; } = 1;

    public bool IsCut { get; private set; }

    public void Dispose()
    {
        foreach (var piece in Pieces)
            piece.Blob.Dispose();
        Pieces.Clear();
    }

    /// <summary>Narrower letters first, then smaller ones, then fewer.</summary>
    private void Fit()
    {
        for (var width = 0; width < Fonts.Widths; width++)
        {
            Shape(width);
            if (Break(1) || _setting.Fit == Engine.Fit.None)
                return;
            // Slightly smaller letters look more like their neighbours than the narrowest do.
            if (width == Fonts.Widths - 2 && Break(Lesser()))
                return;
        }
        if (_setting.Fit == Engine.Fit.Line)
        {
            Shrunk = Math.Max(Least, _setting.Room.X / _lines.Max(l => l.Width));
            Break(Shrunk);
        }
        else
        {
            // Smaller letters break elsewhere, so the size is found by trying.
            for (Shrunk = 0.95f; Shrunk > Least && !Break(Shrunk); Shrunk -= 0.05f) { }
            Shrunk = Math.Max(Shrunk, Least);
        }
        if (!Break(Shrunk))
            Cut();
    }

    private float Lesser() => _setting.Fit == Engine.Fit.Line ? Math.Max(0.82f, _setting.Room.X / _lines.Max(l => l.Width)) : 0.9f;

    /// <summary>Centred lines look best when they are about equally long, without a last word alone. A sentence's first or last word alone on its line reads badly, too.</summary>
    private void Balance()
    {
        var lines = _lines.Count;
        if (_setting.Fit != Engine.Fit.Wrap || _setting.Align != 0.5f || lines < 2 || IsCut || _setting.Room.X <= 0)
            return;
        var (least, most) = (0f, _setting.Room.X);
        var bySentence = HasSentences() && Break(Shrunk, most, bySentence: true) && _lines.Count == lines;
        for (var i = 0; i < 7; i++)
        {
            var middle = (least + most) / 2;
            if (Break(Shrunk, middle, bySentence) && _lines.Count == lines)
                most = middle;
            else
                least = middle;
        }
        Break(Shrunk, most, bySentence);
    }

    private float SizeOf(in Span span) => (span.Size ?? _setting.Size) * Shrunk;

    private Face FaceOf(int width) => _setting.Fonts.Face(_setting.Weight, width);

    private void Shape(int width)
    {
        if (_width == width)
            return;
        _width = width;
        _glyphs.Clear();
        var face = FaceOf(width);
        var digit = FixedDigit * face.DigitAdvance / FaceOf(0).DigitAdvance;
        foreach (var span in _spans)
        {
            foreach (var shaped in face.Shape(_text, span.Start, span.End - span.Start))
            {
                var glyph = shaped;
                var c = _text[glyph.Char];
                if (c == '\n')
                    glyph.Advance = 0;
                else if (_setting.Fonts.FindSign(c) is { } sign)
                    glyph.Advance = Face.Capital * sign.Size.X / sign.Size.Y + 0.06f;
                if (span.Advance is { } advance)
                    Widen(ref glyph, span.IsShare ? advance : advance / (span.Size ?? _setting.Size));
                else if (_setting.FixedDigits && char.IsAsciiDigit(c))
                    Widen(ref glyph, digit);
                else if (_setting.Tracking != 0 && c != '\n')
                    Widen(ref glyph, glyph.Advance + _setting.Tracking);
                _glyphs.Add(glyph);
            }
        }
    }

    /// <summary>Puts the glyph into the middle of a room of this width.</summary>
    private static void Widen(ref Glyph glyph, float advance)
    {
        glyph.X += (advance - glyph.Advance) / 2;
        glyph.Advance = advance;
    }

    /// <summary>Breaks the text into lines, and tells whether all of it has room.</summary>
    private bool Break(float shrunk, float? lineWidth = null, bool bySentence = false)
    {
        Shrunk = shrunk;
        _lines.Clear();
        var wraps = _setting.Fit == Engine.Fit.Wrap;
        var room = _setting.Room.X <= 0 ? float.MaxValue : (lineWidth ?? _setting.Room.X) + 0.01f;
        var fits = true;
        var (begin, width, size, span) = (0, 0f, 0f, 0);
        // The last place at which this line may end, and its width there.
        var (end, endWidth, endSize) = (-1, 0f, 0f);
        for (var i = 0; i < _glyphs.Count; i++)
        {
            var glyph = _glyphs[i];
            while (glyph.Char >= _spans[span].End && span < _spans.Count - 1)
                span++;
            var c = _text[glyph.Char];
            size = Math.Max(size, SizeOf(_spans[span]));
            if (c == '\n')
            {
                _lines.Add((begin, i, width, size));
                (begin, width, size, end) = (i + 1, 0, 0, -1);
                continue;
            }
            if (c == ' ' && !IsBehindLetter(i, begin) && !(bySentence && PartsOneWord(i)))
                (end, endWidth, endSize) = (i, width, size);
            width += glyph.Advance * SizeOf(_spans[span]);
            if (wraps && width > room && c != ' ')
            {
                if (end < 0)
                {
                    // A word wider than the line: better in smaller letters, else broken anywhere.
                    fits = false;
                    if (i == begin)
                        continue;
                    (end, endWidth, endSize) = (i, width - glyph.Advance * SizeOf(_spans[span]), size);
                }
                _lines.Add((begin, end, endWidth, endSize));
                begin = end < _glyphs.Count && _text[_glyphs[end].Char] == ' ' ? end + 1 : end;
                (width, size, end) = (0, 0, -1);
                i = begin - 1;
                span = 0;
                continue;
            }
            // An option such as --serve stays whole.
            if (c is '-' or '–' && i > 0 && char.IsLetterOrDigit(At(i - 1)))
                (end, endWidth, endSize) = (i + 1, width, size);
        }
        _lines.Add((begin, _glyphs.Count, width, size > 0 ? size : _setting.Size * shrunk));
        if (!wraps)
            return _lines.All(l => l.Width <= room);
        return fits && (_setting.Room.Y <= 0 || _lines.Sum(l => l.Size * LineHeight) <= _setting.Room.Y + LineHeight * 0.3f * _setting.Size * shrunk);
    }

    /// <summary>A word of one letter, such as "v" or "и", stays with the next one.</summary>
    private bool IsBehindLetter(int space, int begin) =>
        space > begin && char.IsLetter(At(space - 1)) && (space - 1 == begin || char.IsWhiteSpace(At(space - 2)));

    /// <summary>Whether a line that ends here parts one word from the rest of its sentence, where there are several.</summary>
    private bool PartsOneWord(int space)
    {
        var (before, behind) = (space - 1, space + 1);
        while (before >= 0 && !char.IsWhiteSpace(At(before)))
            before--;
        while (behind < _glyphs.Count && !char.IsWhiteSpace(At(behind)))
            behind++;
        return space > 0 && !EndsSentence(space - 1) && ((before > 0 && EndsSentence(before - 1)) || EndsSentence(behind - 1));
    }

    private bool HasSentences() => Enumerable.Range(1, _glyphs.Count - 1).Any(i => char.IsWhiteSpace(At(i)) && EndsSentence(i - 1));

    private bool EndsSentence(int glyph) => At(glyph) is '.' or '!' or '?' or '…';

    private char At(int glyph) => _text[_glyphs[glyph].Char];

    /// <summary>Leaves out what has no room, and says so with an ellipsis.</summary>
    private void Cut()
    {
        IsCut = true;
        if (_setting.Fit == Engine.Fit.Wrap && _setting.Room.Y > 0)
        {
            var height = 0f;
            var lines = _lines.TakeWhile(l => (height += l.Size * LineHeight) <= _setting.Room.Y + LineHeight * 0.3f * l.Size).Count();
            if (lines < _lines.Count)
            {
                lines = Math.Max(1, lines);
                _lines.RemoveRange(lines, _lines.Count - lines);
                End(lines - 1);
            }
        }
        for (var i = 0; i < _lines.Count; i++)
            if (_lines[i].Width > _setting.Room.X + 0.01f)
                End(i);
    }

    private void End(int line)
    {
        var dots = FaceOf(_width).Shape("…", 0, 1)[0];
        var (begin, end, width, size) = _lines[line];
        var room = _setting.Room.X - dots.Advance * size;
        while (end > begin && (width > room || _text[_glyphs[end - 1].Char] == ' '))
        {
            end--;
            width -= _glyphs[end].Advance * SizeOf(SpanAt(_glyphs[end].Char));
        }
        // It takes the place of the first glyph left out, or its own behind the last one.
        dots.Char = end < _glyphs.Count ? _glyphs[end].Char : Math.Max(0, _text.Length - 1);
        _glyphs.Insert(end, dots);
        for (var i = line + 1; i < _lines.Count; i++)
            _lines[i] = _lines[i] with { Begin = _lines[i].Begin + 1, End = _lines[i].End + 1 };
        _lines[line] = (begin, end + 1, width + dots.Advance * size, size);
        _dots = dots.Id;
    }

    private ushort? _dots;

    private Span SpanAt(int c) => _spans.Find(s => c < s.End) is { End: > 0 } span ? span : _spans[^1];

    private void Build()
    {
        var face = FaceOf(_width);
        var width = _lines.Count == 0 ? 0 : _lines.Max(l => l.Width);
        var (ids, places) = (new List<ushort>(), new List<SKPoint>());
        var top = 0f;
        foreach (var line in _lines)
        {
            // Capital letters stand in the middle of the line's height.
            var baseline = top + line.Size * (LineHeight + Face.Capital) / 2;
            var x = (width - line.Width) * _setting.Align;
            for (var i = line.Begin; i < line.End;)
            {
                var span = SpanAt(_glyphs[i].Char);
                var size = SizeOf(span);
                var from = x;
                for (; i < line.End && _glyphs[i].Char < span.End; i++)
                {
                    var glyph = _glyphs[i];
                    if (_setting.Fonts.FindSign(_text[glyph.Char]) is { } sign && glyph.Id != _dots)
                    {
                        var high = Face.Capital * size;
                        Signs.Add(new SignPlace(sign, SKRect.Create(x + (glyph.X + 0.03f) * size, baseline - high, high * sign.Size.X / sign.Size.Y, high), span.Colour));
                    }
                    else if (_text[glyph.Char] != ' ' || glyph.Id == _dots)
                    {
                        ids.Add(glyph.Id);
                        places.Add(new SKPoint(x + glyph.X * size, glyph.Y * size));
                    }
                    x += glyph.Advance * size;
                }
                if (ids.Count > 0)
                    Pieces.Add(Blob(face, size, ids, places, baseline, span.Colour));
                if (span.Link != null)
                    Links.Add(new LinkPlace(span.Link, new SKRect(from, top, x, top + line.Size * LineHeight)));
                ids.Clear();
                places.Clear();
            }
            top += line.Size * LineHeight;
        }
        Size = new Vector2(width, top);
    }

    private static Piece Blob(Face face, float size, List<ushort> ids, List<SKPoint> places, float baseline, Colour? colour)
    {
        using var font = face.Font(size);
        using var builder = new SKTextBlobBuilder();
        var glyphs = CollectionsMarshal.AsSpan(ids);
        var points = CollectionsMarshal.AsSpan(places);
        builder.AddPositionedRun(glyphs, font, points);
        Span<float> widths = glyphs.Length <= 128 ? stackalloc float[glyphs.Length] : new float[glyphs.Length];
        Span<SKRect> inks = glyphs.Length <= 128 ? stackalloc SKRect[glyphs.Length] : new SKRect[glyphs.Length];
        font.GetGlyphWidths(glyphs, widths, inks);
        var ink = SKRect.Empty;
        for (var i = 0; i < inks.Length; i++)
        {
            var one = inks[i];
            one.Offset(points[i]);
            ink = i == 0 ? one : SKRect.Union(ink, one);
        }
        return new Piece(builder.Build()!, new Vector2(0, baseline), ink, colour, size);
    }
}

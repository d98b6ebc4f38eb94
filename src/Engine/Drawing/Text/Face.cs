using HarfBuzzSharp;
using SkiaSharp;

namespace Engine;

/// <summary>A letter or sign as it stands in a line. Lengths are shares of the letters' size.</summary>
internal struct Glyph
{
    public ushort Id;
    public float Advance;
    public float X;
    public float Y;

    /// <summary>Index of its first character in the text.</summary>
    public int Char;
}

/// <summary>One font file, for shaping and for drawing.</summary>
internal sealed class Face : IDisposable
{
    /// <summary>Height of capital letters.</summary>
    public const float Capital = 0.714f;

    private readonly SKTypeface _typeface;
    private readonly Blob _data;
    private readonly HarfBuzzSharp.Face _face;
    private readonly Font _font;
    private readonly HarfBuzzSharp.Buffer _buffer = new();
    private readonly float _unit;
    private Glyph[] _shaped = new Glyph[64];

    public Face(string file)
    {
        _typeface = SKTypeface.FromFile(file) ?? throw new FileNotFoundException($"The font '{Path.GetFileName(file)}' is missing or damaged.", file);
        _data = Blob.FromFile(file);
        _face = new HarfBuzzSharp.Face(_data, 0);
        _font = new Font(_face);
        _font.SetFunctionsOpenType();
        _font.SetScale(_face.UnitsPerEm, _face.UnitsPerEm);
        _unit = 1f / _face.UnitsPerEm;
        DigitAdvance = Shape("0", 0, 1)[0].Advance;
    }

    public float DigitAdvance { get; }

    /// <summary>Turns a part of a text into glyphs, in reading order. They are valid until the next call.</summary>
    public ReadOnlySpan<Glyph> Shape(string text, int start, int length)
    {
        _buffer.ClearContents();
        // The text around it is told as well, so that letters join as they do in the whole.
        _buffer.AddUtf16(text.AsSpan(), start, length);
        _buffer.GuessSegmentProperties();
        _font.Shape(_buffer);
        var infos = _buffer.GetGlyphInfoSpan();
        var places = _buffer.GetGlyphPositionSpan();
        if (_shaped.Length < infos.Length)
            _shaped = new Glyph[Math.Max(infos.Length, _shaped.Length * 2)];
        for (var i = 0; i < infos.Length; i++)
            _shaped[i] = new Glyph
            {
                Id = (ushort)infos[i].Codepoint,
                Char = (int)infos[i].Cluster,
                Advance = places[i].XAdvance * _unit,
                X = places[i].XOffset * _unit,
                Y = -places[i].YOffset * _unit,
            };
        return _shaped.AsSpan(0, infos.Length);
    }

    public SKFont Font(float size) => new(_typeface, size)
    {
        Subpixel = true,
        Edging = SKFontEdging.Antialias,
        Hinting = SKFontHinting.None,
    };

    public void Dispose()
    {
        _buffer.Dispose();
        _font.Dispose();
        _face.Dispose();
        _data.Dispose();
        _typeface.Dispose();
    }
}

/*
 * Keeps a colour as four bytes, reads and writes it as hex text, fades and mixes it, and passes it
 * to Skia through an implicit conversion.
 */
using System.Globalization;
using SkiaSharp;

namespace Engine;

/// <summary>A colour without premultiplied alpha, each part from 0 to 255.</summary>
public readonly record struct Colour(byte R, byte G, byte B, byte A = 255)
{
    public static readonly Colour White = new(255, 255, 255);
    public static readonly Colour Black = new(0, 0, 0);
    /// <summary>
    /// White without opacity, so that mixing it with White changes only the alpha: halfway lies
    /// 255, 255, 255, 128.
    /// </summary>
    public static readonly Colour Clear = new(255, 255, 255, 0);

    /// <summary>From "#RRGGBB" or "#RRGGBBAA", with or without the sign.</summary>
    public static Colour Of(string hex) =>
        TryParse(hex, out var colour) ? colour : throw new FormatException($"'{hex}' is no colour; write #RRGGBB or #RRGGBBAA.");

    public static bool TryParse(ReadOnlySpan<char> hex, out Colour colour)
    {
        colour = default;
        hex = hex.TrimStart('#');
        if (hex.Length is not (6 or 8) || !uint.TryParse(hex, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value))
            return false;
        // Six digits get a full alpha behind them: FF8000 becomes FF8000FF, and both lengths can
        // be taken apart alike.
        if (hex.Length == 6)
            value = value << 8 | 0xFF;
        colour = new Colour((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value);
        return true;
    }

    /// <summary>The same colour with this opacity, from 0 to 1.</summary>
    public Colour Fade(float alpha) => this with { A = (byte)Math.Clamp(MathF.Round(alpha * 255), 0, 255) };

    public static Colour Mix(Colour from, Colour to, float share)
    {
        return new Colour(Part(from.R, to.R), Part(from.G, to.G), Part(from.B, to.B), Part(from.A, to.A));

        // A share outside 0 to 1 runs past the ends and is cut to a byte: from 0 to 200 at 1.5
        // gives 300, hence 255.
        byte Part(byte a, byte b) => (byte)Math.Clamp(MathF.Round(a + (b - a) * share), 0, 255);
    }

    public override string ToString() => A == 255 ? $"#{R:X2}{G:X2}{B:X2}" : $"#{R:X2}{G:X2}{B:X2}{A:X2}";

    public static implicit operator SKColor(Colour colour) => new(colour.R, colour.G, colour.B, colour.A);
}

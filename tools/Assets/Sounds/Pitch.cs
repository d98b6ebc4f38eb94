using System.Globalization;

namespace Assets.Sounds;

/// <summary>Names of notes ("F#4", "Bb2") and their frequencies; A4 is 440 Hz and key 69.</summary>
public static class Pitch
{
    private const string Letters = "C D EF G A B";

    public static double Frequency(double key) => 440 * Math.Pow(2, (key - 69) / 12);

    /// <summary>A note's name or a plain number of hertz.</summary>
    public static double Read(string text) =>
        double.TryParse(text, CultureInfo.InvariantCulture, out var hertz) ? hertz
        : TryKey(text, out var key) ? Frequency(key)
        : throw new FormatException($"'{text}' is neither a note nor a frequency");

    public static bool TryKey(string text, out int key)
    {
        key = 0;
        var length = ClassLength(text);
        if (length == 0 || text.Length != length + 1 || !char.IsAsciiDigit(text[^1]))
            return false;
        key = 12 * (text[^1] - '0' + 1) + Letters.IndexOf(text[0]) + Shift(text, length);
        return true;
    }

    /// <summary>Splits "F#m7" into the key of its root, 0 (C) to 11, and "m7".</summary>
    public static (int Root, string Kind) SplitChord(string text)
    {
        var length = ClassLength(text);
        if (length == 0)
            throw new FormatException($"'{text}' is no chord");
        return ((Letters.IndexOf(text[0]) + Shift(text, length) + 12) % 12, text[length..]);
    }

    private static int ClassLength(string text) =>
        text.Length == 0 || text[0] == ' ' || !Letters.Contains(text[0]) ? 0
        : text.Length > 1 && text[1] is '#' or 'b' ? 2 : 1;

    private static int Shift(string text, int length) => length == 1 ? 0 : text[1] == '#' ? 1 : -1;
}

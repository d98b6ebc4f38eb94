using System.Globalization;

namespace Assets.Sounds;

/// <summary>The <c>key=value</c> pairs of a line. Whoever reads the line takes out what it knows; a rest is a misspelling.</summary>
public sealed class Settings
{
    private readonly Dictionary<string, string> _values = [];

    public static bool IsSetting(string word) => word.Contains('=');

    public void Add(string word)
    {
        var (key, value) = (word[..word.IndexOf('=')], word[(word.IndexOf('=') + 1)..]);
        if (!_values.TryAdd(key, value))
            throw new FormatException($"'{key}' is set twice");
    }

    public double Number(string key, double otherwise) =>
        !_values.Remove(key, out var text) ? otherwise
        : double.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number
        : throw new FormatException($"'{key}={text}' needs a number");

    /// <summary>Reads decibels, gives a factor.</summary>
    public double Gain(string key, double otherwise = 0) => Level.Factor(Number(key, otherwise));

    /// <summary>A note's name or hertz; null where it is not set.</summary>
    public double? Pitch(string key) => _values.Remove(key, out var text) ? Sounds.Pitch.Read(text) : null;

    public string? Text(string key) => _values.Remove(key, out var text) ? text : null;

    public void Finish()
    {
        if (_values.Count > 0)
            throw new FormatException($"nothing here knows '{string.Join("', '", _values.Keys)}'");
    }
}

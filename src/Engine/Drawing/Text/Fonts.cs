namespace Engine;

/// <summary>How heavy letters are. Each comes in three widths, from which a label takes what fits; the italic in one.</summary>
public enum Weight { SemiBold, Bold, ExtraBold, ExtraBoldItalic }

/// <summary>The game's letters, read when first needed, and small pictures for the signs that they lack.</summary>
public sealed class Fonts(string folder) : IDisposable
{
    /// <summary>From the widest to the narrowest.</summary>
    internal const int Widths = 3;

    private static readonly string[] _families = ["OpenSans", "OpenSans_SemiCondensed", "OpenSans_Condensed"];

    private readonly Dictionary<(Weight, int), Face> _faces = [];
    private readonly Dictionary<char, Sprite> _signs = [];

    /// <summary>Shows this picture, as high as a capital letter, wherever the sign stands in a text.</summary>
    public void Sign(char sign, Sprite picture) => _signs[sign] = picture;

    internal Sprite? FindSign(char sign) => _signs.Count == 0 ? null : _signs.GetValueOrDefault(sign);

    internal Face Face(Weight weight, int width)
    {
        if (weight == Weight.ExtraBoldItalic)
            width = 0;
        if (!_faces.TryGetValue((weight, width), out var face))
            _faces.Add((weight, width), face = new Face(Path.Combine(folder, $"{_families[width]}-{weight}.ttf")));
        return face;
    }

    public void Dispose()
    {
        foreach (var face in _faces.Values)
            face.Dispose();
        _faces.Clear();
    }
}

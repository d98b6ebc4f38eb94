namespace Assets.Sounds.Music;

/// <summary>Some bars of a track: their harmony and what the parts play over it.</summary>
public sealed class Section
{
    private readonly Dictionary<string, List<string>> _lines = [];
    private readonly HashSet<string> _own = [];

    public Section(Section? from = null)
    {
        if (from != null)
            foreach (var (part, words) in from._lines)
                _lines[part] = [.. words];
    }

    /// <summary>Adds to a part's line; the first words replace those taken over from another section.</summary>
    public void Write(string part, IEnumerable<string> words)
    {
        if (_own.Add(part))
            _lines[part] = [];
        _lines[part].AddRange(words);
    }

    public IReadOnlyList<string> Line(string part) => _lines.GetValueOrDefault(part, []);
}

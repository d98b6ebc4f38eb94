namespace Assets.Sounds.Music;

/// <summary>A chord's name ("F#m7") and the notes that tell it from others, most telling first: the bass has the root.</summary>
public sealed record Chord(string Name)
{
    private static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [4, 7, 0],
        ["6"] = [4, 9, 7, 0],
        ["maj7"] = [4, 11, 7, 0],
        ["maj9"] = [4, 11, 2, 7],
        ["add9"] = [4, 2, 7, 0],
        ["7"] = [4, 10, 7, 0],
        ["9"] = [4, 10, 2, 7],
        ["7b9"] = [4, 10, 1, 7],
        ["13"] = [4, 10, 9, 2],
        ["sus4"] = [5, 7, 0],
        ["7sus4"] = [5, 10, 7, 0],
        ["m"] = [3, 7, 0],
        ["m6"] = [3, 9, 7, 0],
        ["m7"] = [3, 10, 7, 0],
        ["m9"] = [3, 10, 2, 7],
        ["m7b5"] = [3, 10, 6, 0],
        ["dim7"] = [3, 9, 6, 0],
    };

    /// <summary>Keys from 0 (C) to 11.</summary>
    public int[] Notes(int voices)
    {
        var (root, kind) = Pitch.SplitChord(Name);
        return Kinds.TryGetValue(kind, out var steps)
            ? [.. steps.Take(voices).Select(step => (root + step) % 12)]
            : throw new FormatException($"there is no chord '{Name}'");
    }
}

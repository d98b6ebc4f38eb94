namespace Assets.Sounds;

/// <summary>The lines of a recipe without comments and blank ones; a fault names its file and line.</summary>
public static class Lines
{
    public static void ForEach(string name, IReadOnlyList<string> lines, Action<string[]> read)
    {
        for (var i = 0; i < lines.Count; i++)
        {
            if (lines[i].StartsWith('#'))
                continue;
            var words = lines[i].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0)
                continue;
            try
            {
                read(words);
            }
            catch (FormatException fault)
            {
                throw new FormatException($"{name}, line {i + 1}: {fault.Message}", fault);
            }
        }
    }
}

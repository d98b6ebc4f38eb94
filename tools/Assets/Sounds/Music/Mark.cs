namespace Assets.Sounds.Music;

/// <summary>A word of a line with its place, in beats from the start of its section.</summary>
public readonly record struct Mark(string Word, double Beat, double Length)
{
    private const string Hold = "-";
    private const string Rest = ".";

    /// <summary>Bars stand between <c>|</c> and are shared out evenly among their words; <c>-</c> holds on, <c>.</c> is silent.</summary>
    public static List<Mark> Read(IEnumerable<string> words)
    {
        var marks = new List<Mark>();
        var bar = 0;
        foreach (var text in string.Join(' ', words).Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = text.Split(' ');
            var step = (double)Groove.BeatsInBar / parts.Length;
            for (var i = 0; i < parts.Length; i++)
            {
                if (parts[i] != Hold)
                    marks.Add(new Mark(parts[i], bar * Groove.BeatsInBar + i * step, step));
                else if (marks.Count > 0)
                    marks[^1] = marks[^1] with { Length = marks[^1].Length + step };
            }

            bar++;
        }

        return marks;
    }

    public bool IsRest => Word == Rest;
}

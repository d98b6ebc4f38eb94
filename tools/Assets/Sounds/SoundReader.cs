using System.Globalization;

namespace Assets.Sounds;

/// <summary>
/// Reads a <c>.sound</c> file: settings of the whole sound, then one line for each thing that sounds,
/// <c>time instrument pitches settings</c>.
/// </summary>
public static class SoundReader
{
    private const double LongestEcho = 0.35;

    public static Recipe Read(string name, IReadOnlyList<string> lines)
    {
        var head = new Settings();
        var notes = new List<(IInstrument, Note)>();
        Lines.ForEach(name, lines, words =>
        {
            if (Settings.IsSetting(words[0]))
                foreach (var word in words)
                    head.Add(word);
            else
                notes.AddRange(ReadLine(words, Noise.Seed(name) + 1000 * (uint)notes.Count));
        });

        var recipe = new Recipe
        {
            Name = name,
            Length = head.Number("length", 0),
            Level = head.Number("level", 0),
            Loops = head.Number("loop", 0) > 0,
            IsTrack = false,
            Room = head.Gain("room", double.NegativeInfinity),
            Echo = head.Number("echo", LongestEcho),
            Notes = notes,
        };
        head.Finish();
        return recipe;
    }

    private static IEnumerable<(IInstrument, Note)> ReadLine(string[] words, uint seed)
    {
        var settings = new Settings();
        foreach (var word in words.Where(Settings.IsSetting))
            settings.Add(word);

        var time = double.Parse(words[0], CultureInfo.InvariantCulture);
        var pitches = words.Skip(2).Where(word => !Settings.IsSetting(word)).Select(Pitch.Read).DefaultIfEmpty().ToArray();
        var series = new Series(settings);
        var note = new Note(time, 0, settings.Number("for", 0), settings.Gain("gain"), settings.Number("pan", 0), seed);
        var instrument = Orchestra.Find(words[1], settings);
        settings.Finish();
        return series.Play(note, pitches).Select(played => (instrument, played));
    }
}

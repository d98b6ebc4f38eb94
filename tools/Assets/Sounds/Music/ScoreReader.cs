namespace Assets.Sounds.Music;

/// <summary>
/// Reads a <c>.score</c> file: settings of the whole track, <c>part</c>s, <c>section</c>s with a line for each part, and the order
/// in which to <c>play</c> them.
/// </summary>
public sealed class ScoreReader
{
    private const string Harmony = "harmony";

    private readonly Settings _head = new();
    private readonly Dictionary<string, Part> _parts = [];
    private readonly Dictionary<string, Section> _sections = [];
    private Section? _section;
    private string[] _order = [];

    public static Recipe Read(string name, IReadOnlyList<string> lines)
    {
        var reader = new ScoreReader();
        Lines.ForEach(name, lines, reader.ReadLine);
        return reader.Finish(name);
    }

    private void ReadLine(string[] words)
    {
        switch (words)
        {
            case ["part", var name, var instrument, .. var rest]:
                var settings = new Settings();
                foreach (var word in rest)
                    settings.Add(word);
                _parts.Add(name, new Part(name, instrument, settings));
                break;
            case ["section", var name]:
                _sections.Add(name, _section = new Section());
                break;
            case ["section", var name, "from", var other]:
                _sections.Add(name, _section = new Section(Find(other)));
                break;
            case ["play", .. var order]:
                _order = order;
                break;
            case [var name, .. var line] when name == Harmony || _parts.ContainsKey(name):
                (_section ?? throw new FormatException("a line outside of a section")).Write(name, line);
                break;
            default:
                foreach (var word in words)
                    _head.Add(Settings.IsSetting(word) ? word : throw new FormatException($"there is no part '{word}'"));
                break;
        }
    }

    private Recipe Finish(string name)
    {
        var tempo = _head.Number("tempo", 100);
        var groove = new Groove(tempo, _head.Number("swing", 0.5));
        var notes = new List<(IInstrument, Note)>();
        var start = 0;
        foreach (var title in _order)
        {
            var section = Find(title);
            var harmony = Mark.Read(section.Line(Harmony));
            var bars = (int)Math.Round((harmony[^1].Beat + harmony[^1].Length) / Groove.BeatsInBar);
            foreach (var (part, player) in _parts)
                try
                {
                    notes.AddRange(player.Play(section.Line(part), harmony, bars, start, groove));
                }
                catch (FormatException fault)
                {
                    throw new FormatException($"{name}, section {title}, {part}: {fault.Message}", fault);
                }

            start += bars * Groove.BeatsInBar;
        }

        var recipe = new Recipe
        {
            Name = name,
            Length = start * 60 / tempo,
            Level = _head.Number("level", 0),
            Loops = true,
            IsTrack = true,
            Room = _head.Gain("room", double.NegativeInfinity),
            Echo = _head.Number("echo", 1),
            Notes = notes,
        };
        _head.Finish();
        return recipe;
    }

    private Section Find(string name) =>
        _sections.GetValueOrDefault(name) ?? throw new FormatException($"there is no section '{name}'");
}

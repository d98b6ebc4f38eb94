/*
 * Turns a line of a recipe into timed notes for one instrument. Play reads the line's own settings
 * and its marks, repeats them to fill the section, and hands each sounding mark to Strike, which
 * sets time, loudness and length and asks Pitches for the keys. The random stream and the hand
 * carry on from note to note, so lines must be played in track order to give the same result
 * again.
 */
namespace Assets.Sounds.Music;

/// <summary>A player of the band: an instrument, a place on the stage and small human habits.</summary>
public sealed class Part
{
    private const double Unsteady = 0.005;

    private readonly IInstrument _instrument;
    private readonly Hand? _hand;
    /// <summary>
    /// Seeded by the part's name, so each run repeats the same small irregularities.
    /// </summary>
    private readonly Noise _chance;
    private readonly double _gain, _pan, _late, _strum;
    private readonly bool _rings;

    public Part(string name, string instrument, Settings settings)
    {
        _chance = new Noise(Noise.Seed(name));
        _gain = settings.Number("gain", 0);
        _pan = settings.Number("pan", 0);
        _late = settings.Number("late", 0);
        _strum = settings.Number("strum", 0.004);
        _rings = settings.Number("rings", 0) > 0;
        var voices = (int)settings.Number("voices", 3);
        if (settings.Text("around") is { } around)
            _hand = new Hand(voices, Key(around));
        _instrument = Orchestra.Find(instrument, settings);
        settings.Finish();
    }

    /// <param name="start">The section's first beat in the track.</param>
    public IEnumerable<(IInstrument, Note)> Play(IReadOnlyList<string> line, IReadOnlyList<Mark> harmony, int bars, double start, Groove groove)
    {
        // This is an iterator: nothing runs, and no fault is thrown, until the notes are
        // enumerated, and a second enumeration draws new chances.
        var settings = new Settings();
        foreach (var word in line.Where(Settings.IsSetting))
            settings.Add(word);
        var gain = _gain + settings.Number("gain", 0);
        settings.Finish();

        var marks = Mark.Read(line.Where(word => !Settings.IsSetting(word)));
        if (marks.Count == 0)
            yield break;
        // Rounding removes the error of steps such as 4/3, which would upset the exact remainder
        // test below.
        var length = Math.Round(marks[^1].Beat + marks[^1].Length, 6);
        var beats = bars * Groove.BeatsInBar;
        // A line of 2 bars fills 8 by playing four times; one of 3 bars leaves a remainder and is
        // refused.
        if (beats % length != 0)
            throw new FormatException($"a line of {length / Groove.BeatsInBar} bars does not fill a section of {bars}");

        for (var again = 0.0; again < beats; again += length)
            foreach (var mark in marks.Where(mark => !mark.IsRest))
                foreach (var note in Strike(mark with { Beat = mark.Beat + again }, harmony, start, gain, groove))
                    yield return (_instrument, note);
    }

    private IEnumerable<Note> Strike(Mark mark, IReadOnlyList<Mark> harmony, double start, double gain, Groove groove)
    {
        var word = mark.Word.Trim('>', '(', ')');
        // Takes the last chord that has begun, with a little slack for fractions. The harmony must
        // be in order and begin at beat 0, or Last finds nothing and throws.
        var chord = harmony.Last(chord => chord.Beat <= mark.Beat + 1e-6).Word;
        // Both ends pass through the groove, so swing changes the length of a note as well as its
        // start.
        var (from, to) = (groove.Seconds(start + mark.Beat), groove.Seconds(start + mark.Beat + mark.Length));
        var time = from + _late + Unsteady * _chance.Around();
        var loud = gain + Accent(mark) + 0.7 * _chance.Around();
        foreach (var pitch in Pitches(word, new Chord(chord)))
        {
            // Length 0 tells instruments such as Struck to ring out. Otherwise the note stops 0.01
            // s early to part it from the next, but lasts at least 0.05 s.
            yield return new Note(
                Math.Max(0, time), pitch, _rings ? 0 : Math.Max(0.05, to - from - 0.01), Level.Factor(loud), _pan, _chance.NextSeed());
            // Spreads a chord from its first key to its last, 2 to 6 ms apart by default.
            time += _strum * _chance.Between(0.5, 1.5);
        }
    }

    private IEnumerable<double> Pitches(string word, Chord chord)
    {
        // The hand takes the chord even if the word names its own note, so its next move starts
        // from the current harmony.
        var grip = _hand?.Take(chord) ?? [];
        // Without a hand, x gives pitch 0, for which Struck and Rubbed use a pitch of their own.
        if (word == "x")
            return _hand == null ? [0] : grip.Select(key => Pitch.Frequency(key));
        // Fingers count from 1, the lowest key; a number beyond the grip is read as a note name
        // below.
        if (int.TryParse(word, out var finger) && finger > 0 && finger <= grip.Length)
            return [Pitch.Frequency(grip[finger - 1])];
        return word.Split('+').Select(name => Pitch.Frequency(Key(name)));
    }

    private static int Key(string name) => Pitch.TryKey(name, out var key) ? key : throw new FormatException($"'{name}' is no note");

    /// <summary>A bar leans on its first beat, a phrase of four bars swells to its middle, <c>&gt;</c> is loud and <c>( )</c> soft.</summary>
    private static double Accent(Mark mark)
    {
        // In decibels: a word with > on beat 8 gets 0.8 for the bar, 1 for the phrase and 3 as
        // written, 4.8 in all. Notes between beats lose 1.
        var inBar = mark.Beat % Groove.BeatsInBar;
        var lean = inBar == 0 ? 0.8 : inBar % 1 == 0 ? 0 : -1;
        var phrase = Math.Sin(Math.PI * (mark.Beat % 16) / 16);
        var written = mark.Word[0] switch { '>' => 3, '(' => -5, _ => 0 };
        return lean + phrase + written;
    }
}

namespace Assets.Sounds;

/// <summary>Turns one line of a recipe into many strokes: a run, a handful, a thing that bounces.</summary>
public sealed class Series(Settings settings)
{
    /// <summary>Strokes; further ones take the pitches in turn again.</summary>
    private readonly int _times = (int)settings.Number("times", 0);

    /// <summary>Seconds from stroke to stroke.</summary>
    private readonly double _every = settings.Number("every", 0);

    /// <summary>Seconds over which strokes fall by chance.</summary>
    private readonly double _within = settings.Number("within", 0);

    /// <summary>Decibels from the first stroke to the last.</summary>
    private readonly double _grow = settings.Number("grow", 0);

    /// <summary>Semitones by which pitches differ by chance.</summary>
    private readonly double _wander = settings.Number("wander", 0);

    /// <summary>How far strokes lie to the left and right by chance.</summary>
    private readonly double _spread = settings.Number("spread", 0);

    /// <summary>Further touches after each stroke, the first after <c>gap</c> seconds, each softer and sooner.</summary>
    private readonly int _bounces = (int)settings.Number("bounces", 0);

    private readonly double _gap = settings.Number("gap", 0.15);
    private readonly double _spring = settings.Number("spring", 0.6);

    public IEnumerable<Note> Play(Note first, double[] pitches)
    {
        var chance = new Noise(first.Seed);
        var count = Math.Max(_times, pitches.Length);
        for (var i = 0; i < count; i++)
        {
            var part = count > 1 ? (double)i / (count - 1) : 0;
            var stroke = first with
            {
                Time = first.Time + i * _every + (_within > 0 && i > 0 ? chance.Between(0, _within) : 0),
                Pitch = pitches[i % pitches.Length],
                Gain = first.Gain * Level.Factor(_grow * part + (_within > 0 ? 2 * chance.Around() : 0)),
                Pan = Math.Clamp(first.Pan + _spread * chance.Next(), -1, 1),
                Seed = first.Seed + (uint)i * 31,
            };
            foreach (var touch in Bounce(stroke, chance))
                yield return touch with { Pitch = touch.Pitch * Math.Pow(2, _wander * chance.Around() / 12) };
        }
    }

    private IEnumerable<Note> Bounce(Note touch, Noise chance)
    {
        yield return touch;
        var gap = _gap * chance.Between(0.85, 1.15);
        for (var i = 1; i <= _bounces; i++)
        {
            touch = touch with { Time = touch.Time + gap, Gain = touch.Gain * _spring, Seed = touch.Seed + 7 };
            gap *= _spring * chance.Between(0.9, 1.15);
            yield return touch;
        }
    }
}

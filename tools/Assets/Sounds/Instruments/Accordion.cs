namespace Assets.Sounds.Instruments;

/// <summary>Two reeds for each note, a hair apart, behind a wooden grille, on bellows that breathe.</summary>
public sealed class Accordion(Settings settings) : IInstrument
{
    private const double Release = 0.12;

    private readonly double _apart = settings.Number("apart", 5);
    private readonly double _attack = settings.Number("attack", 0.06);
    private readonly double _bright = settings.Number("bright", 1500);

    public float[] Play(Note note)
    {
        var chance = new Noise(note.Seed);
        var reed = new Wave(note.Pitch, (number, frequency) =>
            (number % 2 == 0 ? 0.7 : 1) / Math.Pow(number, 0.75) / (1 + Math.Pow(frequency / _bright, 2)));
        var sound = new float[Studio.Samples(note.Length + Release)];
        var second = Math.Pow(2, _apart / 1200);
        var (first, other) = (chance.Between(0, 1), chance.Between(0, 1));
        for (var i = 0; i < sound.Length; i++)
        {
            var time = (double)i / Studio.Rate;
            first += note.Pitch / Studio.Rate;
            other += note.Pitch * second / Studio.Rate;
            sound[i] = (float)((0.6 * reed.At(first) + 0.45 * reed.At(other)) * Bellows(time, note.Length));
        }

        return sound;
    }

    private double Bellows(double time, double length)
    {
        var open = time < _attack ? 0.5 - 0.5 * Math.Cos(Math.PI * time / _attack) : 1;
        var close = time > length ? 0.5 + 0.5 * Math.Cos(Math.PI * (time - length) / Release) : 1;
        return open * close * (0.9 + 0.1 * Math.Sin(Math.PI * Math.Min(1, time / length)));
    }
}

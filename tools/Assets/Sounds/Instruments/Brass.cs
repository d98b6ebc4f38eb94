namespace Assets.Sounds.Instruments;

/// <summary>Players who lean into the note: it grows brighter as it grows louder.</summary>
public sealed class Brass(Settings settings) : IInstrument
{
    private readonly double? _to = settings.Pitch("to");
    private readonly int _players = (int)settings.Number("players", 2);
    private readonly double _attack = settings.Number("attack", 0.035);
    private readonly double _release = settings.Number("release", 0.12);
    private readonly double _bright = settings.Number("bright", 1);
    private readonly bool _muted = settings.Number("muted", 0) > 0;

    public float[] Play(Note note)
    {
        var chance = new Noise(note.Seed);
        var sound = new float[Studio.Samples(note.Length + _release + 0.02)];
        var wave = new Wave(Math.Min(note.Pitch, _to ?? note.Pitch), (number, _) => 1 / Math.Pow(number, 0.8));
        for (var player = 0; player < _players; player++)
            Add(sound, wave, note, chance);
        return sound;
    }

    private void Add(float[] sound, Wave wave, Note note, Noise chance)
    {
        var late = _players > 1 ? chance.Between(0, 0.012) : 0;
        var tuning = _players > 1 ? Math.Pow(2, 4 * chance.Around() / 1200) : 1;
        var (first, second, cup) = (new Filter(note.Pitch), new Filter(note.Pitch), new Filter(1150, 1.6));
        var turns = chance.Between(0, 1);
        for (var i = Studio.Samples(late); i < sound.Length; i++)
        {
            var time = (double)i / Studio.Rate - late;
            var breath = Breath(time, note.Length);
            if (i % 16 == 0)
            {
                var cutoff = note.Pitch * (1 + 5.5 * _bright * breath * breath);
                first.Tune(cutoff, 0.6);
                second.Tune(cutoff * 1.3, 0.8);
            }

            turns += tuning * Lips(time, note) / Studio.Rate;
            var tone = second.Low(first.Low(wave.At(turns)));
            if (_muted)
                tone = 0.25f * tone + 1.4f * cup.Band(tone);
            sound[i] += (float)(tone * breath / _players);
        }
    }

    /// <summary>The lips find the note from just below, waver once it is long, and may slide on to another.</summary>
    private double Lips(double time, Note note)
    {
        var cents = -45 * Math.Exp(-time / 0.025) + 5 * Math.Clamp((time - 0.3) / 0.4, 0, 1) * Math.Sin(2 * Math.PI * 5.1 * time);
        return note.Pitch * Math.Pow((_to ?? note.Pitch) / note.Pitch, Smooth((time / note.Length - 0.35) / 0.5)) * Math.Pow(2, cents / 1200);
    }

    private double Breath(double time, double length)
    {
        var rise = time < _attack ? Smooth(time / _attack) : 1 - 0.22 * Smooth((time - _attack) / 0.15);
        return time > length ? rise * (1 - Smooth((time - length) / _release)) : rise;
    }

    private static double Smooth(double part) => 0.5 - 0.5 * Math.Cos(Math.PI * Math.Clamp(part, 0, 1));
}

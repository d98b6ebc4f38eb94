/*
 * Sums many decaying resonators with random pitch, ring, level and phase, then fades in the start
 * of the sum. Only the seed of the note is used: length and pitch come from the settings and
 * constants.
 */
namespace Assets.Sounds.Instruments;

/// <summary>A small cymbal under a soft stick: very many modes, the high ones gone first.</summary>
public sealed class Cymbal(Settings settings) : IInstrument
{
    private const int Modes = 90;

    private readonly double _ring = settings.Number("ring", 1.6);
    private readonly double _attack = settings.Number("attack", 0.006);

    public float[] Play(Note note)
    {
        var chance = new Noise(note.Seed);
        // The 1.1 matches the greatest random factor on a ring, so even the longest mode gets its
        // full 60 decibels of decay.
        var sound = new float[Studio.Samples(1.1 * _ring)];
        for (var mode = 0; mode < Modes; mode++)
        {
            // Spreads the modes by ratio from 420 to 7560 Hz, not by equal steps in hertz.
            var frequency = 420 * Math.Pow(18, chance.Between(0, 1));
            var ring = _ring * Math.Pow(420 / frequency, 0.45) * chance.Between(0.7, 1.1);
            var gain = 0.1 * chance.Between(0.4, 1) * Math.Min(1, frequency / 1500) / (1 + Math.Pow(frequency / 5000, 2));
            var swing = new Resonator(frequency, ring, gain, chance.Between(0, 2 * Math.PI));
            for (var i = 0; i < sound.Length; i++)
                sound[i] += (float)swing.Next();
        }

        // Random phases make the sum start away from zero; this rise from silence removes the
        // click.
        var attack = Studio.Samples(_attack);
        for (var i = 0; i < attack; i++)
            sound[i] *= (float)(0.5 - 0.5 * Math.Cos(Math.PI * i / attack));
        return sound;
    }
}

/*
 * Mixes filtered noise for the wires with two decaying resonators for the drum. Only the seed of
 * the note is used; pitch and length come from constants and settings.
 */
namespace Assets.Sounds.Instruments;

/// <summary>A small drum whose wires rattle after each stroke; struck softly it is a brush that taps.</summary>
public sealed class Snare(Settings settings) : IInstrument
{
    private readonly double _ring = settings.Number("ring", 0.11);
    private readonly double _attack = settings.Number("attack", 0.002);
    private readonly double _drum = settings.Gain("drum", -4);

    public float[] Play(Note note)
    {
        var noise = new Noise(note.Seed);
        var sound = new float[Studio.Samples(1.3 * _ring)];
        var (wires, air) = (new Filter(2100, 0.5), new Filter(5200));
        // Both start at phase 0, thus from silence, and the higher one is quieter and dies sooner.
        var (low, high) = (new Resonator(187, _ring, _drum), new Resonator(331, 0.7 * _ring, 0.5 * _drum));
        for (var i = 0; i < sound.Length; i++)
        {
            var time = (double)i / Studio.Rate;
            // The power of ten takes the noise down 60 decibels in _ring seconds, in step with the
            // low resonator.
            var rattle = air.Low(wires.Band(noise.Next())) * Math.Pow(10, -3 * time / _ring);
            sound[i] = (float)((rattle + low.Next() + high.Next()) * Math.Min(1, time / _attack));
        }

        return sound;
    }
}

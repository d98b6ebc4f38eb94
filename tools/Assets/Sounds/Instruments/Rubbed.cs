/*
 * Sends noise through two band filters in a row, roughens it with a second, slower noise and
 * shapes it with Swell. A pitch in the note takes the place of the setting "from", and the glide
 * runs only where "to" is set. The filters keep their state from sample to sample, so samples must
 * be made in order.
 */
namespace Assets.Sounds.Instruments;

/// <summary>Something drawn over something else, or moved fast through the air: noise around a pitch that may travel.</summary>
public sealed class Rubbed(Settings settings, double grain) : IInstrument
{
    private readonly double _from = settings.Pitch("from") ?? 1000;
    private readonly double? _to = settings.Pitch("to");
    private readonly double _peak = settings.Number("peak", 0.4);
    private readonly double _focus = settings.Number("focus", 0.9);
    private readonly double _grain = settings.Number("grain", grain);

    public float[] Play(Note note)
    {
        var noise = new Noise(note.Seed);
        var from = note.Pitch > 0 ? note.Pitch : _from;
        var sound = new float[Studio.Samples(note.Length)];
        var (first, second, weave) = (new Filter(from, _focus), new Filter(from, _focus), new Filter(130, 1));
        for (var i = 0; i < sound.Length; i++)
        {
            var at = (double)i / sound.Length;
            // Retuning every 32 samples is enough for a smooth glide and spares the cost of doing
            // it each time.
            if (i % 32 == 0 && _to is { } to)
            {
                // Glides by equal ratios: from 1000 to 4000 Hz it passes 2000 Hz halfway.
                var pitch = from * Math.Pow(to / from, at);
                first.Tune(pitch, _focus);
                second.Tune(pitch, _focus);
            }

            var threads = 1 + _grain * 12 * weave.Band(noise.Next());
            sound[i] = (float)(second.Band(first.Band(noise.Next())) * threads * Swell(at));
        }

        return sound;
    }

    /// <summary>From silence to full at the peak and back, without a corner.</summary>
    private double Swell(double at)
    {
        // With the peak at 0.4, both 0.2 and 0.7 give part 0.5 and half the full level. Since at
        // stays below 1, a peak of 0 or 1 never divides by zero.
        var part = at < _peak ? at / _peak : (1 - at) / (1 - _peak);
        return 0.5 - 0.5 * Math.Cos(Math.PI * part);
    }
}

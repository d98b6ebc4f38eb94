/*
 * Adds a sine, a weak octave above it and breath noise filtered around the same gliding pitch. The
 * note needs a pitch above zero, as the glide divides by it.
 */
namespace Assets.Sounds.Instruments;

/// <summary>A small pipe blown softly while its pitch glides.</summary>
public sealed class Whistle(Settings settings) : IInstrument
{
    private readonly double? _to = settings.Pitch("to");
    private readonly double _breath = settings.Gain("breath", -14);

    public float[] Play(Note note)
    {
        var noise = new Noise(note.Seed);
        var sound = new float[Studio.Samples(note.Length)];
        var air = new Filter(note.Pitch, 3);
        var turn = 0.0;
        for (var i = 0; i < sound.Length; i++)
        {
            var at = (double)i / sound.Length;
            var pitch = note.Pitch * Math.Pow((_to ?? note.Pitch) / note.Pitch, at);
            if (i % 32 == 0)
                air.Tune(pitch, 3);
            // Sums up the phase step by step; multiplying the current pitch by the time would bend
            // the glide.
            turn += 2 * Math.PI * pitch / Studio.Rate;
            var tone = Math.Sin(turn) + 0.08 * Math.Sin(2 * turn) + 4 * _breath * air.Band(noise.Next());
            // Silent at both ends and loudest at about 0.37 of the length.
            sound[i] = (float)(tone * Math.Pow(Math.Sin(Math.PI * Math.Pow(at, 0.7)), 2));
        }

        return sound;
    }
}

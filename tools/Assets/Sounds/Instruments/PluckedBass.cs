/*
 * Adds up the overtones of a string, each a decaying Resonator weighted by the place of the pluck
 * and by the body. Play then mixes in the noise of the finger and shapes both ends with LetGo,
 * which has to come last so that its fades cover everything. The note needs a pitch above zero,
 * since the overtone loop ends only when number * pitch reaches Highest.
 */
namespace Assets.Sounds.Instruments;

/// <summary>A thick gut string pulled by a fingertip; its middle overtones speak a moment later than the rest.</summary>
public sealed class PluckedBass(Settings settings) : IInstrument
{
    private const double Release = 0.07;
    private const double Highest = 2600;

    private readonly double _ring = settings.Number("ring", 1);
    private readonly double _bright = settings.Number("bright", 1);

    public float[] Play(Note note)
    {
        var chance = new Noise(note.Seed);
        // Low strings ring longer: at a setting of 1, 2.6 s at 55 Hz and about 2.1 s at 110 Hz.
        var ring = 2.6 * _ring * Math.Pow(55 / note.Pitch, 0.3);
        // A length of 0 means ring out; a longer note than the ring is cut to it. Release adds
        // room for the closing fade.
        var sound = new float[Studio.Samples(Math.Min(note.Length > 0 ? note.Length : ring, ring) + Release)];
        var place = 0.21 + 0.02 * chance.Around();
        for (var number = 1; number * note.Pitch < Highest; number++)
        {
            // Stiffness pushes high overtones slightly sharp: the tenth lies about 1 percent above
            // ten times the pitch.
            var frequency = number * note.Pitch * Math.Sqrt(1 + 0.0002 * number * number);
            // An overtone with a still point near the pluck is weak: at place 0.21 the fifth keeps
            // only 0.16 of its strength.
            var strength = Body(frequency) * Math.Abs(Math.Sin(Math.PI * number * place)) / Math.Pow(number, 1.25 - 0.25 * _bright);
            var fades = ring / (1 + 0.28 * (number - 1));
            Add(sound, frequency, fades, strength);
            // The opposed swing starts in step and takes away 0.6, so the overtone begins at 0.4
            // and grows as this one dies within 0.12 s.
            if (number > 2)
                Add(sound, frequency, 0.12, -0.6 * strength);
        }

        Finger(sound, chance);
        LetGo(sound);
        return sound;
    }

    /// <summary>A wooden box of this size hardly carries the lowest tones; the ear adds them from the overtones.</summary>
    private static double Body(double frequency) => 1.6 * frequency * frequency / (frequency * frequency + 95 * 95);

    private static void Add(float[] sound, double frequency, double ring, double strength)
    {
        var swing = new Resonator(frequency, ring, strength);
        // After 1.3 rings the swing is 78 decibels down, so the rest is not worth computing.
        var length = Math.Min(sound.Length, Studio.Samples(1.3 * ring));
        for (var i = 0; i < length; i++)
            sound[i] += (float)swing.Next();
    }

    private static void Finger(float[] sound, Noise chance)
    {
        var skin = new Filter(480, 0.8);
        var length = Math.Min(sound.Length, Studio.Samples(0.025));
        for (var i = 0; i < length; i++)
            sound[i] += 0.5f * skin.Band(chance.Next()) * MathF.Sin(MathF.PI * i / length);
    }

    private static void LetGo(float[] sound)
    {
        var release = Math.Min(sound.Length, Studio.Samples(Release));
        // Counts from the end backwards, so the very last sample becomes zero.
        for (var i = 0; i < release; i++)
            sound[^(i + 1)] *= (float)(0.5 - 0.5 * Math.Cos(Math.PI * i / release));
        var attack = Math.Min(sound.Length, Studio.Samples(0.004));
        for (var i = 0; i < attack; i++)
            sound[i] *= (float)i / attack;
    }
}

/*
 * Turns a Material into sound: Blow makes a short push, and Ring feeds it to one Resonator for
 * each mode and adds the result to a shared buffer. The modes of the ground follow with a blow of
 * their own, and LetGo fades notes that have a length. Play keeps no state between notes, so an
 * equal note gives an equal sound.
 */
namespace Assets.Sounds.Instruments;

/// <summary>A thing that is hit and rings in its own modes.</summary>
public sealed class Struck(Material material, Settings settings) : IInstrument
{
    private const double Release = 0.08;

    private readonly double _hard = settings.Number("hard", 1);
    private readonly double _ring = settings.Number("ring", 1);
    private readonly double _ground = settings.Gain("ground");

    public float[] Play(Note note)
    {
        // One random stream serves the whole note, so adding or moving a draw changes all that
        // follow it.
        var chance = new Noise(note.Seed);
        var pitch = note.Pitch > 0 ? note.Pitch : material.Pitch;
        // With Shortening 0.5, a note two octaves above the material's pitch rings half as long.
        var ring = _ring * Math.Pow(material.Pitch / pitch, material.Shortening);
        // DefaultIfEmpty gives 0 for a material without ground, where Max alone would throw.
        var longest = Math.Max(material.Modes.Max(mode => mode.Ring) * ring, material.Ground.Select(mode => mode.Ring).DefaultIfEmpty().Max());
        var sound = new float[Studio.Samples(note.Length > 0 ? Math.Min(1.3 * longest, note.Length + Release) : 1.3 * longest) + 1];

        var blow = Blow(material.Touch / _hard, chance);
        foreach (var mode in material.Modes)
            Ring(sound, blow, mode.Ratio * pitch * (1 + 0.015 * material.Chance * chance.Around()), mode.Ring * ring, Uneven(mode, chance));

        // Ground ratios are already hertz, so neither the pitch of the note nor the ring setting
        // touches them.
        blow = material.Ground.Length == 0 ? [] : Blow(material.GroundTouch / _hard, chance);
        foreach (var mode in material.Ground)
            Ring(sound, blow, mode.Ratio * (1 + 0.03 * chance.Around()), mode.Ring, _ground * Uneven(mode, chance));

        if (note.Length > 0)
            LetGo(sound, note.Length);
        return sound;
    }

    private double Uneven(Mode mode, Noise chance) => Level.Factor(mode.Gain + 3 * material.Chance * chance.Around());

    /// <summary>The push of the striker: a bump as long as the touch, rough or smooth.</summary>
    private float[] Blow(double touch, Noise chance)
    {
        // At least two samples, so that a very short or hard touch still makes a push.
        var blow = new float[Math.Max(2, Studio.Samples(touch))];
        var sum = 0.0;
        for (var i = 0; i < blow.Length; i++)
        {
            var bump = Math.Pow(Math.Sin(Math.PI * (i + 0.5) / blow.Length), 2);
            sum += bump;
            blow[i] = (float)(bump * (1 - material.Rough + material.Rough * 3 * chance.Next()));
        }

        // Dividing by the sum of the smooth bump keeps the total push alike for short and long
        // touches; a longer one only dulls the high modes.
        for (var i = 0; i < blow.Length; i++)
            blow[i] /= (float)sum;
        return blow;
    }

    private static void Ring(float[] sound, float[] blow, double frequency, double ring, double gain)
    {
        // Leaves out modes close to or above half the sample rate, which would fold back as false
        // tones.
        if (frequency > Studio.Rate * 0.4)
            return;

        var swing = new Resonator(frequency, ring);
        var length = Math.Min(sound.Length, Studio.Samples(1.3 * ring) + blow.Length);
        for (var i = 0; i < length; i++)
            sound[i] += (float)swing.Next(i < blow.Length ? gain * blow[i] : 0);
    }

    private static void LetGo(float[] sound, double after)
    {
        // If the sound has already ended before the note does, start lies past the end and nothing
        // is faded.
        var start = Studio.Samples(after);
        for (var i = start; i < sound.Length; i++)
            sound[i] *= (float)(0.5 + 0.5 * Math.Cos(Math.PI * (i - start) / (sound.Length - start)));
    }
}

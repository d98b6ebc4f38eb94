/*
 * Builds the creak from very short wooden knocks, each played by Struck and mixed into one buffer,
 * which crowd together and grow louder towards the middle of the note.
 */
namespace Assets.Sounds.Instruments;

/// <summary>An old hinge: wood that sticks and slips, faster and slower as the lid moves.</summary>
public sealed class Creak(Settings settings) : IInstrument
{
    private readonly double _slow = settings.Number("slow", 38);
    private readonly double _fast = settings.Number("fast", 95);
    private readonly Struck _board = new(Material.Wood, settings);

    public float[] Play(Note note)
    {
        var chance = new Noise(note.Seed);
        // The extra 0.1 s leaves room for the last knock, which lasts about 1.3 * 0.05 = 0.065 s
        // at a ring of 1.
        var sound = new float[Studio.Samples(note.Length + 0.1)];
        for (var time = 0.0; time < note.Length;)
        {
            var arc = Math.Sin(Math.PI * time / note.Length);
            // Length 0 lets each knock ring out, and the sample position in the seed makes each
            // differ from the last.
            var slip = _board.Play(note with { Length = 0, Pitch = note.Pitch * (1 + 0.12 * arc), Seed = note.Seed + (uint)(time * Studio.Rate) });
            var (start, gain) = (Studio.Samples(time), (float)(arc * chance.Between(0.5, 1)));
            for (var i = 0; i < slip.Length && start + i < sound.Length; i++)
                sound[start + i] += slip[i] * gain;
            // With the defaults, knocks lie about 1/38 s apart at the ends and 1/95 s in the
            // middle.
            time += (1 + 0.18 * chance.Around()) / (_slow + (_fast - _slow) * arc);
        }

        return sound;
    }
}

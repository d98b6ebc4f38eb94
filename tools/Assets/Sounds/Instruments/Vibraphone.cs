/*
 * Lets Struck play the bar and then varies its loudness slowly, between 0.64 and 1 with the
 * default depth.
 */
namespace Assets.Sounds.Instruments;

/// <summary>Metal bars over pipes that a slow motor opens and closes.</summary>
public sealed class Vibraphone(Settings settings) : IInstrument
{
    private readonly double _speed = settings.Number("motor", 4.2);
    private readonly double _depth = settings.Number("depth", 0.18);
    private readonly Struck _bars = new(Material.Vibraphone, settings);

    public float[] Play(Note note)
    {
        var sound = _bars.Play(note);
        for (var i = 0; i < sound.Length; i++)
        {
            // Counts from the start of the track, not of the note, so overlapping notes pulse
            // together as if on one motor.
            var time = note.Time + (double)i / Studio.Rate;
            sound[i] *= (float)(1 - _depth + _depth * Math.Sin(2 * Math.PI * _speed * time));
        }

        return sound;
    }
}

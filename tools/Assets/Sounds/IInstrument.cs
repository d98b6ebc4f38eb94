namespace Assets.Sounds;

public interface IInstrument
{
    /// <summary>The note from its first sample until it has died away, in mono. Its gain and place are the mixer's business.</summary>
    float[] Play(Note note);
}

namespace Assets.Sounds;

/// <summary>A finished recording, samples from -1 to 1.</summary>
public sealed record Take(float[] Left, float[] Right)
{
    public bool IsMono => Left.AsSpan().SequenceEqual(Right);
}

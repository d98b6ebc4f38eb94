namespace Engine;

/// <summary>A band of light that runs over the image.</summary>
public sealed class Shine : Effect
{
    /// <summary>Place of the band from 0 to 1; at both ends it can't be seen.</summary>
    public float Factor { get; set => Set(ref field, value); }

    /// <summary>Length of one run in seconds.</summary>
    public double Seconds { get; set; } = 0.7;

    /// <summary>Pause between two runs; below 0 it runs once.</summary>
    public double Pause { get; set; } = -1;

    public void Play(bool restart = true) { }

    public void Stop(bool reset = true) { }
}

namespace Core;

/// <summary>How much of something is reached.</summary>
public readonly record struct Progress(int Current, int Required)
{
    public static readonly Progress EmptyProgress = new(0, 0);

    public bool IsComplete => Current >= Required;
    public bool Exists => Required > 0;

    /// <summary>From 0 to 1. Nothing of nothing is 0, something of nothing is 1.</summary>
    public float Normalized
    {
        get
        {
            var share = (float)Current / Required;
            return float.IsNaN(share) ? 0 : Math.Clamp(share, 0, 1);
        }
    }
}

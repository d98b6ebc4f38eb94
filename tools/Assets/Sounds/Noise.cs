namespace Assets.Sounds;

/// <summary>Chance that turns out the same on every machine, so a recipe always gives the same file.</summary>
public sealed class Noise(uint seed)
{
    private uint _state = (seed * 2654435761u) ^ 0x9E3779B9u | 1u;

    /// <summary>White noise from -1 to 1.</summary>
    public float Next() => (int)NextSeed() * (1f / int.MaxValue);

    /// <summary>For another chance that goes its own way.</summary>
    public uint NextSeed()
    {
        _state ^= _state << 13;
        _state ^= _state >> 17;
        _state ^= _state << 5;
        return _state;
    }

    /// <summary>Mostly near 0, seldom beyond 1 to either side.</summary>
    public double Around() => (Next() + Next() + Next()) / 1.7;

    public double Between(double low, double high) => low + (high - low) * (Next() + 1) / 2;

    /// <summary>A number that stands for a text, the same in every run.</summary>
    public static uint Seed(string text)
    {
        var hash = 2166136261u;
        foreach (var letter in text)
            hash = (hash ^ letter) * 16777619u;
        return hash;
    }
}

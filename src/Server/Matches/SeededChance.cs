namespace Server.Matches;

/// <summary>The same chance again for the same seed, for tests and measurements.</summary>
public sealed class SeededChance(int seed) : IChance
{
    private readonly Random _random = new(seed);

    public int Next(int limit) => _random.Next(limit);
}

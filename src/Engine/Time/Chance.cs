namespace Engine;

/// <summary>All chance that only looks matter for: shakes, sparks, idle gestures. Seeded, so that a test sees the same each time.</summary>
public sealed class Chance(int seed)
{
    private readonly Random _random = new(seed);

    public float Between(float least, float most) => least + (most - least) * _random.NextSingle();

    /// <summary>A whole number from <paramref name="least"/> up to, but not including, <paramref name="end"/>.</summary>
    public int Between(int least, int end) => _random.Next(least, end);

    public T Pick<T>(IReadOnlyList<T> items) => items[_random.Next(items.Count)];
}

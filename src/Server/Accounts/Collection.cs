namespace Server.Accounts;

/// <summary>The dice and cups that a player has found, in parts or whole.</summary>
public sealed record Collection
{
    /// <summary>By the number of the item.</summary>
    public IReadOnlyDictionary<int, int> Parts { get; init; } = new Dictionary<int, int>();

    public int PartsOf(int item) => Parts.GetValueOrDefault(item);

    public Collection With(int item, int parts) => this with { Parts = new Dictionary<int, int>(Parts) { [item] = parts } };
}

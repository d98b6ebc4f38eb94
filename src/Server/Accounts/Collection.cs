using Server.Settings;

namespace Server.Accounts;

/// <summary>The dice and cups that a player has found, in parts or whole. Items stand here by their numbers.</summary>
public sealed record Collection
{
    /// <summary>The die and the cup he throws.</summary>
    public int Dice { get; init; } = 101;

    public int Cup { get; init; } = 201;

    public IReadOnlyDictionary<int, int> Parts { get; init; } = new Dictionary<int, int>();

    /// <summary>Items that the player has looked at since they were whole.</summary>
    public IReadOnlyList<int> Seen { get; init; } = [];

    public int PartsOf(int item) => Parts.GetValueOrDefault(item);

    public Collection With(int item, int parts) => this with { Parts = new Dictionary<int, int>(Parts) { [item] = parts } };

    /// <summary>Whether the player has all parts; some items are everybody's from the start.</summary>
    public bool Has(ChestSettings.Item item) => PartsOf(item.Id) >= item.Parts;

    public bool IsNew(ChestSettings.Item item) => item.Parts > 0 && Has(item) && !Seen.Contains(item.Id);
}

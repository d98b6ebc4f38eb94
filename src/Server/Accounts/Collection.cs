namespace Server.Accounts;

/// <summary>The dice and cups of a player. Items stand here by their ids in the settings.</summary>
public sealed record Collection
{
    /// <summary>The die and the cup he throws.</summary>
    public int Dice { get; init; } = 101;

    public int Cup { get; init; } = 201;

    /// <summary>How many parts he has of each item.</summary>
    public IReadOnlyDictionary<int, int> Parts { get; init; } = new Dictionary<int, int>();

    /// <summary>Items he has got and not looked at yet.</summary>
    public IReadOnlyList<int> Unseen { get; init; } = [];
}

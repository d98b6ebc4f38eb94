namespace Protocol.Settings;

/// <summary>All kinds of chests by their name.</summary>
public sealed record ChestKinds(IReadOnlyDictionary<string, ChestKind> Settings);

/// <summary>What the client knows of a kind of chest.</summary>
public sealed record ChestKind(
    string Name,
    int MinChipsReward,
    int MaxChipsReward,
    int MinPowerDiceReward,
    int MaxPowerDiceReward,
    int PartsReward,
    IReadOnlyList<GuaranteedParts> GuaranteedParts);

public sealed record GuaranteedParts(string Rarity, int Count);

/// <summary>The steps of the free rewards.</summary>
public sealed record FreeRewardList(IReadOnlyList<Reward> Rewards);

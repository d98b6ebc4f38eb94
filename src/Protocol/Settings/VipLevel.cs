using System.Text.Json.Serialization;

namespace Protocol.Settings;

/// <summary>A level of the VIP club; <paramref name="VipPoints"/> is the way to it from the level below.</summary>
public sealed record VipLevel(
    [property: JsonPropertyName("VIPLvl")] int Level,
    IReadOnlyList<VipPerk> Perks,
    IReadOnlyList<Reward> FreeChestRewards,
    IReadOnlyList<Reward> LevelRewards,
    int VipPoints);

/// <summary>A right of the members of a level; -1 where there is no number to it.</summary>
/// <param name="Key">One of <see cref="VipConst"/>, or one that is only shown.</param>
public sealed record VipPerk([property: JsonPropertyName("stringKey")] string Key, [property: JsonPropertyName("value")] int Value);

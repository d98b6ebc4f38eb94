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
public sealed record VipPerk([property: JsonPropertyName("stringKey")] string Key, [property: JsonPropertyName("value")] int Value)
{
    /// <summary>One more league star for a won duel.</summary>
    public const string AdditionalLadderStar = "AdditionalLadderStar";

    /// <summary>One more chest may open meanwhile.</summary>
    public const string AdditionalChestSlot = "AdditionalChestSlot";
    public const string RemoveInterstitial = "RemoveInterstitial";

    /// <summary>Per cent of a lost duel's stake that come back.</summary>
    public const string DuelCoefficient = "DuelCoeff";
}

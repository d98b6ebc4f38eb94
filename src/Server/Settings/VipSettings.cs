using System.Text.Json.Serialization;

namespace Server.Settings;

/// <summary>The levels of the VIP club, ascending from 1.</summary>
public sealed record VipSettings(IReadOnlyList<VipSettings.Level> Levels)
{
    /// <summary>A level; <paramref name="VipPoints"/> is the way to it from the level below.</summary>
    public sealed record Level(
        [property: JsonPropertyName("VIPLvl")] int VipLevel,
        IReadOnlyList<Perk> Perks,
        IReadOnlyList<Reward> FreeChestRewards,
        IReadOnlyList<Reward> LevelRewards,
        int VipPoints);

    /// <summary>A right of the members of a level; -1 where there is no number to it.</summary>
    public sealed record Perk(
        [property: JsonPropertyName("stringKey")] string Key,
        [property: JsonPropertyName("value")] int Value);

    public const string AdditionalLadderStar = "AdditionalLadderStar";
    public const string AdditionalChestSlot = "AdditionalChestSlot";
    public const string RemoveInterstitial = "RemoveInterstitial";
    public const string DuelCoefficient = "DuelCoeff";

    /// <summary>The perk as the level itself lists it, or null.</summary>
    public Perk? PerkAt(int level, string key) =>
        Levels.FirstOrDefault(one => one.VipLevel == level)?.Perks.FirstOrDefault(perk => perk.Key == key);

    internal void Check(SettingsCheck check)
    {
        check.That(Levels.Count > 0, "levels", "must not be empty");
        for (var index = 0; index < Levels.Count; index++)
        {
            check.That(Levels[index].VipLevel == index + 1, $"levels[{index}].VIPLvl", $"must be {index + 1}");
            check.That(index == 0 || Levels[index].VipPoints > 0, $"levels[{index}].VipPoints", "must be above 0");
        }
    }
}

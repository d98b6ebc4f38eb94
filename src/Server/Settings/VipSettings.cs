using Protocol;

namespace Server.Settings;

/// <summary>The levels of the VIP club, ascending from 1.</summary>
public sealed record VipSettings(IReadOnlyList<VipLevel> Levels)
{
    /// <summary>Whoever has reached a level that has been taken away since is on the last one; null for 0.</summary>
    public VipLevel? At(int level) => Levels.LastOrDefault(one => one.Level <= level);

    /// <summary>The perk as the level itself lists it, or null.</summary>
    public VipPerk? PerkAt(int level, string key) => At(level)?.Perks.FirstOrDefault(perk => perk.Key == key);

    /// <summary>As players see them. Where no adverts come between matches, nobody is promised to be spared them.</summary>
    public IReadOnlyList<VipLevel> Shown(bool withAdverts) =>
        [.. Levels.Select(level => level with { Perks = [.. level.Perks.Where(perk => withAdverts || perk.Key != VipConst.NoAds)] })];

    internal void Check(SettingsCheck check)
    {
        check.That(Levels.Count > 0, "levels", "must not be empty");
        for (var index = 0; index < Levels.Count; index++)
        {
            check.That(Levels[index].Level == index + 1, $"levels[{index}].VIPLvl", $"must be {index + 1}");
            check.That(index == 0 || Levels[index].VipPoints > 0, $"levels[{index}].VipPoints", "must be above 0");
        }
    }
}

using Protocol;
using Protocol.Settings;

namespace Server.Settings;

/// <summary>Chests and what is in them, free gifts, and the collection of dice and cups.</summary>
public sealed record ChestSettings(
    IReadOnlyDictionary<string, ChestKind> Settings,
    ChestSettings.OpeningRules ChestRules,
    FreeRewardList FreeRewards,
    Reward Invitation,
    ChestSettings.CollectionRules Collection)
{
    /// <summary>So many chests or parts at most come at a time.</summary>
    internal const int MostThings = 1000;

    private static readonly string[] _kinds = ["wooden", "copper", "silver", "golden", "royal"];
    private static readonly string[] _rarities = ["common", "rare", "epic"];

    public sealed record OpeningRules(
        IReadOnlyDictionary<string, int> UnlockMinutes,
        int MinutesPerGold,
        int AdvertMinutes,
        FreeChest Free,
        IReadOnlyDictionary<string, double> PartRarity,
        IReadOnlyDictionary<string, int> DuplicateChips);

    /// <summary>The chest that comes back by itself, and at once for a player who cannot pay the smallest bet.</summary>
    public sealed record FreeChest(int EveryMinutes, IReadOnlyList<int> Chips, int AtOnceBelowChips);

    public sealed record CollectionRules(
        IReadOnlyList<Item> Items,
        IReadOnlyDictionary<string, Reward> Complete,
        Reward OwnedAgain)
    {
        /// <summary>Names differ in all but the two digits at their end: "Dice/dice_08", "D/07", "02".</summary>
        public Item? ItemOf(RewardType type, string name)
        {
            var isCup = type == RewardType.Cup || (type == RewardType.CollectionItem && name.Contains("cup", StringComparison.OrdinalIgnoreCase));
            return int.TryParse(name[Math.Max(0, name.Length - 2)..], out var number) ? Items.FirstOrDefault(item => item.Id == (isCup ? 200 : 100) + number) : null;
        }
    }

    /// <summary>A die (101 and up) or a cup (201 and up); without parts it is owned from the start.</summary>
    public sealed record Item(int Id, string Rarity, int Parts);

    /// <summary>What a reward's name says of its chest: "ChestPreview/golden" is a golden one.</summary>
    public static string KindOf(string name) => name[(name.LastIndexOf('/') + 1)..].ToLowerInvariant();

    /// <summary>What players may know of each kind, the free chest among them.</summary>
    public ChestKinds Kinds() => new(new Dictionary<string, ChestKind>(Settings)
    {
        ["free"] = new("free", ChestRules.Free.Chips[0], ChestRules.Free.Chips[1], 0, 0, 0, []),
    });

    /// <summary>Gold for opening a chest that still has to wait so long.</summary>
    public int GoldToOpenNow(TimeSpan left) =>
        left <= TimeSpan.Zero ? 0 : (int)Math.Ceiling(left.TotalMinutes / ChestRules.MinutesPerGold);

    /// <summary>When opening a chest at once gets cheaper, or needs nothing any more; null while its clock stands.</summary>
    public DateTimeOffset? NextPriceOrReady(Accounts.Chest chest, DateTimeOffset today) =>
        chest.ReadyAt?.AddMinutes(-ChestRules.MinutesPerGold * Math.Max(0, GoldToOpenNow(chest.Left(today)) - 1));

    internal void Check(SettingsCheck check)
    {
        // Players have such chests, and their game has pictures of no others.
        check.Names("Settings", Settings.Keys, _kinds);
        check.Names("chestRules.unlockMinutes", ChestRules.UnlockMinutes.Keys, _kinds);
        check.Names("chestRules.partRarity", ChestRules.PartRarity.Keys, _rarities);
        check.Names("chestRules.duplicateChips", ChestRules.DuplicateChips.Keys, _rarities);
        check.Names("collection.complete", Collection.Complete.Keys, _rarities);
        foreach (var (key, kind) in Settings)
        {
            check.That(_kinds.Contains(key), "Settings", $"has \"{key}\"; there are only {string.Join(", ", _kinds)}");
            check.Each($"Settings.{key}.GuaranteedParts", kind.GuaranteedParts, parts => _rarities.Contains(parts.Rarity.ToLowerInvariant()), $"Rarity must be one of {string.Join(", ", _rarities)}");
            check.That(key == kind.Name && !key.Any(char.IsUpper), $"Settings.{key}.Name", "must be the key, in lower case");
            check.Range($"Settings.{key}.MaxChipsReward", kind.MinChipsReward, kind.MaxChipsReward);
            check.Count($"Settings.{key}.PartsReward", kind.PartsReward, MostThings);
            foreach (var parts in kind.GuaranteedParts)
                check.Count($"Settings.{key}.GuaranteedParts, {parts.Rarity}: Count", parts.Count, MostThings);
            check.Range($"Settings.{key}.MaxPowerDiceReward", kind.MinPowerDiceReward, kind.MaxPowerDiceReward);
        }

        check.That(ChestRules.MinutesPerGold > 0, "chestRules.minutesPerGold", "must be above 0");
        check.Lasts("chestRules.free.everyMinutes", ChestRules.Free.EveryMinutes / 1440.0);
        check.That(ChestRules.Free.Chips is [var least, var most] && least <= most, "chestRules.free.chips", "must be [least, most]");
        check.That(FreeRewards.Rewards.Count > 0, "freeRewards.Rewards", "must not be empty");
        check.Unique("collection.items", Collection.Items, item => item.Id);
    }
}

using Protocol.Lobby;

namespace Server.Settings;

/// <summary>The season pass: its rows of rewards as the client reads them, and the rules by which it runs.</summary>
/// <param name="FurtherSeasons">Those that follow the first one, which then comes again.</param>
public sealed record SeasonSettings(SeasonPass Season, IReadOnlyList<SeasonSettings.Variant> FurtherSeasons, SeasonSettings.PassRules SeasonRules)
{
    /// <summary>A season is like the first one but for its pictures and a few things that are found in it alone.</summary>
    /// <param name="Banner">Sells its pass in the shop and in the lobby.</param>
    /// <param name="Rewards">They take the places of those with the same ids.</param>
    public sealed record Variant(string Address, string Banner, IReadOnlyList<SeasonReward> Rewards);

    /// <param name="PassAgainGold">What is paid for a pass that the player has already, by the kind of pass.</param>
    public sealed record PassRules(
        int Days,
        int FirstLevelPoints,
        int MorePointsPerLevel,
        int AdvertHours,
        IReadOnlyDictionary<PremiumPassTypes, int> PassAgainGold)
    {
        /// <summary>What it takes to get from a level to the next.</summary>
        public int PointsToNext(int level) => FirstLevelPoints + ((level - 1) * MorePointsPerLevel);
    }

    /// <summary>All seasons, in the order in which they take turns.</summary>
    public IReadOnlyList<SeasonPass> Turns() => [Season, .. FurtherSeasons.Select(Like)];

    /// <summary>The banner of a season's pass; null where it is the one in the shop's own settings.</summary>
    public string? BannerOf(SeasonPass season) => FurtherSeasons.FirstOrDefault(one => one.Address == season.MainScreenElementAddress)?.Banner;

    internal void Check(SettingsCheck check)
    {
        check.Lasts("seasonRules.days", SeasonRules.Days);
        check.That(SeasonRules.FirstLevelPoints > 0, "seasonRules.firstLevelPoints", "must be above 0");
        for (var index = 0; index < Season.Rows.Count; index++)
            check.That(Season.Rows[index].Level == index + 1, $"season.BattlePassRewards[{index}].level", $"must be {index + 1}");
        var rewards = Season.Rows.SelectMany(row => row.FreeRewards.Concat(row.GoldRewards)).ToList();
        check.Unique("season.BattlePassRewards", rewards, reward => reward.Id);
        check.BothCurrencies("season.Prices", Season.Prices);
        check.BothCurrencies("season.ElitePrices", Season.ElitePrices);
        check.Unique("furtherSeasons", Turns(), season => season.MainScreenElementAddress);
        for (var index = 0; index < FurtherSeasons.Count; index++)
            check.Each($"furtherSeasons[{index}].rewards", FurtherSeasons[index].Rewards, one => rewards.Any(reward => reward.Id == one.Id), "is in no row of the first season");
    }

    private SeasonPass Like(Variant variant)
    {
        return Season with
        {
            MainScreenElementAddress = variant.Address,
            Rows = [.. Season.Rows.Select(row => row with { FreeRewards = Own(row.FreeRewards), GoldRewards = Own(row.GoldRewards) })],
        };

        IReadOnlyList<SeasonReward> Own(IReadOnlyList<SeasonReward> rewards) =>
            [.. rewards.Select(reward => variant.Rewards.FirstOrDefault(one => one.Id == reward.Id) ?? reward)];
    }
}

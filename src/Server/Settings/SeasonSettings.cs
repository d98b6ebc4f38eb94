using System.Text.Json.Serialization;
using Protocol;

namespace Server.Settings;

/// <summary>The season pass: its rows of rewards as the client reads them, and the rules by which it runs.</summary>
public sealed record SeasonSettings(SeasonSettings.Pass Season, SeasonSettings.PassRules SeasonRules)
{
    public sealed record Pass(
        [property: JsonPropertyName("BattlePassRewards")] IReadOnlyList<Row> Rows,
        string MainScreenElementAddress,
        string BundleId,
        IReadOnlyDictionary<string, decimal> Prices,
        string EliteBundleId,
        IReadOnlyDictionary<string, decimal> ElitePrices);

    public sealed record Row(
        [property: JsonPropertyName("level")] int Level,
        [property: JsonPropertyName("free_rewards")] IReadOnlyList<PassReward> FreeRewards,
        [property: JsonPropertyName("gold_rewards")] IReadOnlyList<PassReward> GoldRewards,
        [property: JsonPropertyName("ad_dobrix_points")] int AdvertPoints);

    public sealed record PassReward(
        [property: JsonPropertyName("id")] int Id,
        [property: JsonPropertyName("type")] RewardType Type,
        [property: JsonPropertyName("name")] string Name,
        [property: JsonPropertyName("value")] int Value,
        [property: JsonPropertyName("exclusive")] bool Exclusive,
        [property: JsonPropertyName("claimed")] bool Claimed);

    public sealed record PassRules(int Days, int FirstLevelPoints, int MorePointsPerLevel, int AdvertHours);

    internal void Check(SettingsCheck check)
    {
        check.That(SeasonRules.Days > 0, "seasonRules.days", "must be above 0");
        check.That(SeasonRules.FirstLevelPoints > 0, "seasonRules.firstLevelPoints", "must be above 0");
        for (var index = 0; index < Season.Rows.Count; index++)
            check.That(Season.Rows[index].Level == index + 1, $"season.BattlePassRewards[{index}].level", $"must be {index + 1}");
        check.Unique("season.BattlePassRewards", [.. Season.Rows.SelectMany(row => row.FreeRewards.Concat(row.GoldRewards))], reward => reward.Id);
        check.BothCurrencies("season.Prices", Season.Prices);
        check.BothCurrencies("season.ElitePrices", Season.ElitePrices);
    }
}

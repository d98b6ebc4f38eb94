using System.Text.Json.Serialization;

namespace Protocol.Settings;

/// <summary>A season with its rows of rewards, lowest level first.</summary>
/// <param name="MainScreenElementAddress">The season's name, with which those of its pictures begin.</param>
/// <param name="BundleId">The golden pass as a product of the store.</param>
public sealed record SeasonPass(
    [property: JsonPropertyName("BattlePassRewards")] IReadOnlyList<SeasonRow> Rows,
    string MainScreenElementAddress,
    string BundleId,
    IReadOnlyDictionary<string, decimal> Prices,
    string EliteBundleId,
    IReadOnlyDictionary<string, decimal> ElitePrices);

/// <param name="AdvertPoints">What an advert brings on the way to this level.</param>
public sealed record SeasonRow(
    [property: JsonPropertyName("level")] int Level,
    [property: JsonPropertyName("free_rewards")] IReadOnlyList<SeasonReward> FreeRewards,
    [property: JsonPropertyName("gold_rewards")] IReadOnlyList<SeasonReward> GoldRewards,
    [property: JsonPropertyName("ad_dobrix_points")] int AdvertPoints);

public sealed record SeasonReward(
    [property: JsonPropertyName("id")] int Id,
    [property: JsonPropertyName("type")] RewardType Type,
    [property: JsonPropertyName("name")] string Name,
    [property: JsonPropertyName("value")] int Value,
    [property: JsonPropertyName("exclusive")] bool Exclusive,
    [property: JsonPropertyName("claimed")] bool Claimed);

using System.Text.Json.Serialization;

namespace Protocol.Settings;

/// <summary>A chain of gifts without an end.</summary>
/// <param name="MainChainStartIndex">Where it goes on after the last one; what lies before is met only once.</param>
public sealed record EndlessRewardsConfig(IReadOnlyList<EndlessReward> Chain, int MainChainStartIndex)
{
    public int Next(int index) => index + 1 < Chain.Count ? index + 1 : MainChainStartIndex;
}

/// <param name="ProductId">What has to be bought for it.</param>
public sealed record EndlessReward(
    IReadOnlyList<Reward> Rewards,
    ChainItemType ChainItemType = ChainItemType.Free,
    [property: JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)] string? ProductId = null,
    [property: JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)] IReadOnlyDictionary<string, decimal>? Prices = null);

/// <summary>How a gift of the chain is had.</summary>
public enum ChainItemType { Free = 0, Purchase = 1, Advertisement = 2 }

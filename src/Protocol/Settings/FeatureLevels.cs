using System.Text.Json.Serialization;

namespace Protocol.Settings;

/// <summary>Which feature and which bet opens at which level.</summary>
public sealed record FeatureLevels(
    [property: JsonPropertyName("features")] IReadOnlyList<FeatureLevel> Features,
    [property: JsonPropertyName("betLevels")] IReadOnlyList<BetLevel> BetLevels)
{
    /// <summary>Whether a player of this level may use the feature; one that is not named is open to all.</summary>
    public bool IsOpen(FeatureType feature, int level) =>
        Features.All(one => one.FeatureType != feature || one.UnlockLevel <= level);
}

public sealed record FeatureLevel(
    [property: JsonPropertyName("featureType")] FeatureType FeatureType,
    [property: JsonPropertyName("unlockLevel")] int UnlockLevel);

public sealed record BetLevel([property: JsonPropertyName("bet")] int Bet, [property: JsonPropertyName("unlockLevel")] int UnlockLevel);

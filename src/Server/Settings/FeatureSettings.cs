using System.Text.Json.Serialization;
using Protocol;

namespace Server.Settings;

/// <summary>Which feature and which bet opens at which level; the client gets this text as it is.</summary>
public sealed record FeatureSettings(
    [property: JsonPropertyName("features")] IReadOnlyList<FeatureSettings.Feature> Features,
    [property: JsonPropertyName("betLevels")] IReadOnlyList<FeatureSettings.BetLevel> BetLevels)
{
    public sealed record Feature(
        [property: JsonPropertyName("featureType")] FeatureType FeatureType,
        [property: JsonPropertyName("unlockLevel")] int UnlockLevel);

    public sealed record BetLevel(
        [property: JsonPropertyName("bet")] int Bet,
        [property: JsonPropertyName("unlockLevel")] int UnlockLevel);

    /// <summary>Whether a player of this level may use the feature; one that is not named is open to all.</summary>
    public bool IsOpen(FeatureType feature, int level) =>
        Features.All(one => one.FeatureType != feature || one.UnlockLevel <= level);

    internal void Check(SettingsCheck check)
    {
        check.Unique("features", Features, feature => feature.FeatureType);
        check.That(Features.Any(one => one.FeatureType == FeatureType.RiskGame), "features", "must name RiskGame, since the client has no level of its own for it");
    }
}

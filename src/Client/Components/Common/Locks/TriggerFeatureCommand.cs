namespace Components.Common;

/// <summary>
/// Looks whether a feature is open at the player's level, and tells those who show it. A feature that is locked will
/// show how it opens, also if it was open before.
/// </summary>
public sealed class TriggerFeatureCommand(IFeatureLockLevels features, IPlayerGlobalData player) : ICommand<FeatureType, bool, bool>
{
    /// <returns>Whether it is open.</returns>
    public bool Execute(FeatureType featureType, bool animate)
    {
        var feature = features.GetFeature(featureType);
        var unlocked = player.Level >= feature.UnlockLevel;
        feature.TriggerUnlock(new FeatureUnlockData(unlocked, animate && unlocked));
        if (!unlocked || animate)
            features.SetFeatureViewed(featureType, player.PlayerId, unlocked);
        return unlocked;
    }
}

namespace Components.Common;

public interface IFeatureLockLevels
{
    /// <summary>A feature that the server hasn't named is open to everybody.</summary>
    Feature GetFeature(FeatureType type);

    IReadOnlyDictionary<FeatureType, Feature> GetAllFeatures();

    /// <summary>Whether this player has seen the feature open.</summary>
    bool FeatureViewed(FeatureType feature, int playerId);

    void SetFeatureViewed(FeatureType feature, int playerId, bool viewed);
    void ClearFeaturesCache(int playerId);
}

public sealed class FeatureLockLevels(Prefs prefs) : IFeatureLockLevels
{
    private readonly OrderedDictionary<FeatureType, Feature> _features = new(new[]
    {
        FeatureType.Tournaments,
        FeatureType.VipClub,
        FeatureType.Leagues,
        FeatureType.NewGameButtonInGameOver,
        FeatureType.BattlePass,
        FeatureType.RiskModifierX1,
        FeatureType.RiskModifierX2,
        FeatureType.RiskModifierX8,
        FeatureType.RiskModifierX30,
    }.Select(type => KeyValuePair.Create(type, new Feature(type))));

    public Feature GetFeature(FeatureType type)
    {
        if (type == FeatureType.None)
            return new Feature(type);
        if (!_features.TryGetValue(type, out var feature))
            _features.Add(type, feature = new Feature(type));
        return feature;
    }

    public IReadOnlyDictionary<FeatureType, Feature> GetAllFeatures() => _features;

    public bool FeatureViewed(FeatureType feature, int playerId) => prefs.Int(KeyOf(feature, playerId)) == 1;

    public void SetFeatureViewed(FeatureType feature, int playerId, bool viewed)
    {
        prefs.Set(KeyOf(feature, playerId), viewed ? 1 : 0);
        prefs.Save();
    }

    public void ClearFeaturesCache(int playerId)
    {
        foreach (var type in _features.Keys)
            prefs.Delete(KeyOf(type, playerId));
        prefs.Save();
    }

    private static string KeyOf(FeatureType feature, int playerId) => string.Format(PersistentStorageKeys.TutorialSeen, feature, playerId);
}

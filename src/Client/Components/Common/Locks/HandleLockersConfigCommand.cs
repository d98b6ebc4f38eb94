using Protocol.Lobby;

namespace Components.Common;

/// <summary>Takes over the levels that the server has set.</summary>
public sealed class HandleLockersConfigCommand(IFeatureLockLevels levels) : MessageCommand<FeatureNews>
{
    public override void Hear(FeatureNews news)
    {
        foreach (var feature in news.Levels.Features)
            levels.GetFeature(feature.FeatureType).UnlockLevel = feature.UnlockLevel;
    }
}

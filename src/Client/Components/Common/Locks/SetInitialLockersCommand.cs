using Protocol.Lobby;

namespace Components.Common;

/// <summary>On the way into the lobby, shows at once which of its features are locked.</summary>
public sealed class SetInitialLockersCommand(IResponseCache responses, IFeatureLockLevels features) : IActionCommand
{
    public void Execute()
    {
        // The player's model is filled later, by the lobby.
        var level = responses.Last<PlayerInfo>()?.Level.Level ?? 0;
        foreach (var type in (FeatureType[])[FeatureType.BattlePass, FeatureType.VipClub])
        {
            var feature = features.GetFeature(type);
            feature.TriggerUnlock(new FeatureUnlockData(level >= feature.UnlockLevel, Animate: false));
        }
    }
}

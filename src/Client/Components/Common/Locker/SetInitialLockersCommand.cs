namespace Components.Common;

/// <summary>On the way into the lobby, shows at once which of its features are locked.</summary>
public sealed class SetInitialLockersCommand(GetResponseCommand getResponse, IFeatureLockLevels features) : IActionCommand
{
    public void Execute()
    {
        // The player's model is filled later, by the lobby.
        var info = getResponse.Execute(ResponseKey.ForEvent(NetworkCodes.Master.Info));
        var level = info.SafeExtract<int[]>(HashtableKeys.Byte3, []).FirstOrDefault();
        foreach (var type in (FeatureType[])[FeatureType.BattlePass, FeatureType.VipClub])
        {
            var feature = features.GetFeature(type);
            feature.TriggerUnlock(new FeatureUnlockData(level >= feature.UnlockLevel, Animate: false));
        }
    }
}

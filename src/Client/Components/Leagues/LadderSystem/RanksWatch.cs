namespace Components.Common;

/// <summary>Nobody sees ranks of the leagues before the leagues are open to him: a "10" beside "Level 1" would look like a level.</summary>
public sealed class RanksWatch(IReactivePlayerGlobalData player, IFeatureLockLevels features) : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        var opensAt = features.GetFeature(FeatureType.Leagues).UnlockLevelReactive;
        disposables.Add(player.Level.Subscribe(_ => Look()));
        disposables.Add(opensAt.Subscribe(_ => Look()));

        void Look() => AvatarFrame.ShowsRanks.Value = player.Level.Value >= opensAt.Value;
    }
}

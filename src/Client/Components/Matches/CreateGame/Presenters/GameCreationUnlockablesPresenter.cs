namespace Components.CreateGame;

/// <summary>Lets each lock of the screen follow its feature.</summary>
public sealed class GameCreationUnlockablesPresenter(GameCreationLockersView locks, IFeatureLockLevels features) : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        BindUnlock(FeatureType.RiskGame, locks.RiskGame);
        BindUnlock(FeatureType.RiskModifierX1, locks.RiskMod1);
        BindUnlock(FeatureType.RiskModifierX2, locks.RiskMod2);
        BindUnlock(FeatureType.RiskModifierX8, locks.RiskMod8);
        BindUnlock(FeatureType.RiskModifierX30, locks.RiskMod20);
        BindUnlock(FeatureType.Leagues, locks.Rankings);
    }

    private void BindUnlock(FeatureType feature, ILockViewComponent view) => disposables.Add(features.GetFeature(feature).Locks(view));
}

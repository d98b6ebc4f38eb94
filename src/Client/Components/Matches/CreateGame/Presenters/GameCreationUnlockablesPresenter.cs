namespace Components.CreateGame;

/// <summary>Lets each lock of the screen follow its feature.</summary>
public sealed class GameCreationUnlockablesPresenter(GameCreationLockersView lockers, IFeatureLockLevels features) : DisposablePresenter, IInitialize
{
    public void Initialize()
    {
        BindUnlock(FeatureType.RiskGame, lockers.RiskGame);
        BindUnlock(FeatureType.RiskModifierX1, lockers.RiskMod1);
        BindUnlock(FeatureType.RiskModifierX2, lockers.RiskMod2);
        BindUnlock(FeatureType.RiskModifierX8, lockers.RiskMod8);
        BindUnlock(FeatureType.RiskModifierX30, lockers.RiskMod20);
        BindUnlock(FeatureType.Leagues, lockers.Rankings);
    }

    private void BindUnlock(FeatureType feature, ILockViewComponent locker) => disposables.Add(features.GetFeature(feature).Locks(locker));
}

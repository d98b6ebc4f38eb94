namespace Components.Common;

public sealed class UnlockableFeaturesInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Single<FeatureLockLevels>().AsAll().AtOnce();
        bind.Single<TriggerFeatureCommand>();
        bind.Single<SetInitialLockersCommand>();
        bind.Hears<HandleLockersConfigCommand>();
    }
}

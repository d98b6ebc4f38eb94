namespace Components.Common;

/// <summary>The locks of the screen on which matches are created.</summary>
public sealed record GameCreationLockersView(
    ILockViewComponent RiskGame,
    ILockViewComponent RiskMod1,
    ILockViewComponent RiskMod2,
    ILockViewComponent RiskMod8,
    ILockViewComponent RiskMod20,
    ILockViewComponent Rankings);

public sealed record LobbyMainLockersView(ILockViewComponent BattlePassLock, ILockViewComponent VipChestLock, ILockViewComponent VipLock);

public sealed record ProfileLockersView(ILockViewComponent VipLock);

public sealed record EventHubLockersView(ILockViewComponent TournamentsLock);

public static class LockBinding
{
    /// <summary>Lets a lock follow its feature.</summary>
    public static IDisposable Locks(this Feature feature, ILockViewComponent view) => Disposable.Combine(
        feature.UnlockLevelReactive.Subscribe(view.SetUnlockAtLevelCondition),
        feature.UnlockObservable.Subscribe(data => view.SetLocked(!data.Unlocked, data.Animate)));
}

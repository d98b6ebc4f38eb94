using Components.LeagueReward;
using Components.LevelUp;
using Components.RateUs;
using Components.VIP;

namespace Core;

public sealed partial class RootScene
{
    partial void InstallLevels(Bindings bind) => bind.Install<LevelsInstaller>();
}

/// <summary>What levels, league seasons and the VIP club share with the lobby.</summary>
public sealed class LevelsInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Signal<ShowVipWindowSignal>();
        bind.Single<VipProgressCache>();
        bind.Single<VipWindowReturn>().AsAll();
        bind.Single<LeagueRewardPopupModel>();
        bind.Single<IEventAction, AutoShowLevelUpPopupEventAction>();
        bind.Single<IEventAction, HandleLeagueRewardCommand>();
        bind.Single<IEventAction, ShowRateUsCommand>();
    }
}

using Components.LeagueReward;
using Components.LevelUp;
using Components.RateUs;

namespace Core;

public sealed partial class RootScene
{
    partial void InstallLevels(Bindings bind) => bind.Install<LevelsInstaller>();
}

/// <summary>What levels and league seasons share with the lobby.</summary>
public sealed class LevelsInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Single<LeagueRewardPopupModel>();
        bind.Single<IEventAction, AutoShowLevelUpPopupEventAction>();
        bind.Single<IEventAction, HandleLeagueRewardCommand>();
        bind.Single<IEventAction, ShowRateUsCommand>();
    }
}

using Components.Chest;
using Components.FreeRewardPopup;
using Components.Profile;
using Components.RateUs;
using Components.Shop;

namespace Components.Lobby;

/// <summary>What the lobby shares with the screens and popups around it.</summary>
public sealed class LobbyModelInstaller : Installer
{
    public override void Install(Bindings bind)
    {
        bind.Single<MembershipTimerBind>();
        bind.Single<Countdown<MembershipTimerBind>>().As<IInitialize>();
        bind.Single<LobbyChestsModel>();
        bind.Single<FreeRewards>();
        bind.Single<RateUsModel>();
        bind.Single<BadgesInfo>().AsAll();
        bind.Single<LadderSystem>();
        bind.Single<InvitationReward>().AsAll();
        bind.Single<PlayerStatisticsData>().AsAll();
        bind.Single<ShopModel>().AsAll();

        bind.Single<HandleFreeRewardsSettingsCommand>();
        bind.Single<HandleLadderSystemSettingsCommand>();
        bind.Single<OnNetworkMasterEventRunner<HandleFreeRewardsSettingsCommand>>().AsInterfaces().With(NetworkCodes.Master.RiskAndDuelSetup);
        bind.Single<OnNetworkMasterEventRunner<HandleLadderSystemSettingsCommand>>().AsInterfaces().With(NetworkCodes.Master.RiskAndDuelSetup);
    }
}

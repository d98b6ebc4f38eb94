using Components.Chest;
using Components.FreeRewardPopup;
using Components.LoginScreen;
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
        bind.Single<FreePowerDieTimerBind>();
        bind.Single<Countdown<FreePowerDieTimerBind>>().As<IInitialize>();
        bind.Single<LobbyChestsModel>();
        bind.Single<FreeRewards>();
        bind.Single<RateUsModel>();
        bind.Single<BadgesInfo>();
        bind.Single<LadderSystem>();
        bind.Single<RanksWatch>().As<IInitialize>();
        bind.Single<InvitationReward>().AsAll();
        bind.Single<PlayerStatisticsData>().AsAll();

        bind.Hears<HandleFreeRewardsSettingsCommand>();
        bind.Hears<HandleLadderSystemSettingsCommand>();

        // News of the player reach the models in this order.
        Hears<FreeChestInfo>(bind);
        Hears<FreeRewardsInfo>(bind);
        Hears<AccountInfo>(bind);
        Hears<OwnFace>(bind);
        Hears<KnownGuestInfo>(bind);
        Hears<LeagueInfo>(bind);
        Hears<ChestSlotsInfo>(bind);
        Hears<SkinsInfo>(bind);
        Hears<StatisticsInfo>(bind);
        Hears<RateUsInfo>(bind);
        Hears<InvitationRewardInfo>(bind);
        Hears<NewThingsInfo>(bind);
        Hears<LeagueSeasonInfo>(bind);
    }

    private static void Hears<T>(Bindings bind) where T : IHearsPlayerInfo => bind.Single<IHearsPlayerInfo, T>();
}

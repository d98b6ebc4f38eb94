using Components.Chest;
using Components.FreeRewardPopup;
using Components.GameServices;
using Components.Profile;
using Components.RateUs;
using Components.Shop;

namespace Components.Lobby;

/// <summary>
/// Takes over what the server tells the player about himself, each message once. One that can't be read is reported
/// and changes nothing.
/// </summary>
public sealed class HandleInfoCommand(
    IResponseCache responses,
    LobbyChestsModel chests,
    FreeRewards freeRewards,
    IPlayerGlobalData player,
    IPlayerStatisticsData statistics,
    LocalPlayerRemoteCupProvider cup,
    LocalPlayerRemoteDiceProvider dice,
    RateUsModel rateUs,
    IInvitationReward invitationReward,
    IBadgesInfo badges,
    IShopModel shop,
    LadderSystem ladder) : RunnableCommand
{
    private int _playerId;
    private bool _toldToRate;

    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        if (responses.GetMasterEventResponse(NetworkCodes.Master.Info) is not { IsSuccessful: true, DidProcess: false } response)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        response.DidProcess = true;
        try
        {
            Handle(PlayerInfo.Read((Table)response.Value!));
        }
        catch (ProtocolException error)
        {
            Debug.LogExceptionForReport(error);
        }
        return ExecutionResult.Success;
    }

    private void Handle(PlayerInfo info)
    {
        var isAnotherPlayer = info.PlayerId != _playerId;
        _playerId = info.PlayerId;

        UpdateFreeChest(info);
        UpdateFreeRewards(info);
        UpdatePlayer(info);
        UpdateLeague(info);
        UpdateChests(info);
        (cup.AssetName, dice.AssetName) = info.Skins;
        UpdateStatistics(info, isAnotherPlayer);
        if (isAnotherPlayer || info.NeedToRate != _toldToRate)
            rateUs.NeedToShow = _toldToRate = info.NeedToRate;
        (invitationReward.RewardType, invitationReward.Value) = info.InvitationReward;
        (badges.CollectionBadge, badges.FriendshipBadge) = info.Badges;
        (shop.TimerToReset, shop.CostForUpdateLots) = (info.TimeToNewLots, info.CostForUpdateLots);
        ladder.TimeLeft = info.TimeToLadderEnd;
    }

    private void UpdateFreeChest(PlayerInfo info)
    {
        var chest = chests.FreeChest;
        chest.TimeToUnlock = info.TimeToFreeChest;
        chest.State.Value = info.TimeToFreeChest == 0 ? FreeChestState.Ready : FreeChestState.Reseting;
        chest.IsRequesting.Value = false;
    }

    private void UpdateFreeRewards(PlayerInfo info)
    {
        freeRewards.State.Value = FreeRewardsState.Ready;
        freeRewards.CurrentLevel.Value = info.FreeRewardsLevel;
        freeRewards.TimerToReset = info.TimeToFreeRewards;
        freeRewards.UpdateStates();
    }

    private void UpdatePlayer(PlayerInfo info)
    {
        player.Username = info.Username;
        player.ChipsBalance = info.Chips;
        player.PowerDiceBalance = info.PowerDice;
        player.GoldBalance = info.Gold;
        player.AvatarUrl = info.AvatarUrl;
        (player.Level, player.ExpOnLevel, player.ExpToNextLevel) = info.Level;
        player.MembershipTimeLeft = info.MembershipTimeLeft;
        player.AccType = info.AccType;
        player.PlayerId = info.PlayerId;
        (player.VIPLevel, player.VIPPointsOnLevel, player.VIPPointsToNextLevel) = info.VipLevel;
        player.LastGameIsLost = info.LastGameIsLost;
        player.SkipVIPChestAvailable = info.SkipVipChestAvailable;
        player.TimeToNextFreePowerDice = info.TimeToNextFreePowerDice;
        player.TimeToNextTournament = info.TimeToNextTournament;
        player.ShowInterstitialAd = info.ShowInterstitialAd;
    }

    private void UpdateLeague(PlayerInfo info)
    {
        var (league, stars, rank) = ladder.GetStanding(info.LadderProgress);
        (player.LeagueId, player.Rank, player.Stars) = (league.Id, rank, stars);
    }

    private void UpdateChests(PlayerInfo info)
    {
        foreach (var slot in chests.ChestSlots)
        {
            slot.State.Value = ChestSlotState.Empty;
            slot.IsRequesting.Value = false;
        }
        foreach (var chest in info.Chests.Where(chest => chest.Slot >= 0 && chest.Slot < chests.ChestSlots.Count))
        {
            var slot = chests.ChestSlots[chest.Slot];
            slot.Id = chest.Id;
            slot.Name.Value = chest.Name;
            slot.TimeToUnlock = chest.TimeToUnlock;
            slot.CostForUnlock.Value = chest.CostForUnlock;
            slot.State.Value = chest.TimeToUnlock switch
            {
                < 0 => ChestSlotState.TapToUnlock,
                0 => ChestSlotState.ReadyToOpen,
                _ => ChestSlotState.Waiting,
            };
        }
    }

    private void UpdateStatistics(PlayerInfo info, bool isAnotherPlayer)
    {
        // The client counts a duel when it begins; the server may tell of it later.
        var counted = isAnotherPlayer ? 0 : statistics.CountDuels() ?? 0;
        Fill(statistics.RiskStats, info.RiskStats);
        Fill(statistics.DuelStats, info.DuelStats.Select(stat =>
            stat.Key == StatisticNames.TotalGames && (int.TryParse(stat.Value, out var told) ? told : 0) < counted ? KeyValuePair.Create(stat.Key, $"{counted}") : stat));
        Fill(statistics.TournamentStats, info.TournamentStats);
        statistics.IsRiskStatsActive = statistics.RiskStats.Count > 0;
        statistics.IsDuelStatsActive = statistics.DuelStats.Count > 0;
        statistics.IsTournamentStatsActive = statistics.TournamentStats.Count > 0;
    }

    private static void Fill(LiveList<IStatisticItemModel> list, IEnumerable<KeyValuePair<string, string>> told)
    {
        list.Clear();
        foreach (var (name, value) in told)
            list.Add(new StatisticItemModel { Name = name, Value = value });
    }
}

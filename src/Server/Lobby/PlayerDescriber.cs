using Protocol;
using Protocol.Lobby;
using Server.Accounts;
using Server.Settings;

namespace Server.Lobby;

/// <summary>Describes a player to himself.</summary>
public sealed class PlayerDescriber(
    ServerSettings settings, AccountBook accounts, Func<DateTimeOffset, DateTimeOffset> nextTournament, bool showsAdverts)
{
    /// <summary>Duels after which the player is asked how he likes the game.</summary>
    private const int DuelsBeforeRating = 10;

    public PlayerInfo Of(Account player, DateTimeOffset today) => new(
        Chips: player.Chips,
        PowerDice: player.PowerDice,
        Level: new LevelProgress(player.Level, player.Experience, settings.Players.ExperienceToNext(player.Level) - player.Experience),
        AccountType: (int)player.Type,
        Chests: [.. player.Chests.Select(chest => Of(player, chest, today))],
        TimeToFreeChest: accounts.IsPoor(player) ? 0 : today.SecondsTo(player.FreeChestAt),
        FreeRewardsLevel: player.FreeRewardsAt <= today ? 0 : player.FreeRewardStep,
        TimeToFreeRewards: today.SecondsTo(player.FreeRewardsAt),
        Skins: new PlayerSkins(Lobby.Skins.Cup(player.Collection.Cup), Lobby.Skins.Dice(player.Collection.Dice)),
        MembershipTimeLeft: today.SecondsTo(player.MemberUntil),
        Statistics: StatisticsOf(player),
        NeedsToRate: player.Duels.Games >= DuelsBeforeRating && player.Rating is null,
        PlayerId: player.Id,
        Badges: new NewThings(settings.Chests.Collection.Items.Count(player.Collection.IsNew), player.Friends.Requests.Count(request => request.IsNew)),
        Gold: player.Gold,
        CostOfNewLots: settings.Shop.StoreRules.LotsRefreshGold,
        TimeToNewLots: today.SecondsTo(accounts.ShopLots.End(today)),
        LadderProgress: player.Stars,
        TimeToLadderEnd: today.SecondsTo(accounts.LeagueSeasons.End(today)),
        LastGameIsLost: player.LastGameIsLost,
        VipLevel: new LevelProgress(player.VipLevel, player.VipPoints, VipPointsToNext(player)),
        CanSkipFreeChestWait: player.CanSkipFreeChestWait(today),
        TimeToFreePowerDie: today.SecondsTo(player.FreeDieAt),
        Name: player.Name,
        Avatar: player.Avatar,
        // Who has played before needs none.
        HasFinishedLesson: player.DidTutorial || player.Duels.Games > 0,
        InvitationReward: new InvitationGift(settings.Chests.Invitation.Type, settings.Chests.Invitation.Value * player.Friends.Newcomers),
        TimeToTournament: today.SecondsTo(nextTournament(today)),
        ShowsAdvertsBetweenMatches: showsAdverts && !player.IsMember(today),
        TimeToVipOffer: today.SecondsTo(player.VipOfferAt),
        BestLadderProgress: Math.Max(player.MostStars, player.Stars));

    /// <summary>When the next countdown ends: the client then waits to be told what it ended in.</summary>
    public DateTimeOffset NextChange(Account player, DateTimeOffset today)
    {
        DateTimeOffset?[] ends =
        [
            player.FreeChestAt,
            player.FreeRewardsAt,
            player.FreeDieAt,
            player.MemberUntil,
            player.VipOfferAt,
            player.Shopping.StarterUntil,
            player.Season.AdvertAt,
            accounts.LeagueSeasons.End(today),
            accounts.PassSeasons.End(today),
            accounts.ShopLots.End(today),
            nextTournament(today),
            .. player.Chests.Select(chest => settings.Chests.NextPriceOrReady(chest, today)),
        ];
        return ends.Where(end => end > today).Min()!.Value;
    }

    private static PlayerStatistics StatisticsOf(Account player)
    {
        var duels = player.Duels;
        var duel = new Dictionary<string, string> { { StatisticNames.TotalGames, $"{duels.Games}" } };
        if (duels.Games > 0)
        {
            duel.Add("Wins", $"{duels.Wins}");
            duel.Add("Winning Streak", $"{duels.BestStreak}");
            duel.Add("Best Score", $"{duels.BestScore}");
            duel.Add("Best Turn", $"{duels.BestTurn}");
            duel.Add("Biggest Prize", $"{duels.BiggestPrize}");
        }

        return new PlayerStatistics(Short(player.Risks, "Biggest Prize"), duel, Short(player.Tournaments, null));
    }

    /// <summary>The client hides a kind of game of which it gets nothing.</summary>
    private static Dictionary<string, string> Short(Statistics statistics, string? prize)
    {
        var table = new Dictionary<string, string>();
        if (statistics.Games == 0)
            return table;
        table.Add(StatisticNames.TotalGames, $"{statistics.Games}");
        table.Add("Best Score", $"{statistics.BestScore}");
        if (prize is not null)
        {
            table.Add("Wins", $"{statistics.Wins}");
            table.Add(prize, $"{statistics.BiggestPrize}");
        }

        return table;
    }

    private SlotChest Of(Account player, Chest chest, DateTimeOffset today) => new(
        chest.Slot,
        chest.Id,
        chest.Kind,
        chest is { ReadyAt: null, UnlockSeconds: > 0 } ? -1 : today.SecondsTo(chest.ReadyAt),
        settings.Chests.GoldToOpenNow(chest.Left(today)),
        settings.SecondsToUnlock(player, chest.UnlockSeconds));

    private int VipPointsToNext(Account player) =>
        settings.Vip.Levels.FirstOrDefault(level => level.Level == player.VipLevel + 1) is { } next ? next.VipPoints - player.VipPoints : 0;
}

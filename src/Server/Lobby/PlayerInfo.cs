using Protocol;
using Server.Accounts;
using Server.Settings;

namespace Server.Lobby;

/// <summary>
/// The event that tells a player all about himself. The client takes it whole or, if one value has another type than
/// it expects, not at all.
/// </summary>
public sealed class PlayerInfo(ServerSettings settings, Calendar leagueSeasons, Calendar shopLots)
{
    /// <summary>Duels after which the player is asked how he likes the game.</summary>
    private const int DuelsBeforeRating = 10;

    public Table Of(Account player, DateTimeOffset today)
    {
        return new Table
        {
            { 1, player.Chips },
            { 2, player.PowerDice },
            { 3, new[] { player.Level, player.Experience, settings.Players.ExperienceToNext(player.Level) - player.Experience } },
            { 4, player.Name },
            { 5, player.Avatar },
            { 6, (int)player.Type },
            { 8, player.Chests.Select(chest => Of(chest, today)).ToArray() },
            { 9, player.Chips < settings.Chests.ChestRules.Free.AtOnceBelowChips ? 0 : SecondsTo(player.FreeChestAt, today) },
            { 10, player.FreeRewardsAt <= today ? 0 : player.FreeRewardStep },
            { 11, SecondsTo(player.FreeRewardsAt, today) },
            { 12, new Table { { "cup", Skins.Cup(player.Cup) }, { "dice", Skins.Dice(player.Dice) } } },
            { 13, SecondsTo(player.MemberUntil, today) },
            { 15, StatisticsOf(player) },
            { 16, player.Duels.Games >= DuelsBeforeRating && !player.HasRated },
            // Who has played before needs no first lesson.
            { 17, player.DidTutorial || player.Duels.Games > 0 },
            { 18, new Table { { 0, 0 }, { 1, 0 } } },
            { 19, player.Id },
            { 20, new[] { 0, 0 } },
            { 22, player.Gold },
            { 23, settings.Shop.StoreRules.LotsRefreshGold },
            { 24, SecondsTo(shopLots.End(today), today) },
            { 25, player.Stars },
            { 26, SecondsTo(leagueSeasons.End(today), today) },
            { 27, player.LastGameIsLost },
            { 28, new[] { player.VipLevel, player.VipPoints, VipPointsToNext(player) } },
            { 29, false },
            { 30, SecondsTo(player.FreeDieAt, today) },
            { 31, 0 },
            { 32, !player.IsMember(today) },
            { 33, 0 },
        };
    }

    /// <summary>When the next countdown ends: the client then waits to be told what it ended in.</summary>
    public DateTimeOffset NextChange(Account player, DateTimeOffset today)
    {
        DateTimeOffset?[] ends =
        [
            player.FreeChestAt,
            player.FreeRewardsAt,
            player.FreeDieAt,
            player.MemberUntil,
            leagueSeasons.End(today),
            shopLots.End(today),
            .. player.Chests.Select(chest => chest.ReadyAt),
        ];
        return ends.Where(end => end > today).Min()!.Value;
    }

    private static Table StatisticsOf(Account player)
    {
        var duels = player.Duels;
        var duel = new Table { { StatisticNames.TotalGames, $"{duels.Games}" } };
        if (duels.Games > 0)
        {
            duel.Add("Wins", $"{duels.Wins}");
            duel.Add("Winning Streak", $"{duels.BestStreak}");
            duel.Add("Best Score", $"{duels.BestScore}");
            duel.Add("Best Turn", $"{duels.BestTurn}");
            duel.Add("Biggest Prize", $"{duels.BiggestPrize}");
        }

        return new Table { { "risk", Short(player.Risks, "Biggest Prize") }, { "duel", duel }, { "tournament", Short(player.Tournaments, null) } };
    }

    /// <summary>The client hides a kind of game of which it gets nothing.</summary>
    private static Table Short(Statistics statistics, string? prize)
    {
        var table = new Table();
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

    private static int SecondsTo(DateTimeOffset? end, DateTimeOffset today) =>
        end > today ? (int)Math.Min(int.MaxValue, Math.Ceiling((end.Value - today).TotalSeconds)) : 0;

    private Table Of(Chest chest, DateTimeOffset today)
    {
        var left = chest.ReadyAt is { } ready ? ready - today : TimeSpan.FromSeconds(chest.UnlockSeconds);
        return new Table
        {
            { 0, chest.Slot },
            { 1, chest.Id },
            { 2, chest.Kind },
            { 3, chest.ReadyAt is null ? -1 : SecondsTo(chest.ReadyAt, today) },
            { 5, settings.Chests.GoldToOpenNow(left) },
        };
    }

    private int VipPointsToNext(Account player) =>
        settings.Vip.Levels.FirstOrDefault(level => level.VipLevel == player.VipLevel + 1) is { } next ? next.VipPoints - player.VipPoints : 0;
}

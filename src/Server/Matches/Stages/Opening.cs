using Protocol;
using Server.Matches.Play;

namespace Server.Matches.Stages;

/// <summary>The way from a full room to a running match.</summary>
internal static class Opening
{
    /// <summary>Players run by the server are ready as soon as somebody else is.</summary>
    public static void AgreeComputers(IReadOnlyList<Player> players)
    {
        if (!players.Any(player => !player.IsComputer && player.Seat.IsReady))
            return;
        foreach (var computer in players.Where(player => player is { IsComputer: true, Seat.IsReady: false }))
            computer.Seat.SetProperties(new Table { [PlayerCustomPropertyNames.Ready] = true });
    }

    /// <summary>Takes the stakes and begins, when everybody is there and ready. Who can't pay any more has to go.</summary>
    /// <param name="lastStarter">Who began the last match; the other one begins this time.</param>
    public static void TryStart(Referee referee, int? lastStarter)
    {
        var players = referee.Players;
        var seats = referee.Contest.Players;
        if (players.Count < seats || players.Any(player => !player.Seat.IsConnected || (seats > 1 && !player.Seat.IsReady)))
            return;

        var office = referee.Office;
        var match = new OpenMatch(
            Guid.NewGuid().ToString("N"),
            referee.Contest.Stake,
            [.. players.Where(player => !player.IsComputer).Select(player => player.Seat.AccountId)]);
        if (office.Accounts.Open(match) is { Count: > 0 } broke)
        {
            if (referee is { Contest.IsForFriend: true, TakesPlayers: true })
            {
                referee.SendHome();
                return;
            }

            foreach (var player in players.Where(player => broke.Contains(player.Seat.AccountId)).ToList())
                referee.Remove(player);
            return;
        }

        var starter = lastStarter is { } last ? last % seats + 1 : office.Chance.Next(seats) + 1;
        var rules = office.Settings.Matches.Rules;
        var state = new MatchState(seats, starter, referee.Contest.Rounds, referee.Contest.Goal, rules.Penalty);
        referee.Enter(new PlayingStage(referee, match.Id, state));
    }
}

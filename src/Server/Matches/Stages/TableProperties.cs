using Protocol;
using Protocol.Matches;
using Server.Matches.Play;
using Server.Matches.Requests;

namespace Server.Matches.Stages;

/// <summary>What players see of each other and of the standings during a match, as properties of players and room.</summary>
internal sealed class TableProperties(Referee referee)
{
    /// <summary>The players as they sit down: balances after the stake, nobody ready any more, no event points.</summary>
    public void Announce()
    {
        foreach (var player in referee.Players)
        {
            var changes = new Table
            {
                [PlayerCustomPropertyNames.Ready] = null,
                [PlayerCustomPropertyNames.EventPoints] = 0,
            };
            if (MarksOf(player) is { } marks)
                changes[PlayerCustomPropertyNames.EventCombinations] = marks.ToArray();
            player.Seat.Announce(changes);
        }
    }

    /// <summary>What an accepted request changed: spent power dice, and points for dice on the event's marks.</summary>
    public void Show(Player player, Attempt attempt)
    {
        var changes = new Table();
        if (attempt.PowerDiceSpent > 0 && !player.IsComputer)
            changes[PlayerCustomPropertyNames.PowerDiceBalance] = Account(player).PowerDice;
        if (MarksOf(player) is { } marks && attempt.Booked is { } booked && marks[booked.Row] > 0)
            changes[PlayerCustomPropertyNames.EventPoints] = player.EventPoints += Math.Min(booked.Dice, marks[booked.Row]);
        if (changes.Count > 0)
            player.Seat.SetProperties(changes);
    }

    /// <summary>Where the player of a tournament match would stand with his points so far.</summary>
    public void ShowStanding(MatchState match)
    {
        if (referee.Contest.TournamentId is not { } tournament)
            return;
        foreach (var player in referee.Players)
        {
            var total = match.CardOf(player.Seat.ActorNumber).Total;
            var standing = referee.Office.Tournaments.Standing(tournament, player.Seat.AccountId, total);
            player.Seat.SetProperties(new Table { [PlayerCustomPropertyNames.TournamentRank] = standing.Place });
            referee.Room.SetProperties(new Table { [StandingsLine.Property] = standing.AsProperty() });
        }
    }

    /// <summary>Balances after the result; and whoever called himself ready during the match has to do so again.</summary>
    public void ShowBalances()
    {
        foreach (var player in referee.Players.Where(player => !player.IsComputer))
            player.Seat.SetProperties(new Table
            {
                [PlayerCustomPropertyNames.Ready] = null,
                [PlayerCustomPropertyNames.ChipsBalance] = Account(player).Chips,
            });
    }

    /// <summary>The places that bring event points; null for whoever hasn't the event.</summary>
    private IReadOnlyList<int>? MarksOf(Player player) =>
        referee.Contest.Event is null || player.IsComputer || referee.Office.Events.CombomaniaAt(Account(player).Level) is null
            ? null
            : referee.Office.Settings.Events.Combomania.Marks;

    private MatchAccount Account(Player player) => referee.Office.Accounts.Read(player.Seat.AccountId);
}

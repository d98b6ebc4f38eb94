using Protocol;
using Server.Matches.Play;

namespace Server.Matches.Results;

/// <summary>Ends a match: decides who has won, and books for everybody what it brings.</summary>
internal sealed class Settlement(Office office, Contest contest)
{
    private readonly IResults _results = contest.Mode switch
    {
        MatchMode.Duel => new DuelResults(contest, office.Settings),
        MatchMode.Risk => new RiskResults(contest, office.Settings.Matches.XpShare),
        _ => new TournamentResults(contest, office.Tournaments),
    };

    /// <param name="players">Who is still there.</param>
    /// <param name="leaver">Who went away before the end, and so has lost.</param>
    /// <param name="isBarelyBegun">He went so soon that it was no match.</param>
    /// <returns>What each player with an account is shown.</returns>
    public IReadOnlyDictionary<Player, Table> Close(string matchId, MatchState match, IReadOnlyList<Player> players, Player? leaver, bool isBarelyBegun)
    {
        var all = leaver is null ? players : [.. players, leaver];
        var booked = new List<MatchResult>();
        var shown = new Dictionary<Player, Table>();
        foreach (var player in all.Where(player => !player.IsComputer))
        {
            var ending = new PlayerEnding(
                player.Seat.AccountId,
                player.Seat.ActorNumber,
                office.Accounts.Read(player.Seat.AccountId),
                match,
                IsWon: HasWon(player),
                HasLeft: player == leaver,
                HasOpponentLeft: leaver is not null && player != leaver,
                HasMetComputer: all.Any(other => other.IsComputer),
                player.EventPoints,
                isBarelyBegun);
            var (result, table) = _results.Of(ending);
            booked.Add(result with { Opponent = all.FirstOrDefault(other => other != player && !other.IsComputer)?.Seat.AccountId, IsUnseen = player.IsAway });
            shown[player] = table;
        }

        office.Accounts.Close(matchId, booked);
        return shown;

        bool HasWon(Player player)
        {
            if (leaver is not null)
                return player != leaver;
            var actor = player.Seat.ActorNumber;
            return contest.Mode == MatchMode.Duel ? match.Leader == actor : match.CardOf(actor).Total >= contest.Goal;
        }
    }
}

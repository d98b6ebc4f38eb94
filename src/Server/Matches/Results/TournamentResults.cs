using Protocol;
using Protocol.Matches;

namespace Server.Matches.Results;

/// <summary>Tournaments: a score for the standings; the prizes come when the tournament ends.</summary>
internal sealed class TournamentResults(Contest contest, ITournaments tournaments) : IResults
{
    public (MatchResult Result, Table Shown) Of(PlayerEnding ending)
    {
        var score = ending.Card.Total;
        var standing = tournaments.Standing(contest.TournamentId!, ending.AccountId, score);
        var hasEnded = !tournaments.IsOpen(contest.TournamentId!);
        var isBest = score > standing.Best && !hasEnded;
        var result = MatchResults.Common(ending, contest) with
        {
            IsWon = isBest && !ending.HasLeft,
            TournamentId = ending.HasLeft || hasEnded ? null : contest.TournamentId,
            StakeBack = hasEnded ? contest.Stake : null,
        };
        return (result, TableRecord.ToTable(new TournamentMatchEnded(
            new TournamentOutcome([score], isBest, standing.Place, standing.Lines, hasEnded ? true : null))));
    }
}

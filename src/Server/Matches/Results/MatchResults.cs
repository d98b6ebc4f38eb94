using Protocol;
using Protocol.Matches;

namespace Server.Matches.Results;

/// <summary>What all results have in common.</summary>
internal static class MatchResults
{
    public static MatchResult Common(PlayerEnding ending, Contest contest) => new()
    {
        AccountId = ending.AccountId,
        Mode = contest.Mode,
        Bet = contest.Stake.Amount,
        IsWon = ending.IsWon,
        Score = ending.Card.Total,
        OpponentMark = ending.Account.OpponentMark,
        HasLeft = ending.HasLeft,
        IsBarelyBegun = ending.IsBarelyBegun,
        IsPlayedOut = !ending.HasLeft && !ending.HasOpponentLeft,
        Turns = ending.Card.Rounds.Count,
        BestTurn = ending.Card.Rounds.Select(round => round.Score).DefaultIfEmpty().Max(),
        EventPoints = ending.EventPoints,
    };

    /// <summary>The result of a duel or a risk match as the player is told.</summary>
    public static Table Shown(MatchResult result, PlayerEnding ending, Contest contest) => TableRecord.ToTable(new MatchEnded(new MatchOutcome(
        ending.Match.Totals,
        contest.Goal,
        result.IsWon,
        result.Chips,
        result.Experience,
        ending.Actor,
        result.Stars,
        ending.Account.Stars + result.Stars,
        result.SeasonPoints,
        result.Chest,
        ending.HasOpponentLeft ? true : null)));
}

using Protocol;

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
        Turns = ending.Card.Rounds.Count,
        BestTurn = ending.Card.Rounds.Select(round => round.Score).DefaultIfEmpty().Max(),
        EventPoints = ending.EventPoints,
    };

    /// <summary>The result of a duel or a risk match as the player's client reads it.</summary>
    public static Table Shown(MatchResult result, PlayerEnding ending, Contest contest)
    {
        var shown = new Table
        {
            [0] = 0,
            [1] = ending.Match.Totals,
            [2] = contest.Goal,
            [3] = result.IsWon,
            [4] = result.Chips,
            [5] = result.Experience,
            [7] = ending.Actor,
            [8] = result.Stars,
            [9] = ending.Account.Stars + result.Stars,
            [10] = result.SeasonPoints,
        };
        if (result.Chest is { } chest)
            shown[6] = chest;
        return shown;
    }
}

using Server.Matches;

namespace Server.Accounts;

/// <summary>What a player has done in one kind of game.</summary>
public sealed record Statistics
{
    /// <summary>Matches with a result. One that runs doesn't count yet, and one whose stakes went back never does.</summary>
    public int Games { get; init; }

    /// <summary>Matches that nobody left before the end.</summary>
    public int Finished { get; init; }

    public int Wins { get; init; }

    /// <summary>Wins in a row, now and at best.</summary>
    public int Streak { get; init; }

    public int BestStreak { get; init; }

    public int BestScore { get; init; }

    public int BestTurn { get; init; }

    public int BiggestPrize { get; init; }

    /// <summary>With a finished match counted.</summary>
    public Statistics With(MatchResult result)
    {
        var streak = result.IsWon ? Streak + 1 : 0;
        return this with
        {
            Games = Games + 1,
            Finished = result.IsPlayedOut ? Finished + 1 : Finished,
            Wins = result.IsWon ? Wins + 1 : Wins,
            Streak = streak,
            BestStreak = Math.Max(BestStreak, streak),
            BestScore = Math.Max(BestScore, result.Score),
            BestTurn = Math.Max(BestTurn, result.BestTurn),
            BiggestPrize = Math.Max(BiggestPrize, result.Chips),
        };
    }
}

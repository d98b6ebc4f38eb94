namespace GameLogic;

/// <summary>One player's table of rounds.</summary>
public interface IScoreboard
{
    /// <summary>Penalties for lost rounds in this match, the present one included.</summary>
    int PenaltyCounter { get; set; }

    IReadOnlyList<IRound> Rounds { get; }

    /// <summary>Points of the current row, shown before the server has counted them.</summary>
    int IntermediateScore { get; set; }

    /// <summary>-1 before the first round.</summary>
    int CurrentRoundIndex { get; set; }

    /// <summary>Takes all rounds away.</summary>
    void Clear();

    void AddRound();
}

public sealed class Scoreboard : IScoreboard
{
    private readonly LiveList<Round> _roundsReactive = new();
    private readonly Live<int> _intermediateScore = new();
    private readonly Live<int> _currentRoundIndex = new();

    public int PenaltyCounter { get; set; }
    public IReadOnlyList<IRound> Rounds => _roundsReactive;
    public int IntermediateScore { get => _intermediateScore.Value; set => _intermediateScore.Value = value; }
    public int CurrentRoundIndex { get => _currentRoundIndex.Value; set => _currentRoundIndex.Value = value; }

    public LiveList<Round> RoundsReactive => _roundsReactive;
    public ILive<int> IntermediateScoreStream => _intermediateScore;
    public ILive<int> ReactiveCurrentRoundIndex => _currentRoundIndex;

    public void Clear()
    {
        IntermediateScore = 0;
        CurrentRoundIndex = -1;
        _roundsReactive.Clear();
    }

    public void AddRound() => _roundsReactive.Add(new Round(_roundsReactive.Count + 1));
}

public static class ScoreboardExtensions
{
    public const int LostRoundsForPenalty = 3;

    /// <summary>Null when there is none.</summary>
    public static IRound? GetCurrentRound(this IScoreboard board) => board.RoundAt(board.CurrentRoundIndex);

    /// <inheritdoc cref="GetCurrentRound"/>
    public static IRound? GetPreviousRound(this IScoreboard board) => board.RoundAt(board.CurrentRoundIndex - 1);

    /// <summary>With the points of the row being filled.</summary>
    public static int GetScoreForCurrentRound(this IScoreboard board) => (board.GetCurrentRound()?.Score ?? 0) + board.IntermediateScore;

    /// <inheritdoc cref="GetScoreForCurrentRound"/>
    public static int GetScoreForRound(this IScoreboard board, int index) =>
        index == board.CurrentRoundIndex ? board.GetScoreForCurrentRound() : board.Rounds[index].Score;

    /// <inheritdoc cref="GetScoreForCurrentRound"/>
    public static int GetTotalScore(this IScoreboard board) => board.Rounds.Sum(round => round.Score) + board.IntermediateScore;

    /// <summary>
    /// How many times the penalty falls due if the current round is lost: not at all before the third lost one in a row,
    /// and with each such series once more.
    /// </summary>
    public static int GetPenaltyOfLoss(this IScoreboard board)
    {
        var earlier = board.Rounds.Take(board.CurrentRoundIndex).ToList();
        return earlier.Count >= LostRoundsForPenalty - 1 && earlier.TakeLast(LostRoundsForPenalty - 1).All(round => round is { Dobrix: true, Score: 0 })
            ? 1 + earlier.Count(round => round is { Dobrix: true, Score: < 0 })
            : 0;
    }

    /// <summary>The points of the row that was filled are the round's now.</summary>
    public static void BookIntermediateScore(this IScoreboard board)
    {
        var score = board.IntermediateScore;
        board.IntermediateScore = 0;
        board.GetCurrentRound()!.Score += score;
    }

    public static void AddRounds(this IScoreboard board, int count)
    {
        for (var i = 0; i < count; i++)
            board.AddRound();
    }

    public static void SetOnlyCurrentRoundActive(this IScoreboard board)
    {
        foreach (var (index, round) in board.Rounds.Index())
            round.IsActive = index == board.CurrentRoundIndex;
    }

    public static void SetAllRoundsInactive(this IScoreboard board)
    {
        foreach (var round in board.Rounds)
            round.IsActive = false;
    }

    private static IRound? RoundAt(this IScoreboard board, int index) => index >= 0 && index < board.Rounds.Count ? board.Rounds[index] : null;
}

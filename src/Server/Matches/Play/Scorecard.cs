using Protocol;

namespace Server.Matches.Play;

/// <summary>One player's finished rounds.</summary>
internal sealed class Scorecard
{
    private readonly List<Round> _rounds = [];
    private int _penalties;

    public IReadOnlyList<Round> Rounds => _rounds;

    public int Total { get; private set; }

    /// <summary>The turn of the match, counted over both players, in which the total last changed.</summary>
    public int LastChange { get; private set; }

    /// <summary>Books a turn that has ended.</summary>
    /// <param name="token">How it ended: one of <see cref="NetworkCodes.ActionToken"/>.</param>
    /// <param name="number">The turn of the match, counted over both players.</param>
    /// <param name="penalty">Points that the first series of lost rounds costs.</param>
    /// <returns>The round's final score.</returns>
    public int Book(Turn turn, string token, int number, int penalty)
    {
        var isLost = token == NetworkCodes.ActionToken.Dobrix;
        var score = !isLost ? turn.Points : IsLost(1) && IsLost(2) ? -penalty * ++_penalties : 0;
        _rounds.Add(new Round(score, isLost ? turn.Marks | RoundMarks.Dobrix : turn.Marks));
        Total += score;
        if (score != 0)
            LastChange = number;
        return score;
    }

    /// <summary>Each power die serves once in a match.</summary>
    public bool HasUsed(RoundMarks powerDie) => _rounds.Exists(round => round.Marks.HasFlag(powerDie));

    // A round with a penalty is not 0, so that the next penalty takes three fresh losses.
    private bool IsLost(int back) =>
        _rounds.Count >= back && _rounds[^back] is { Score: 0 } round && round.Marks.HasFlag(RoundMarks.Dobrix);

    public readonly record struct Round(int Score, RoundMarks Marks);
}

namespace GameLogic.Commands;

/// <summary>The local player accepts a lost roll. Three lost rounds in a row cost points, each time more.</summary>
public sealed class DobrixCommand : GameCommand
{
    private const int LostRoundsForPenalty = 3;

    public override ExecutionResult Execute()
    {
        var board = gameModel.GetLocalPlayer().Scoreboard;
        if (board.GetCurrentRound() is not { } round)
            return Fail();
        round.Dobrix = true;
        round.Score = 0;
        var last = board.Rounds.Take(round.Number).TakeLast(LostRoundsForPenalty).ToList();
        if (last.Count == LostRoundsForPenalty && last.TrueForAll(one => one is { Dobrix: true, Score: 0 }))
        {
            // Counted anew, since a lost connection may bring the player here twice.
            board.PenaltyCounter = 1 + board.Rounds.Count(one => one is { Dobrix: true, Score: < 0 });
            round.Score = -rules.PenaltyPointsAmount * board.PenaltyCounter;
        }
        return ExecutionResult.Success;
    }
}

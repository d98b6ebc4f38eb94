namespace GameLogic.Commands;

/// <summary>The local player accepts a lost roll. Three lost rounds in a row cost points, each time more.</summary>
public sealed class DobrixCommand : GameCommand
{
    public override ExecutionResult Execute()
    {
        var board = gameModel.GetLocalPlayer().Scoreboard;
        if (board.GetCurrentRound() is not { } round)
            return Fail();
        // Counted anew, since a lost connection may bring the player here twice.
        var penalty = board.GetPenaltyOfLoss();
        if (penalty > 0)
            board.PenaltyCounter = penalty;
        round.Dobrix = true;
        round.Score = -rules.PenaltyPointsAmount * penalty;
        return ExecutionResult.Success;
    }
}

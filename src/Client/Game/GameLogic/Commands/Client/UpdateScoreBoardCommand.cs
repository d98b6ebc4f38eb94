namespace GameLogic.Commands;

/// <summary>Shows the points of the row being filled.</summary>
public sealed class UpdateScoreBoardCommand : GameCommand
{
    public override ExecutionResult Execute()
    {
        gameModel.GetActivePlayer().Scoreboard.IntermediateScore = CurrentRow.Score;
        return ExecutionResult.Success;
    }
}

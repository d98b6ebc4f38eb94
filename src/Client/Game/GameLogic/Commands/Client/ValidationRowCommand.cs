namespace GameLogic.Commands;

/// <summary>Finds out what the row being filled is worth.</summary>
public sealed class ValidationRowCommand(GenActions actions) : GameCommand
{
    public override ExecutionResult Execute()
    {
        var row = CurrentRow;
        row.RowItems.Clear();
        var roll = new Roll($"{row}");
        // The last action takes the most dice: the whole row, where all of it scores.
        row.Score = actions.GenerateActions(roll) is [.., var last] ? last.ScoreToAdd : 0;
        row.IsValid = actions.ValidScore(roll) > 0;
        if (roll.Count > 0)
            row.RefreshRowItems(roll);
        return ExecutionResult.Success;
    }
}

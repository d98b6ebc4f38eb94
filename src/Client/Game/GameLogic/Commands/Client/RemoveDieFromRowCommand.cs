namespace GameLogic.Commands;

/// <summary>Finds the tapped die of the desk in the roll, where it can be put back. Rows that are booked stay.</summary>
public sealed class RemoveDieFromRowCommand : GameCommand
{
    public override ExecutionResult Execute()
    {
        var action = gameModel.LastDiceAction;
        if (action.RowIndex != gameModel.Desk.CurrentLevel || gameModel.State != GameModelState.Pick || action.DieIndexInRow >= CurrentRow.Dice.Count)
            return Fail();
        var index = gameModel.CurrentRoll.IndexOf(CurrentRow.Dice[action.DieIndexInRow]);
        if (index < 0)
            return Fail();
        action.DieIndexInRoll = index;
        action.IsUsed = false;
        return ExecutionResult.Success;
    }
}

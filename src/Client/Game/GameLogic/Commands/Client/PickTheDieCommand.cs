namespace GameLogic.Commands;

/// <summary>Sets the die of <see cref="IClientSideModel.LastDiceAction"/> aside or puts it back, and notes there what became of it.</summary>
public sealed class PickTheDieCommand(ISoundPlayer soundPlayer) : GameCommand
{
    public override ExecutionResult Execute()
    {
        var action = gameModel.LastDiceAction;
        var die = gameModel.CurrentRoll[action.DieIndexInRoll];
        action.IsUsed ??= !die.IsUsed;
        if (die.IsUsed != action.IsUsed)
            Move(die);
        action.DieValue = die.Value;
        return ExecutionResult.Success;
    }

    private void Move(Die die)
    {
        var dice = CurrentRow.Dice;
        die.IsUsed = !die.IsUsed;
        if (die.IsUsed)
            dice.Insert(dice.TakeWhile(other => other.Value <= die.Value).Count(), die);
        else
            dice.Remove(die);
        if (gameModel.State == GameModelState.Pick)
            soundPlayer.Play(die.IsUsed ? Sounds.Pick : Sounds.Unpick);
    }
}

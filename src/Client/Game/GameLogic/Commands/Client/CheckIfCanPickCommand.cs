namespace GameLogic.Commands;

/// <summary>Whether the local player may move the die of <see cref="IClientSideModel.LastDiceAction"/>.</summary>
public sealed class CheckIfCanPickCommand : GameCommand
{
    public override ExecutionResult Execute()
    {
        if (!gameModel.IsLocalPlayerActive())
            return Fail(FailureReason.NotAnActivePlayer);
        if (!gameModel.IsUserPickAllowed())
            return Fail(FailureReason.ModelState);
        return gameModel.LastDiceAction.DieIndexInRoll < gameModel.CurrentRoll.Count ? ExecutionResult.Success : Fail();
    }
}

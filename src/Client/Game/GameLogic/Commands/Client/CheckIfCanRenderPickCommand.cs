namespace GameLogic.Commands;

/// <summary>Whether a die can be moved as the server says.</summary>
public sealed class CheckIfCanRenderPickCommand : GameCommand
{
    public override ExecutionResult Execute()
    {
        if (gameModel.State is not (GameModelState.Client_Sync or GameModelState.Pick))
            return Fail(FailureReason.ModelState);
        return gameModel.LastDiceAction.DieIndexInRoll < gameModel.CurrentRoll.Count ? ExecutionResult.Success : Fail();
    }
}

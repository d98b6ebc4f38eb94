namespace GameLogic.Commands;

/// <summary>Tells the server which die was moved. The game goes on without an answer.</summary>
public sealed class RequestPickValidationCommand(ICachedSender sender) : GameCommand
{
    public override ExecutionResult Execute()
    {
        var action = gameModel.LastDiceAction;
        var id = NetworkRequestFactory.GetNextId();
        sender.RaiseEvent(id, NetworkCodes.Game.EventCode, NetworkRequestFactory.GetValidatePickComposition(
            (int)id, action.DieIndexInRoll, action.DieValue, action.IsUsed == true));
        return ExecutionResult.Success;
    }
}

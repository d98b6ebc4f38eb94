using GameLogic.Commands;

namespace GameLogic;

/// <summary>
/// Whether the local player may roll the dice. A lost roll and a free one are failures too: the cup means something
/// else then.
/// </summary>
public sealed class PreRollCheckCommand : GameCommand
{
    public override ExecutionResult Execute() => gameModel.State switch
    {
        _ when !gameModel.IsLocalPlayerActive() => Fail(FailureReason.NotAnActivePlayer),
        GameModelState.Dobrix => Fail(FailureReason.TryingToRollWhenStateIsDobrix),
        GameModelState.Client_FreeRoll => Fail(FailureReason.TryingToRollWhenStateIsFreeRoll),
        GameModelState.Pick when CurrentRow.Dice.Count == 0 => Fail(FailureReason.TryingToRollWhenRowIsEmpty),
        GameModelState.Pick when !CurrentRow.IsValid => Fail(FailureReason.TryingToRollWhenRowIsInvalid),
        GameModelState.StartRound or GameModelState.UnDobrix or GameModelState.Pick => ExecutionResult.Success,
        _ => Fail(FailureReason.ModelState),
    };
}

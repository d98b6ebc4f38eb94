using static Core.NetworkRequestFactory;

namespace GameLogic.Commands;

/// <summary>Rolls, and books the dice set aside before.</summary>
public sealed class RequestRollCommand : GameRequestCommand
{
    protected override EndingAction Action => EndingAction.CupClick;

    protected override Table Compose(int id) => gameModel.State is GameModelState.StartRound or GameModelState.UnDobrix
        ? GetRollWithoutValidationRequest(id)
        : GetRollCompositionRequest(id, $"{CurrentRow}");
}

using static Core.NetworkRequestFactory;

namespace GameLogic.Commands;

/// <summary>Rolls six fresh dice with a power die.</summary>
public sealed class RequestAdditionalRollCommand : GameRequestCommand
{
    protected override EndingAction Action => EndingAction.AdditionalRoll;

    protected override Table Compose(int id) => gameModel.State == GameModelState.UnDobrix
        ? GetAdditionalRollWithoutValidationRequest(id)
        : GetAdditionalRollCompositionRequest(id, $"{CurrentRow}");
}

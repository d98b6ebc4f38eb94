using static Core.NetworkRequestFactory;

namespace GameLogic.Commands;

/// <summary>Doubles the points of the turn with a power die, and banks them.</summary>
public sealed class RequestDoublePointsCommand : GameRequestCommand
{
    protected override EndingAction Action => EndingAction.DoublePoints;

    protected override Table Compose(int id) => gameModel.State == GameModelState.UnDobrix
        ? GetX2WithoutValidationRequest(id)
        : GetX2CompositionRequest(id, $"{CurrentRow}");
}

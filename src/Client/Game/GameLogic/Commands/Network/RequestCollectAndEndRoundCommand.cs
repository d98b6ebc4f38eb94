using static Core.NetworkRequestFactory;

namespace GameLogic.Commands;

/// <summary>Banks the points of the turn.</summary>
public sealed class RequestCollectAndEndRoundCommand : GameRequestCommand
{
    protected override EndingAction Action => EndingAction.Collect;

    protected override Table Compose(int id) => gameModel.State == GameModelState.UnDobrix
        ? GetCollectAfterUnDobrixCompositionRequest(id)
        : GetCollectCompositionRequest(id, $"{CurrentRow}");
}

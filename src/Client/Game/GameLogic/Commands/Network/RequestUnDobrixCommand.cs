namespace GameLogic.Commands;

/// <summary>Cancels a lost roll with a power die.</summary>
public sealed class RequestUnDobrixCommand : GameRequestCommand
{
    protected override EndingAction Action => EndingAction.Undobrix;

    protected override Table Compose(int id) => NetworkRequestFactory.GetUnDobrixCompositionRequest(id);
}

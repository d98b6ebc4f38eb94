namespace GameLogic.Commands;

/// <summary>Accepts a lost roll.</summary>
public sealed class RequestDobrixAndEndRoundCommand : GameRequestCommand
{
    protected override EndingAction Action => EndingAction.CupClick;

    protected override Table Compose(int id) => NetworkRequestFactory.GetDobrixCompositionRequest(id);
}

namespace GameLogic.Commands;

/// <summary>Puts the thrown dice on the table.</summary>
public sealed class HandleRollResponseCommand(IResponseCache responses)
    : HandleGameEventCommand(responses, NetworkCodes.Game.RollResponse, "RollResponse")
{
    protected override void Handle(Table content)
    {
        var (roll, isLost) = (new Roll(content.Get<string>(2)), content.Get<bool>(3));
        gameModel.Throw(roll, isLost ? GameModelState.Client_DobrixRoll : GameModelState.Pick, rules.DefaultDiceToRollNumber);
    }
}

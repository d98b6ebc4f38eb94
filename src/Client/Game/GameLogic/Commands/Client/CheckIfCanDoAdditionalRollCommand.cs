namespace GameLogic.Commands;

/// <summary>Whether the local player may roll six fresh dice with a power die.</summary>
public sealed class CheckIfCanDoAdditionalRollCommand(IGameRoomData room, IPlayerGlobalData player) : PowerDiceCheckCommand(room, player)
{
    protected override FailureReason? Obstacle() => gameModel.State switch
    {
        GameModelState.Pick when !CurrentRow.IsValid => FailureReason.InvalidDesk,
        GameModelState.Pick or GameModelState.UnDobrix => null,
        _ => FailureReason.ModelState,
    };

    protected override int Used(PowerDiceSpentInfo spent) => spent.AdditionalRoll;
}

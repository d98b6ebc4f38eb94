namespace GameLogic.Commands;

/// <summary>Whether the local player may cancel a lost roll with a power die.</summary>
public sealed class CheckIfCanUndobrixCommand(IGameRoomData room, IPlayerGlobalData player) : PowerDiceCheckCommand(room, player)
{
    protected override FailureReason? Obstacle() => gameModel.State == GameModelState.Dobrix ? null : FailureReason.Unspecified;

    protected override int Used(PowerDiceSpentInfo spent) => spent.Undobrix;
}

namespace GameLogic.Commands;

/// <summary>Whether the local player may use a power die: one he has, once in a match, in a room that allows it, and when it helps.</summary>
public abstract class PowerDiceCheckCommand(IGameRoomData room, IPlayerGlobalData player) : GameCommand
{
    public override ExecutionResult Execute()
    {
        if (!room.PowerDiceEnabled)
            return Fail(FailureReason.PowerDiceDisabled);
        if (!gameModel.IsLocalPlayerActive())
            return Fail(FailureReason.NotAnActivePlayer);
        if (Obstacle() is { } reason)
            return Fail(reason);
        if (Used(gameModel.GetLocalPlayer().PowerDiceInfo) > 0)
            return Fail(FailureReason.PowerDiceLimitExceeded);
        return player.PowerDiceBalance > 0 ? ExecutionResult.Success : Fail(FailureReason.InsufficientPowerDice);
    }

    /// <summary>Why this die is of no use now, or null.</summary>
    protected abstract FailureReason? Obstacle();

    protected abstract int Used(PowerDiceSpentInfo spent);
}

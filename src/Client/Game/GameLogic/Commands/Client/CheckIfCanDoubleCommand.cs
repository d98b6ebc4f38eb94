namespace GameLogic.Commands;

/// <summary>Whether the local player may double the points of his turn with a power die.</summary>
public sealed class CheckIfCanDoubleCommand(IGameRoomData room, IPlayerGlobalData player) : PowerDiceCheckCommand(room, player)
{
    protected override FailureReason? Obstacle()
    {
        if (gameModel.State is not (GameModelState.Pick or GameModelState.UnDobrix or GameModelState.Client_FreeRoll))
            return FailureReason.ModelState;
        return gameModel.GetLocalPlayer().Scoreboard.GetScoreForCurrentRound() * 2 < rules.MinimalCollectScore
            || (gameModel.State == GameModelState.Pick && !CurrentRow.IsValid)
                ? FailureReason.Unspecified
                : null;
    }

    protected override int Used(PowerDiceSpentInfo spent) => spent.DoublePoints;
}

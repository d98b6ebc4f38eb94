namespace GameLogic.Commands;

/// <summary>Whether the local player may bank.</summary>
public sealed class CheckIfCanCollectCommand : GameCommand
{
    public override ExecutionResult Execute()
    {
        if (gameModel.State == GameModelState.WaitingForStart)
            return Fail(FailureReason.GameHasNotYetStarted);
        if (!gameModel.IsLocalPlayerActive())
            return Fail(FailureReason.NotAnActivePlayer);
        if (gameModel.State is not (GameModelState.Client_FreeRoll or GameModelState.Pick or GameModelState.UnDobrix))
            return Fail(FailureReason.ModelState);
        return gameModel.GetLocalPlayer().Scoreboard.GetScoreForCurrentRound() < rules.MinimalCollectScore
            || (gameModel.State == GameModelState.Pick && !CurrentRow.IsValid)
                ? Fail()
                : ExecutionResult.Success;
    }
}

namespace GameLogic.Commands;

/// <summary>Frames the best pick again, without delay.</summary>
public sealed class RestoreHighlightsAfterSyncCommand(GenActions actions) : GameCommand
{
    public override ExecutionResult Execute()
    {
        gameModel.FrameDice([]);
        if (!gameModel.IsLocalPlayerActive())
            return Fail(FailureReason.NotAnActivePlayer);
        if (!gameModel.IsUserPickAllowed())
            return Fail(FailureReason.ModelState);
        gameModel.FrameBestPick(actions);
        return ExecutionResult.Success;
    }
}

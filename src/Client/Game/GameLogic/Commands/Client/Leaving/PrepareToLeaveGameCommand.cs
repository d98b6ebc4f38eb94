namespace GameLogic.Commands;

/// <summary>Closes the match for this client. A match is left once, whoever ends it.</summary>
public sealed class PrepareToLeaveGameCommand(ApplicationState applicationState, IContextManager contexts) : GameCommand
{
    public override ExecutionResult Execute()
    {
        // Whoever waits for a rematch when his connection comes back hears the end again that he has seen.
        if (gameModel.State == GameModelState.EndGame || contexts.IsActive(ExecutionContext.DuelGameOver))
            return Fail();
        gameModel.State = GameModelState.EndGame;
        applicationState.IsGameRunning = false;
        contexts.DeactivateContext(ExecutionContext.Game);
        contexts.ActivateContext(ExecutionContext.PostGame);
        return ExecutionResult.Success;
    }
}

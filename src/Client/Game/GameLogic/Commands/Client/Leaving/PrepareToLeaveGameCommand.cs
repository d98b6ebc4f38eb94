namespace GameLogic.Commands;

/// <summary>Closes the match for this client. A match is left once, whoever ends it.</summary>
public sealed class PrepareToLeaveGameCommand(ApplicationState applicationState, IContextManager contexts) : GameCommand
{
    public override ExecutionResult Execute()
    {
        if (gameModel.State == GameModelState.EndGame)
            return Fail();
        gameModel.State = GameModelState.EndGame;
        applicationState.IsGameRunning = false;
        contexts.DeactivateContext(ExecutionContext.Game);
        contexts.ActivateContext(ExecutionContext.PostGame);
        return ExecutionResult.Success;
    }
}

namespace GameLogic.Commands;

/// <param name="scene">The one that is left.</param>
public sealed class MoveToLobbyCommand(SceneTransitionController scenes, IContextManager contexts, string scene) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        contexts.DeactivateContext(ExecutionContext.PostGame);
        // If the connection was lost in the meantime, the player is at the login screen.
        if (scenes.IsInSight(SceneNames.LoginScreen))
            return ExecutionResult.Failure(FailureReason.ContextRestriction);
        scenes.MakeTransition(SceneNames.Lobby_Main, scene);
        return ExecutionResult.Success;
    }
}

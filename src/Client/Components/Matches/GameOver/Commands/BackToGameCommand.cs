namespace Components.GameOver;

/// <summary>Back to the table, where the next match begins.</summary>
/// <param name="oldScene">The result screen.</param>
/// <param name="executionContext">Its context.</param>
public sealed class BackToGameCommand(SceneTransitionController scenes, IContextManager contexts, string oldScene, ExecutionContext executionContext)
    : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => executionContext;

    public override ExecutionResult Execute()
    {
        scenes.Deactivate(SceneNames.Reconnect, immediately: false);
        scenes.Deactivate(SceneNames.Lobby_Background, immediately: false);
        scenes.MakeTransition(SceneNames.Game, oldScene);
        contexts.ActivateContext(ExecutionContext.Game);
        return ExecutionResult.Success;
    }
}

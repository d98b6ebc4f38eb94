namespace Core;

/// <summary>Closes a popup that may be opened from several screens, and gives the one it was opened from its context back.</summary>
public sealed class ClosePopupAndActivatePreviousContextCommand(
    SceneTransitionController scenes, IContextManager contexts, ExecutionContext popup, string sceneName) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        if (!contexts.IsActive(popup))
            return ExecutionResult.Failure(FailureReason.Unspecified);
        scenes.Deactivate(sceneName, false);
        contexts.ReturnTo(contexts.PreviousContext, scenes);
        contexts.PreviousContext = ExecutionContext.None;
        return ExecutionResult.Success;
    }
}

namespace Components.GameOver;

/// <summary>To the search for another opponent. Where the choice of tables has led there already, it may not run any more.</summary>
public sealed class BackToSearchCommand(SceneTransitionController scenes, IContextManager contexts) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.DuelGameOver;

    public override ExecutionResult Execute()
    {
        scenes.Deactivate(SceneNames.Reconnect, immediately: false);
        scenes.MakeTransition(SceneNames.FindOpponent, SceneNames.GameOver_DuelGame);
        contexts.ActivateContext(ExecutionContext.Game);
        return ExecutionResult.Success;
    }
}

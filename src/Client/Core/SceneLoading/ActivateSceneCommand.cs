namespace Core;

/// <summary>Begins the scene's scope and shows the scene.</summary>
public sealed class ActivateSceneCommand(ISceneActivity sceneActivity, SceneActivityChangedAction changed, SceneScopeCancellationSource cancellationSource) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        try
        {
            cancellationSource.Initialize();
        }
        finally
        {
            sceneActivity.SetActivity(true, changed.OnSceneActivated);
        }
        return ExecutionResult.Success;
    }
}

/// <summary>Ends the scene's scope, and with it all that runs there, and hides the scene.</summary>
public sealed class DeactivateSceneCommand(ISceneActivity sceneActivity, SceneActivityChangedAction changed, SceneScopeCancellationSource cancellationSource) : RunnableCommand<DeactivateSceneSignal>
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    protected override ExecutionResult Execute(DeactivateSceneSignal signal)
    {
        try
        {
            cancellationSource.Dispose();
        }
        finally
        {
            sceneActivity.SetActivity(false, changed.OnSceneDeactivated, signal.Immediately);
        }
        return ExecutionResult.Success;
    }
}

namespace Core;

/// <summary>Fails quietly while another load of the same scene is on its way; that one will report.</summary>
public sealed class LoadSceneCommand(SceneManager sceneManager) : RunnableAsyncCommand
{
    public string SceneName { get; set; } = "";

    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override async Task<ExecutionResult> Execute()
    {
        if (SceneName.Length == 0)
            return ExecutionResult.Failure(FailureReason.CommandWasNotInitialized);
        if (sceneManager.IsLoaded(SceneName))
            return ExecutionResult.Success;
        if (sceneManager.DidLoadScene(SceneName))
            return ExecutionResult.Failure(FailureReason.Unspecified);
        await sceneManager.LoadAdditiveAsync(SceneName);
        return ExecutionResult.Success;
    }
}

public sealed class LoadSceneHandler(Signals signalBus) : ICommandContinuation
{
    public string SceneName { get; set; } = "";

    public void HandleResult(ExecutionResult result)
    {
        if (result.IsSuccess)
            signalBus.Fire(new SceneLoadedSignal(SceneName));
    }
}

namespace Core;

public interface ILoadingIndicator
{
    Task Show(CancellationToken token);
    Task Hide(CancellationToken token);
}

/// <summary>A spinner over everything, for work that the player waits for.</summary>
public sealed class LoadingIndicator(LoadAndActivateSceneChain loadSceneCommand, UnloadSceneCommand unloadSceneCommand) : ILoadingIndicator
{
    public Task Show(CancellationToken token) => loadSceneCommand.Execute(SceneNames.Loader, token);
    public Task Hide(CancellationToken token) => unloadSceneCommand.Execute(SceneNames.Loader, token);
}

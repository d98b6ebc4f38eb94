namespace Core;

public interface ISceneAwaiter
{
    /// <summary>Ends when the scene is next shown; one already shown is not enough.</summary>
    Task WaitForActivateScene(string scene, CancellationToken token);

    Task WaitForDeactivateScene(string scene, CancellationToken token);
}

public sealed class SceneAwaiter(Signals signalBus) : ISceneAwaiter
{
    public Task WaitForActivateScene(string scene, CancellationToken token) =>
        signalBus.Next<SceneActivatedSignal>(signal => signal.SceneName == scene, token);

    public Task WaitForDeactivateScene(string scene, CancellationToken token) =>
        signalBus.Next<SceneDeactivatedSignal>(signal => signal.SceneName == scene, token);
}

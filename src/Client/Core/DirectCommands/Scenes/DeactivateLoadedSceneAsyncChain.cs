namespace Core.DirectCommands;

/// <summary>Asks a scene to hide itself and waits until it has.</summary>
public sealed class DeactivateLoadedSceneAsyncChain(DeactivateLoadedSceneCommand deactivate, Signals signalBus, Clock clock) : IActionCommandAsync<string>
{
    public Task Execute(string sceneName, CancellationToken token) =>
        SceneReport.Of<SceneDeactivatedSignal>(signalBus, clock, sceneName, () => deactivate.Execute(sceneName), token);
}

namespace Core.DirectCommands;

/// <summary>Asks a loaded scene to show itself and waits until it has.</summary>
public sealed class ActivateLoadedSceneAsyncChain(ActivateLoadedSceneCommand activate, Signals signalBus, Clock clock) : IActionCommandAsync<string>
{
    public Task Execute(string sceneName, CancellationToken token) =>
        SceneReport.Of<SceneActivatedSignal>(signalBus, clock, sceneName, () => activate.Execute(sceneName), token);
}

namespace Core.DirectCommands;

/// <summary>Asks a scene to hide itself; animated, unless told otherwise. An error of a listener goes no further than the log.</summary>
public sealed class DeactivateLoadedSceneCommand(Signals signalBus, Log log) : IActionCommand<string>, IActionCommand<(string SceneName, bool Immediately)>
{
    public void Execute(string sceneName) => Execute((sceneName, false));

    public void Execute((string SceneName, bool Immediately) param) =>
        log.Guard($"hiding '{param.SceneName}'", () => signalBus.Fire(new DeactivateSceneSignal(param.SceneName, param.Immediately)));
}

namespace Core.DirectCommands;

public sealed class ActivateLoadedSceneCommand(Signals signalBus) : IActionCommand<string>
{
    public void Execute(string sceneName) => signalBus.Fire(new ActivateSceneSignal(sceneName));
}

namespace Core.DirectCommands;

/// <summary>Unloads a scene if it is loaded. Cancelling ends the wait, not the unloading.</summary>
public sealed class UnloadSceneCommand(SceneManager sceneManager) : IActionCommandAsync<string>
{
    public Task Execute(string sceneName, CancellationToken token) => sceneManager.UnloadScene(sceneName).WaitAsync(token);
}

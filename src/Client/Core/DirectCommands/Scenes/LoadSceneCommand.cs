namespace Core.DirectCommands;

/// <summary>Loads a scene unless it is there. False at once when another load of it is on its way.</summary>
public sealed class LoadSceneCommand(SceneManager sceneManager) : ICommandAsync<string, bool>
{
    public async Task<bool> Execute(string sceneName, CancellationToken token)
    {
        token.ThrowIfCancellationRequested();
        if (sceneManager.IsLoaded(sceneName))
            return true;
        if (sceneManager.DidLoadScene(sceneName))
            return false;
        await sceneManager.LoadAdditiveAsync(sceneName);
        return true;
    }
}

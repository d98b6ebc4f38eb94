namespace Core.DirectCommands;

/// <summary>Loads a scene if needed and asks it to show itself, without waiting for that.</summary>
public sealed class LoadAndActivateSceneChain(LoadSceneCommand load, ActivateLoadedSceneCommand activate, SceneManager sceneManager) : IActionCommandAsync<string>
{
    public async Task Execute(string sceneName, CancellationToken token)
    {
        // Until it is loaded, nobody hears the request to show itself.
        if (!await load.Execute(sceneName, token))
            await sceneManager.WaitForLoad(sceneName);
        token.ThrowIfCancellationRequested();
        activate.Execute(sceneName);
    }
}

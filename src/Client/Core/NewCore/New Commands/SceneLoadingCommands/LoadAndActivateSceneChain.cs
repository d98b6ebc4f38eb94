namespace NewCore;

/// <summary>Loads a scene if needed and asks it to show itself, without waiting for that.</summary>
public sealed class LoadAndActivateSceneChain(LoadSceneCommand load, ActivateLoadedSceneCommand activate, SceneManager sceneManager) : IActionCommandAsync<string>
{
    public async Task Execute(string sceneName, CancellationToken token)
    {
        // Before it is there nobody would hear that it shall show itself.
        if (!await load.Execute(sceneName, token))
            await sceneManager.WaitForLoad(sceneName);
        token.ThrowIfCancellationRequested();
        activate.Execute(sceneName);
    }
}

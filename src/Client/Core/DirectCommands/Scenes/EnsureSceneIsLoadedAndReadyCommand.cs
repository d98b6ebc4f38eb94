namespace Core.DirectCommands;

/// <summary>Makes sure that a scene is there, without showing it. Can't be cancelled.</summary>
public sealed class EnsureSceneIsLoadedAndReadyCommand(SceneManager sceneManager, Clock clock) : IActionCommandAsync<string>
{
    public async Task Execute(string sceneName, CancellationToken token)
    {
        if (sceneManager.IsLoaded(sceneName))
            return;
        if (sceneManager.DidLoadScene(sceneName))
        {
            await sceneManager.WaitForLoad(sceneName);
            return;
        }
        await sceneManager.LoadAdditiveAsync(sceneName);
        await clock.NextFrame(CancellationToken.None);
    }
}

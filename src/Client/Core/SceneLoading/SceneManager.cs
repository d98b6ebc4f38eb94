namespace Core;

/// <summary>Loads scenes and knows which loads are on their way, so that nobody starts a second one.</summary>
public sealed class SceneManager
{
    private readonly Scenes _scenes;
    private readonly HashSet<string> _loadedScenes = [];

    public SceneManager(Scenes scenes)
    {
        _scenes = scenes;
        scenes.Unloaded += RemoveIfLoaded;
    }

    /// <summary>Whether its load was begun here and it hasn't been unloaded since.</summary>
    public bool DidLoadScene(string name) => _loadedScenes.Contains(name);

    public bool IsLoaded(string name) => _scenes.IsLoaded(name);

    /// <summary>A load that fails is forgotten, so that the next request tries again.</summary>
    public async Task LoadAdditiveAsync(string name)
    {
        _loadedScenes.Add(name);
        try
        {
            await _scenes.Load(name);
        }
        catch
        {
            RemoveIfLoaded(name);
            throw;
        }
    }

    /// <summary>Ends, or fails, with the load that is on its way.</summary>
    public Task WaitForLoad(string name) => _scenes.Load(name);

    public Task UnloadScene(string sceneName)
    {
        if (!_scenes.IsLoaded(sceneName))
            return Task.CompletedTask;
        RemoveIfLoaded(sceneName);
        return _scenes.Unload(sceneName);
    }

    public void RemoveIfLoaded(string name) => _loadedScenes.Remove(name);
}

namespace Core;

/// <summary>Loads one scene and tells everybody that it is there.</summary>
public sealed class LoadSceneChain : CommandChain
{
    public delegate LoadSceneChain Factory(string sceneName);

    public LoadSceneChain(LoadSceneCommand load, LoadSceneHandler handler, string sceneName) : base(load, handler)
    {
        load.SceneName = sceneName;
        handler.SceneName = sceneName;
    }
}

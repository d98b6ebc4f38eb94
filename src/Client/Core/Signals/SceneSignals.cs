namespace Core;

/// <summary>Says something about one scene; every loaded scene hears it and compares the name.</summary>
public abstract class SceneRelatedSignal(string sceneName) : IAbout
{
    public string SceneName => sceneName;
    string IAbout.About => sceneName;
}

public sealed class SceneLoadedSignal(string sceneName) : SceneRelatedSignal(sceneName);

/// <summary>Asks a loaded scene to show itself.</summary>
public sealed class ActivateSceneSignal(string sceneName) : SceneRelatedSignal(sceneName);

/// <summary>Asks a loaded scene to hide itself.</summary>
public sealed class DeactivateSceneSignal(string sceneName, bool immediately) : SceneRelatedSignal(sceneName)
{
    public bool Immediately => immediately;
}

/// <summary>The scene has finished showing itself.</summary>
public sealed class SceneActivatedSignal(string sceneName) : SceneRelatedSignal(sceneName);

/// <summary>The scene has finished hiding itself.</summary>
public sealed class SceneDeactivatedSignal(string sceneName) : SceneRelatedSignal(sceneName);

public sealed class ActivateContextForSceneSignal(string sceneName) : SceneRelatedSignal(sceneName);

public sealed class DeactivateContextForSceneSignal(string sceneName) : SceneRelatedSignal(sceneName);

/// <summary>Whether the scene's popup stands before the blurred screen or before a plain backdrop.</summary>
public sealed class SetBlurForSceneSignal(string sceneName, bool enable) : SceneRelatedSignal(sceneName)
{
    public bool Enable => enable;
}

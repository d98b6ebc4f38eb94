namespace Core;

/// <summary>
/// The scene director: everybody asks here for a screen or a popup. It shows and hides nothing itself; it sends
/// signals, and each scene answers those that carry its name. Once loaded, a scene stays and is shown and hidden many
/// times; it is active from its own report that it is shown to the one that it is hidden.
/// </summary>
public sealed class SceneTransitionController
{
    private enum OnLoadAction { Activate, Deactivate, DeactivateImmediately, Unload }

    private readonly LoadSceneChain.Factory _factory;
    private readonly Signals _signalBus;
    private readonly Scenes _scenes;
    private readonly Dictionary<string, string> _sceneTransitionNames = [];
    private readonly Dictionary<string, OnLoadAction> _doActionOnLoaded = [];
    private readonly HashSet<string> _unloadOnDeactivated = [];
    private readonly List<string> _activeSceneNames = [];

    /// <summary>Asked to be shown, and not asked to hide since: what the player will see once everything has come to rest.</summary>
    private readonly List<string> _wantedSceneNames = [];

    public SceneTransitionController(LoadSceneChain.Factory factory, Signals signalBus, Scenes scenes)
    {
        (_factory, _signalBus, _scenes) = (factory, signalBus, scenes);
        signalBus.On<SceneDeactivatedSignal>(signal => OnDeactivated(signal.SceneName));
        signalBus.On<SceneActivatedSignal>(signal => OnActivated(signal.SceneName));
        signalBus.On<SceneLoadedSignal>(signal => OnLoaded(signal.SceneName));
        // Sequences ask their scenes directly.
        signalBus.On<ActivateSceneSignal>(signal => Want(signal.SceneName));
        signalBus.On<DeactivateSceneSignal>(signal => _wantedSceneNames.Remove(signal.SceneName));
        scenes.Unloaded += Forget;
        scenes.Failed += GiveUp;
    }

    /// <summary>In the order in which they were shown.</summary>
    public IReadOnlyList<string> GetActiveScenes => _activeSceneNames;

    public bool IsActive(string sceneName) => _activeSceneNames.Contains(sceneName);

    /// <summary>Shown, on its way, or not yet wholly gone.</summary>
    public bool IsInSight(string sceneName) => IsActive(sceneName) || _wantedSceneNames.Contains(sceneName);

    /// <summary>Shown or on its way, and not about to go.</summary>
    public bool Stays(string sceneName) => _wantedSceneNames.Contains(sceneName);

    /// <summary>Nothing that was asked for later lies above it.</summary>
    public bool IsTopmost(string sceneName) => Topmost == sceneName;

    public string? Topmost => _wantedSceneNames.LastOrDefault();

    /// <summary>How often somebody has led the player to another screen. Who waits before he does so finds out by it that he comes too late.</summary>
    public int Moves { get; private set; }

    /// <summary>Whether the game has such a scene. What leads to one that isn't there isn't shown.</summary>
    public bool Exists(string sceneName) => _scenes.Known.Contains(sceneName);

    public void LoadAndActivate(string sceneName)
    {
        _signalBus.Fire(new ActivateContextForSceneSignal(sceneName));
        _doActionOnLoaded[sceneName] = OnLoadAction.Activate;
        Want(sceneName);
        StartLoading(sceneName);
    }

    /// <summary>Has a scene ready but hidden.</summary>
    public void LoadAndDeactivate(string sceneName, bool immediately)
    {
        _doActionOnLoaded[sceneName] = Hidden(immediately);
        _wantedSceneNames.Remove(sceneName);
        StartLoading(sceneName);
    }

    /// <summary>Hides the old scene and, when it is gone, shows the new one. The last request for the same old scene wins.</summary>
    public void MakeTransition(string newScene, string oldScene)
    {
        Moves++;
        _sceneTransitionNames[oldScene] = newScene;
        Deactivate(oldScene, false);
    }

    /// <summary>What was to follow the scenes that are being hidden doesn't follow.</summary>
    public void ForgetTransitions() => _sceneTransitionNames.Clear();

    public void Deactivate(string sceneName, bool immediately)
    {
        // Hiding a scene that is still loading means that it must not appear.
        if (_doActionOnLoaded.ContainsKey(sceneName))
            _doActionOnLoaded[sceneName] = Hidden(immediately);
        // The same goes for one that waits until another is gone.
        foreach (var (oldScene, newScene) in _sceneTransitionNames)
            if (newScene == sceneName)
                _sceneTransitionNames.Remove(oldScene);
        Hide(sceneName, immediately);
    }

    private void Hide(string sceneName, bool immediately)
    {
        _signalBus.Fire(new DeactivateContextForSceneSignal(sceneName));
        _signalBus.Fire(new DeactivateSceneSignal(sceneName, immediately));
    }

    /// <summary>At once, without hiding it first and without a change of contexts.</summary>
    public void Unload(string name)
    {
        if (_doActionOnLoaded.ContainsKey(name))
            _doActionOnLoaded[name] = OnLoadAction.Unload;
        Forget(name);
        _scenes.Unload(name).Detach();
    }

    public void DeactivateAndUnload(string name, bool immediately)
    {
        if (!IsInSight(name))
        {
            Unload(name);
            return;
        }
        _unloadOnDeactivated.Add(name);
        Deactivate(name, immediately);
    }

    /// <summary>Also those that only begin to appear.</summary>
    public void DeactivateAllActiveScenes() => SetActiveScenes();

    /// <summary>Shows exactly these scenes, whatever was under way.</summary>
    public void SetActiveScenes(params IReadOnlyCollection<string> scenes)
    {
        Moves++;
        ForgetTransitions();
        // One that only begins to appear first reports that it is there, and whoever hears that may ask for others.
        while (_wantedSceneNames.Except(scenes).FirstOrDefault() is { } name)
            Deactivate(name, false);
        foreach (var name in scenes.Except(_wantedSceneNames).ToArray())
            LoadAndActivate(name);
    }

    /// <summary>Takes a scene away once it is wholly gone, unless it is asked for again by then.</summary>
    public void UnloadWhenHidden(string name)
    {
        if (!IsInSight(name))
            Unload(name);
        else if (!_wantedSceneNames.Contains(name))
            _unloadOnDeactivated.Add(name);
    }

    private void StartLoading(string sceneName)
    {
        // Both show a match; they are never there together.
        if (sceneName == SceneNames.Game_Tutorial)
            Unload(SceneNames.Game);
        else if (sceneName == SceneNames.Game)
            Unload(SceneNames.Game_Tutorial);
        _factory(sceneName).Run();
    }

    private static OnLoadAction Hidden(bool immediately) => immediately ? OnLoadAction.DeactivateImmediately : OnLoadAction.Deactivate;

    private void OnLoaded(string name)
    {
        if (!_doActionOnLoaded.Remove(name, out var action))
            return;
        if (action == OnLoadAction.Activate)
            _signalBus.Fire(new ActivateSceneSignal(name));
        else if (action == OnLoadAction.Unload)
            Unload(name);
        else
            Hide(name, action == OnLoadAction.DeactivateImmediately);
    }

    private void Want(string name)
    {
        _unloadOnDeactivated.Remove(name);
        if (!_wantedSceneNames.Contains(name))
            _wantedSceneNames.Add(name);
    }

    private void Forget(string name)
    {
        _activeSceneNames.Remove(name);
        _wantedSceneNames.Remove(name);
        _unloadOnDeactivated.Remove(name);
    }

    /// <summary>A scene that can't be loaded must not keep its context, nor those waiting who wait until it is gone.</summary>
    private void GiveUp(string name)
    {
        _doActionOnLoaded.Remove(name);
        if (!_wantedSceneNames.Contains(name))
            return;
        Debug.LogWarning($"'{name}' was to be shown; its context ends");
        Forget(name);
        _signalBus.Fire(new DeactivateContextForSceneSignal(name));
        _signalBus.Fire(new SceneDeactivatedSignal(name));
    }

    private void OnActivated(string name)
    {
        // One that was unloaded in the very frame of its showing still reports it.
        if (IsActive(name) || !_scenes.IsLoaded(name))
            return;
        _activeSceneNames.Add(name);
        Debug.Log($"'{name}' is shown");
    }

    private void OnDeactivated(string name)
    {
        _activeSceneNames.Remove(name);
        if (_sceneTransitionNames.Remove(name, out var newScene))
            LoadAndActivate(newScene);
        if (_unloadOnDeactivated.Remove(name))
            Unload(name);
    }
}

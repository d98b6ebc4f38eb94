using System.Reflection;

namespace Engine;

/// <summary>Loads and unloads scenes by name. Whether a loaded scene is shown is the game's business.</summary>
public sealed class Scenes(GameLoop game)
{
    private readonly Dictionary<string, (Type Type, string? Within)> _known = [];
    private readonly Dictionary<string, Scene> _loaded = [];
    private readonly List<Scene> _ticking = [];
    private readonly List<(string Name, TaskCompletionSource Done)> _asked = [];
    private readonly List<Scene> _leaving = [];
    private long _builtIn = -1;

    /// <summary>Raised inside the call that unloads, when the scene no longer counts as loaded.</summary>
    public event Action<string>? Unloaded;

    /// <summary>Raised before those who asked for the scene hear that it can't be loaded.</summary>
    public event Action<string>? Failed;

    /// <summary>The scene whose container is the parent of all others loaded after it.</summary>
    public string RootName { get; set; } = "Root";

    public IEnumerable<string> Known => _known.Keys;
    public IEnumerable<string> Loaded => _loaded.Keys;

    /// <summary>Makes all scenes of an assembly known by their names.</summary>
    public void Register(Assembly assembly)
    {
        foreach (var type in NamedClasses.Of<Scene>(assembly))
            if (type.GetCustomAttribute<SceneAttribute>() is { } scene)
                Register(scene.Name, type, scene.Within);
    }

    public void Register(string name, Type type, string? within = null) => _known[name] = (type, within);

    /// <summary>This frame has had to build a scene. What can wait should.</summary>
    public bool HasBuilt => _builtIn == game.Clock.Frame;

    public bool IsLoaded(string name) => _loaded.ContainsKey(name);
    public Scene? Get(string name) => _loaded.GetValueOrDefault(name);
    public Node? Root(string name) => Get(name)?.Root;

    /// <summary>
    /// Ends when the scene is there: built, its container initialised, its components awake. Never inside the call.
    /// A load that fails leaves no trace.
    /// </summary>
    public Task Load(string name)
    {
        var done = new TaskCompletionSource();
        _asked.Add((name, done));
        return done.Task;
    }

    /// <summary>From the call on it counts as unloaded; its tree and container go at the end of the frame.</summary>
    public Task Unload(string name)
    {
        if (!_loaded.ContainsKey(name))
            return Task.CompletedTask;
        foreach (var inner in _loaded.Keys.Where(n => _known[n].Within == name).ToArray())
            Unload(inner).Detach();
        if (_loaded.Remove(name, out var scene))
            _leaving.Add(scene);
        Unloaded?.Invoke(name);
        return game.Clock.EndOfFrame();
    }

    internal bool IsBusy => _asked.Count > 0 || _leaving.Count > 0;

    /// <summary>At most one scene is built in a frame. All who asked for it go on together, in the order in which they asked.</summary>
    internal void RunLoads()
    {
        if (_asked.Count > 0)
            LoadNext();
    }

    private void LoadNext()
    {
        var name = _asked[0].Name;
        var waiting = _asked.Where(a => a.Name == name).Select(a => a.Done).ToArray();
        _asked.RemoveAll(a => a.Name == name);
        if (!_loaded.ContainsKey(name))
        {
            try
            {
                Build(name);
            }
            catch (Exception error)
            {
                game.Log.Error($"The scene '{name}' could not be loaded", error);
                Failed?.Invoke(name);
                foreach (var done in waiting)
                    done.TrySetException(error);
                return;
            }
        }
        foreach (var done in waiting)
            done.TrySetResult();
    }

    internal void RunUnloads()
    {
        if (_leaving.Count == 0)
            return;
        var leaving = _leaving.ToArray();
        _leaving.Clear();
        foreach (var scene in leaving)
        {
            game.Log.Guard($"closing '{scene.Name}'", scene.Container.Dispose);
            scene.Root.Destroy();
        }
    }

    internal void TickAll()
    {
        _ticking.Clear();
        _ticking.AddRange(_loaded.Values);
        foreach (var scene in _ticking)
            scene.Container.Tick();
    }

    internal void CloseAll()
    {
        foreach (var name in _loaded.Keys.Reverse().ToArray())
            if (name != RootName)
                Unload(name).Detach();
        if (_loaded.ContainsKey(RootName))
            Unload(RootName).Detach();
        RunUnloads();
    }

    private void Build(string name)
    {
        if (!_known.TryGetValue(name, out var known))
            throw new InvalidOperationException($"There is no scene '{name}'.");
        _builtIn = game.Clock.Frame;
        var scene = (Scene)Activator.CreateInstance(known.Type)!;
        scene.Name = name;
        scene.Game = game;
        scene.Root = new Node(name) { Size = game.View.Size };
        scene.Container = new Container(name, ParentOf(name, known.Within), game.Log);
        try
        {
            scene.Build(scene.Root);
            scene.Root.Services = scene.Container;
            scene.Container.Install(scene.Install);
            game.Stage.Add(scene.Root);
            scene.Root.Awaken();
            scene.Container.Initialize();
            _loaded.Add(name, scene);
            game.Log.Debug($"The scene '{name}' is ready");
        }
        catch
        {
            scene.Container.Dispose();
            scene.Root.Destroy();
            throw;
        }
    }

    private Container ParentOf(string name, string? within)
    {
        if (within != null)
            return Get(within)?.Container ?? throw new InvalidOperationException($"'{name}' lives within '{within}', which is not loaded.");
        return name != RootName && Get(RootName) is { } root ? root.Container : game.Services;
    }
}

namespace Client.Tests.Core;

/// <summary>
/// The client's core on the test's own thread, with small scenes in place of the real screens. Time passes only when
/// the test says so, and an error in the log fails it.
/// </summary>
internal sealed class TestClient : IDisposable
{
    private const double Step = 1 / 60.0;

    private readonly List<string> _errors = [];

    public TestClient(params string[] scenes)
    {
        Game.Log.Written += line =>
        {
            if (line.Level >= LogLevel.Error)
                _errors.Add($"{line.Text} {line.Error}");
        };
        ClientApp.Start(Game);
        string[] first = [SceneNames.SystemMessage, SceneNames.Reconnect, SceneNames.Lobby_Background, SceneNames.LoginScreen];
        foreach (var name in first.Concat(scenes))
            Register<PlainScene>(name);
        Passes(0.5);
    }

    public GameLoop Game { get; } = new();
    public Clock Clock => Game.Clock;

    /// <summary>Everything that scenes reported, in order: "+Shop_Main", "-Lobby_Main".</summary>
    public List<string> Reports { get; } = [];

    public SceneTransitionController Director => Get<SceneTransitionController>();
    public IContextManger Contexts => Get<IContextManger>();

    public void Register<T>(string name) where T : Scene => Game.Scenes.Register(name, typeof(T));

    public T Get<T>() => Get<T>(SceneNames.Root);
    public T Get<T>(string scene) => Game.Run(() => Game.Scenes.Get(scene)!.Container.Get<T>());

    public void Fire(object signal) => Run(() => Game.Scenes.Get(SceneNames.Root)!.Container.Signals.Fire(signal));

    public void Run(Action action) => Game.Run(action);

    public void Frame()
    {
        Game.Frame(Step);
        Assert.Empty(_errors);
    }

    public void Passes(double seconds)
    {
        for (var end = Clock.Now + seconds; Clock.Now < end - 1e-6;)
            Frame();
    }

    public string[] TakeErrors()
    {
        string[] errors = [.. _errors];
        _errors.Clear();
        return errors;
    }

    /// <summary>Whether the player sees the scene and can touch it.</summary>
    public bool IsSeen(string scene) => Game.Scenes.Get(scene) is PlainScene { Canvas.Shown: true, Group: { Alpha: 1, TakesInput: true } };

    public void Dispose() => Game.Dispose();
}

/// <summary>A screen that fades in and out like most.</summary>
internal class PlainScene : Scene
{
    public Canvas Canvas { get; private set; } = null!;
    public Group Group { get; private set; } = null!;
    protected FadeOutActivity Activity { get; private set; } = null!;

    protected override void Build(Node root)
    {
        Canvas = root.Canvas(Layers.Screens);
        Group = Canvas.Node.Add<Group>();
        Activity = root.Add(new FadeOutActivity(Group, Canvas));
        root.Add(new DefaultSceneActiveState(Activity));
    }

    protected override void Install(Bindings bind) => bind.Install(new SceneSetupInstaller(Activity));
}

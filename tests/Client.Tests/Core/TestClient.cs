namespace Client.Tests.Core;

/// <summary>The client's core, with small scenes in place of the real screens.</summary>
internal sealed class TestClient : SteppedClient
{
    public TestClient(params string[] scenes) : this(new ClientOptions(), scenes)
    {
    }

    public TestClient(ClientOptions options, params string[] scenes)
    {
        ClientApp.Start(Game, options);
        string[] first = [SceneNames.SystemMessage, SceneNames.Reconnect, SceneNames.Lobby_Background, SceneNames.LoginScreen];
        foreach (var name in first.Concat(scenes))
            Register<PlainScene>(name);
        Passes(0.5);
        Signals.On<SceneActivatedSignal>(signal => Reports.Add("+" + signal.SceneName));
        Signals.On<SceneDeactivatedSignal>(signal => Reports.Add("-" + signal.SceneName));
    }

    public Clock Clock => Game.Clock;

    /// <summary>Everything that scenes reported, in order: "+Shop_Main", "-Lobby_Main".</summary>
    public List<string> Reports { get; } = [];

    public IContextManager Contexts => Get<IContextManager>();

    public void Register<T>(string name) where T : Scene => Game.Scenes.Register(name, typeof(T));

    /// <summary>Whether the player sees the scene and can touch it.</summary>
    public bool IsSeen(string scene) => Game.Scenes.Get(scene) is PlainScene { Canvas: { Shown: true, Page.Scale.X: 1 }, Group: { Alpha: 1, TakesInput: true } };

    /// <summary>Frames until the task has ended, at most for the time given.</summary>
    public void Awaits(Task task, double seconds = 5)
    {
        for (var end = Clock.Now + seconds; !task.IsCompleted && Clock.Now < end;)
            Frame();
        Assert.True(task.IsCompleted, "It never ended.");
    }
}

/// <summary>A screen that fades in and out.</summary>
internal class PlainScene : ShownScene
{
    public Canvas Canvas { get; private set; } = null!;
    public Group Group { get; private set; } = null!;

    protected override void Build(Node root)
    {
        Canvas = root.Canvas(Layers.Screens);
        Group = Canvas.Node.Add<Group>();
        ShownBy(root.Add(Activity()));
    }

    protected virtual SceneActivity Activity() => new FadeOutActivity(Group, Canvas);
}

internal sealed class PopupScene : PlainScene
{
    protected override SceneActivity Activity() => new PopupActivity(Canvas.Page, Group, Canvas.Backdrop("Blur").Add<BlurredBackground>());
}

/// <summary>A screen that is there, or gone, at once.</summary>
internal sealed class SwitchedScene : PlainScene
{
    protected override SceneActivity Activity() => new CanvasActivity(Canvas);
}

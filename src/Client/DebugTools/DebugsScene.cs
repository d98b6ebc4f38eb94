namespace DebugTools;

/// <summary>A panel over everything: the connection's state, buttons to break and mend it, a worse network, the timed events, and screens that nothing else opens.</summary>
[Scene(SceneNames.Debugs)]
public sealed class DebugsScene : ShownScene
{
    private ConnectionToolsView _view = null!;
    private CombomaniaTestView _events = null!;
    private HiddenScreensView _screens = null!;

    protected override void Build(Node root)
    {
        var content = root.Canvas(Layers.Debug);
        var panel = content.Page.Child("Panel").Fasten(Anchors.Top, 0, -545, 940, 1010);
        panel.Panel(Plates.Dark);
        panel.Hit = true;
        var status = panel.Child("Status").Place(40, 30, 860, 70).Label("", Letters.HeadingOnDark);

        _view = new ConnectionToolsView(
            Button(panel, "Disconnect", 40, 130),
            Button(panel, "Rejoin", 260, 130),
            Button(panel, "Connect", 480, 130),
            Button(panel, "Dump", 700, 130),
            Button(panel, "Record", 480, 280),
            Button(panel, "Playback", 700, 280));

        var toggle = panel.Child("Simulation").Place(40, 290, 176, 84).Add<Toggle>();
        toggle.IsOnNow.Value = false;
        panel.Child("Caption").Place(228, 290, 240, 84).Label("worse network", Letters.BodyOnDark);
        root.Add(new NetworkSimulationKitController(toggle, Slider(panel, "Lag", 420, 1000), Slider(panel, "Jitter", 530, 500), Slider(panel, "Loss", 640, 30), status));
        _events = new CombomaniaTestView(
            Button(panel, "New run", 40, 750, 160),
            Button(panel, "No run", 215, 750, 160),
            Button(panel, "Skin", 390, 750, 160),
            Button(panel, "Events", 565, 750, 160),
            Button(panel, "Chest", 740, 750, 160));
        _screens = new HiddenScreensView(
            root.Add(new DebugToolsShowHideMechanism(content)),
            Button(panel, "Modes", 40, 870, 276),
            Button(panel, "News", 332, 870, 276),
            Button(panel, "Menu", 624, 870, 276));

        // The canvas shows itself when it is wanted; the scene is always there.
        ShownBy(root.Add(new CanvasActivity()));
    }

    protected override void Install(Bindings bind)
    {
        base.Install(bind);
        bind.Instance(_view);
        bind.Single<ConnectionTools>();
        bind.Single<ConnectionToolsPresenter>().AsInterfaces();
        bind.Install(new TestCombomaniaInstaller(_events));
        bind.Instance(_screens);
        bind.Single<HiddenScreens>();
        bind.Single<HiddenScreensPresenter>().AsInterfaces();
    }

    private static PushButton Button(Node panel, string name, float x, float y, float width = 200)
    {
        var button = panel.Child(name).Place(x, y, width, 100).Add(new PushButton(Ramp.Blue, 32));
        button.Label.Text = name;
        return button;
    }

    private static DebugSlider Slider(Node panel, string name, float y, int most) =>
        panel.Child(name).Place(40, y, 860, 70).Add(new DebugSlider(most));
}

public sealed record ConnectionToolsView(PushButton Disconnect, PushButton Rejoin, PushButton Connect, PushButton Dump, PushButton Record, PushButton Playback);

public sealed class ConnectionToolsPresenter(ConnectionTools tools, ConnectionToolsView view) : IInitialize
{
    public void Initialize()
    {
        view.Disconnect.Clicked += tools.Disconnect;
        view.Rejoin.Clicked += tools.Rejoin;
        view.Connect.Clicked += tools.ConnectToMaster;
        view.Dump.Clicked += tools.Dump;
        view.Record.Clicked += () => view.Record.Ramp = tools.Record() ? Ramp.Coral : Ramp.Blue;
        view.Playback.Clicked += tools.Playback;
    }
}

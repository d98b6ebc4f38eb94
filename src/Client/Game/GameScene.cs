namespace Game;

/// <summary>The table at which matches are played.</summary>
[Scene(SceneNames.Game)]
public sealed class GameScene : Scene
{
    private TableViews _views = null!;
    private FadeOutActivity _activity = null!;

    protected override void Build(Node root)
    {
        var canvas = root.Canvas(Layers.Screens);
        _views = new TableViews(canvas);
        _activity = root.Add(new FadeOutActivity(canvas.Node.Add<Group>(), canvas));
        root.Add(new DefaultSceneActiveState(_activity));
    }

    protected override void Install(Bindings bind)
    {
        bind.Install(new SceneSetupInstaller(_activity));
        bind.Install(new GameInstaller(_views));
    }
}

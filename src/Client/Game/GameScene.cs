namespace Game;

/// <summary>The table at which matches are played.</summary>
[Scene(SceneNames.Game)]
public sealed class GameScene : ShownScene
{
    private TableViews _views = null!;

    protected override void Build(Node root)
    {
        var canvas = root.Canvas(Layers.Screens);
        _views = new TableViews(canvas);
        ShownBy(root.Add(new FadeOutActivity(canvas.Node.Add<Group>(), canvas)));
    }

    protected override void Install(Bindings bind)
    {
        base.Install(bind);
        bind.Install(new GameInstaller(_views));
    }
}

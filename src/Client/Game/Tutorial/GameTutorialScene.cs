namespace Game.Tutorial;

/// <summary>The first lesson: a scripted match at the same table as all others, over which the host speaks.</summary>
[Scene(SceneNames.Game_Tutorial)]
public sealed class GameTutorialScene : Scene
{
    private TableViews _table = null!;
    private TutorialMessageView _message = null!;
    private FadeOutActivity _activity = null!;

    protected override void Build(Node root)
    {
        var canvas = root.Canvas(Layers.Screens);
        _table = new TableViews(canvas);
        _message = new TutorialMessageView(canvas.Full.Child("Help").Fill());
        _activity = root.Add(new FadeOutActivity(canvas.Node.Add<Group>(), canvas));
        root.Add(new DefaultSceneActiveState(_activity));
    }

    protected override void Install(Bindings bind)
    {
        bind.Install(new SceneSetupInstaller(_activity));
        bind.Install(new GameTutorialInstaller(_table, _message));
    }
}

namespace Game.Tutorial;

/// <summary>The first lesson: a scripted match at the same table as all others, over which the host speaks.</summary>
[Scene(SceneNames.Game_Tutorial)]
public sealed class GameTutorialScene : ShownScene
{
    private TableViews _table = null!;
    private TutorialMessageView _message = null!;

    protected override void Build(Node root)
    {
        var canvas = root.Canvas(Layers.Screens);
        _table = new TableViews(canvas);
        _message = new TutorialMessageView(canvas.Full.Child("Help").Fill());
        ShownBy(root.Add(new FadeOutActivity(canvas.Node.Add<Group>(), canvas)));
    }

    protected override void Install(Bindings bind)
    {
        base.Install(bind);
        bind.Install(new GameTutorialInstaller(_table, _message));
    }
}

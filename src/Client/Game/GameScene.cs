namespace Game;

/// <summary>The table at which matches are played.</summary>
[Scene(SceneNames.Game)]
public sealed class GameScene : ScreenScene
{
    protected override Installer Build(Node page, Canvas canvas)
    {
        var views = new TableViews(canvas);
        return new GameInstaller(views);
    }
}

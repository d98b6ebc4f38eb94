namespace Game.Tutorial;

/// <summary>The first lesson: a scripted match at the same table as all others, over which the host speaks.</summary>
[Scene(SceneNames.Game_Tutorial)]
public sealed class GameTutorialScene : ScreenScene
{
    protected override Installer Build(Node page, Canvas canvas)
    {
        var table = new TableViews(canvas);
        var message = new TutorialMessageView(canvas.Full.Child("Help").Fill());
        return new GameTutorialInstaller(table, message);
    }
}

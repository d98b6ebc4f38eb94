namespace Components.MessageBox;

/// <summary>Covers everything while the client waits for the connection, a room or a friend.</summary>
[Scene(SceneNames.Reconnect)]
public sealed class ReconnectScene : Scene
{
    private FadeOutActivity _activity = null!;
    private LoaderMessageView _view = null!;

    protected override void Build(Node root)
    {
        var canvas = root.Canvas(Layers.Reconnect);
        var group = canvas.Node.Add<Group>();
        canvas.Backdrop("Dim").Dim();
        var spinner = canvas.Page.Child("Spinner").Centre(200, 200, up: 60).Add<LoaderAnimator>();
        var message = canvas.Page.Child("Message").Centre(900, 120, up: -110).Label("", Letters.HeadingOnDark, Fit.Wrap);

        _view = new LoaderMessageView(message, spinner);
        _activity = root.Add(new FadeOutActivity(group, canvas));
        root.Add(new DefaultSceneActiveState(_activity));
    }

    protected override void Install(Bindings bind)
    {
        bind.Install(new SceneSetupInstaller(_activity));
        bind.Install(new MessageBoxInstaller(_view));
    }
}

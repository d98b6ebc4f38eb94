namespace Components.MessageBox;

/// <summary>A spinner over everything, for short waits.</summary>
[Scene(SceneNames.Loader)]
public sealed class LoaderScene : Scene
{
    private CanvasActivity _activity = null!;

    protected override void Build(Node root)
    {
        var canvas = root.Canvas(Layers.Reconnect);
        canvas.Backdrop("Dim").Dim();
        canvas.Page.Child("Spinner").Centre(200, 200).Add(new LoaderAnimator { AutoStart = true });

        _activity = root.Add(new CanvasActivity(canvas));
        root.Add(new DefaultSceneActiveState(_activity));
    }

    protected override void Install(Bindings bind) => bind.Install(new SceneSetupInstaller(_activity));
}

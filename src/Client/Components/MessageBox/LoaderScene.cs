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
        var box = canvas.Page.Child("Box").Centre(260, 260);
        box.Panel(Plates.Dark);
        box.Child("Spinner").Centre(180, 180).Add(new LoaderAnimator { AutoStart = true, HasDie = true });

        _activity = root.Add(new CanvasActivity(canvas));
        root.Add(new DefaultSceneActiveState(_activity));
    }

    protected override void Install(Bindings bind) => bind.Install(new SceneSetupInstaller(_activity));
}

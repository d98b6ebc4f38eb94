namespace Components.MessageBox;

/// <summary>A spinner over everything, for short waits.</summary>
[Scene(SceneNames.Loader)]
public sealed class LoaderScene : ShownScene
{
    protected override void Build(Node root)
    {
        var canvas = root.Canvas(Layers.Reconnect);
        canvas.Backdrop("Dim").Dim();
        var box = canvas.Page.Child("Box").Centre(260, 260);
        box.Panel(Plates.Dark);
        box.Child("Spinner").Centre(180, 180).Add(new LoaderAnimator { AutoStart = true, HasDie = true });

        ShownBy(root.Add(new CanvasActivity(canvas)));
    }
}

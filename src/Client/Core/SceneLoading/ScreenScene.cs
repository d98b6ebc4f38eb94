namespace Core;

/// <summary>A screen that fades in and out as a whole.</summary>
public abstract class ScreenScene(int layer = Layers.Screens) : ShownScene
{
    private Installer _installer = null!;

    /// <summary>Builds what stands on the page, and hands its parts to the installer.</summary>
    protected abstract Installer Build(Node page, Canvas canvas);

    protected sealed override void Build(Node root)
    {
        var canvas = root.Canvas(layer);
        _installer = Build(canvas.Page, canvas);
        ShownBy(root.Add(new FadeOutActivity(canvas.Node.Add<Group>(), canvas)));
    }

    protected sealed override void Install(Bindings bind)
    {
        base.Install(bind);
        bind.Install(_installer);
    }
}

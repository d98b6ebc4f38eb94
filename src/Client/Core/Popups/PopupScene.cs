namespace Core;

/// <summary>A sheet that springs up over the blurred screen. A tap beside it means the same as Escape.</summary>
/// <param name="up">How far its middle stands above that of the page.</param>
/// <param name="closesBeside">False for what must not be missed by a tap that was meant for something else.</param>
/// <param name="hasSheet">False for a feast, which stands before the blurred screen itself.</param>
public abstract class PopupScene(float width, float height, float up = 0, bool closesBeside = true, int layer = Layers.Popups, bool hasSheet = true) : ShownScene
{
    private Installer _installer = null!;

    /// <summary>Fills the sheet. Its first state must stand here or in a presenter's Initialize: the popup is seen before it reports that it is shown.</summary>
    protected abstract Installer Build(Node popup, Canvas canvas);

    protected sealed override void Build(Node root)
    {
        var canvas = root.Canvas(layer);
        var blur = canvas.Backdrop("Blur").Add<BlurredBackground>();
        if (closesBeside)
            blur.Node.Add<Button>().Clicked += () =>
            {
                // Else it is the second one of a double click on what has opened the popup.
                if (blur.Age >= Input.SlowDoubleClick)
                    Container.Signals.Fire(new HardwareBackPressSignal { Beside = Container.Name });
            };
        var popup = canvas.Page.Child("Popup").Centre(width, height, 0, up);
        if (hasSheet)
            popup.Panel(Plates.Cream);
        popup.Hit = hasSheet;
        _installer = Build(popup, canvas);
        ShownBy(Activity(root, popup, canvas.Node.Add<Group>(), blur));
    }

    /// <summary>How it comes and goes, put on the root.</summary>
    protected virtual ISceneActivity Activity(Node root, Node popup, Group group, BlurredBackground blur) => root.Add(new PopupActivity(popup, group, blur));

    protected sealed override void Install(Bindings bind)
    {
        base.Install(bind);
        bind.Install(_installer);
    }
}

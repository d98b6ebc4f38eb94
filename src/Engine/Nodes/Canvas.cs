namespace Engine;

/// <summary>
/// One layer of a scene. Its own node is as large as the whole window, for backdrops and tints; screens stand on its
/// <see cref="Page"/>, which is always 1080 wide and as high as the window.
/// </summary>
public sealed class Canvas : Component
{
    private bool _shown = true;

    /// <summary>What it shows was drawn ahead for this <see cref="ShownAt"/>.</summary>
    internal long PreparedFor;
    private int _layer;

    /// <summary>Canvases of a higher layer lie above; within a layer the one shown last does.</summary>
    public int Layer
    {
        get => _layer;
        set
        {
            _layer = value;
            Node?.Stage?.Reorder();
        }
    }

    /// <summary>Off: neither drawn nor touched, but its nodes stay active and run.</summary>
    public bool Shown
    {
        get => _shown;
        set
        {
            if (_shown == value)
                return;
            _shown = value;
            if (value)
                Node?.Stage?.Raise(this);
            Node?.Redraw();
        }
    }

    /// <summary>Slides with <see cref="View.X"/>, as everything beside an open side panel does. What opens over them stays.</summary>
    public bool FollowsView
    {
        get;
        set
        {
            field = value;
            Node?.Stage?.View?.Slide(this);
        }
    }

    /// <summary>How far below its place the page is drawn, while it comes. Touches and measures know nothing of it.</summary>
    public float Rise
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Node?.Redraw();
        }
    }

    /// <summary>Its backdrop leaves nothing to be seen of what lies below, which is then not drawn.</summary>
    public bool IsOpaque { get; set; }

    public Node Page { get; private set; } = null!;
    public Node Full => Node;

    internal long ShownAt { get; set; }

    /// <summary>Makes a node as large as the window, behind the page and in front of the backdrops already there.</summary>
    public Node Backdrop(string name)
    {
        var backdrop = Node.Child(name).Fill();
        backdrop.Index = Page.Index;
        return backdrop;
    }

    /// <summary>Puts it above the others of its layer.</summary>
    public void Raise() => Node.Stage?.Raise(this);

    protected override void Joined()
    {
        Node.Fill();
        Page = Node.Child("Page");
        Page.Anchors = new Anchors(0.5f, 0, 0.5f, 1);
        Page.SizeDelta = new Vector2(View.PageWidth, 0);
    }

    protected override void On() => Node.Stage?.View?.Slide(this);
}

public static class CanvasBuilding
{
    /// <summary>Adds a canvas over the whole scene; build on its <see cref="Canvas.Page"/>.</summary>
    public static Canvas Canvas(this Node root, int layer, string name = "Canvas")
    {
        var canvas = new Node(name).Add(new Canvas { Layer = layer });
        canvas.Node.SetParent(root, keepPlace: false);
        return canvas;
    }
}

namespace Engine;

/// <summary>Fades or shuts off a node and all below it. What holds for a node is its own group and all above it together.</summary>
public sealed class Group : Component
{
    private float _alpha = 1;
    private bool _interactable = true;

    /// <summary>Opacity from 0 to 1. At 0 it still takes taps.</summary>
    public float Alpha
    {
        get => _alpha;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (_alpha == value)
                return;
            _alpha = value;
            Node?.Redraw();
        }
    }

    /// <summary>
    /// Opacity for the eye alone, from 0 to 1, where that isn't <see cref="Alpha"/>. What comes into sight is all there
    /// already, and what leaves it is gone: for touches, and for pictures taken of the screen.
    /// </summary>
    public float? Sight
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

    /// <summary>Off: controls below it look and act disabled, and still swallow taps.</summary>
    public bool Interactable
    {
        get => _interactable;
        set
        {
            if (_interactable == value)
                return;
            _interactable = value;
            if (Node != null)
                foreach (var button in Node.Below<Button>())
                    button.Show();
        }
    }

    /// <summary>Off: taps go through to what lies behind.</summary>
    public bool TakesInput { get; set; } = true;

    protected override void Joined() => Node.Group = this;
    protected override void Destroyed() => Node.Group = null;

    public static bool AllowsControls(Node node)
    {
        for (var at = node; at != null; at = at.Parent)
            if (at.Group is { Enabled: true, Interactable: false })
                return false;
        return true;
    }
}

/// <summary>Hides, and makes untouchable, what lies outside this node's rectangle.</summary>
public sealed class Clip : Component
{
    /// <summary>Insets from the node's edges; negative ones leave room for shadows. Left, bottom, right, top.</summary>
    public Vector4 Insets { get; set; }

    /// <summary>Radius of the corners.</summary>
    public float Radius { get; set; }

    public Rect Rect
    {
        get
        {
            var rect = Node.Rect;
            return new Rect(rect.Min + new Vector2(Insets.X, Insets.Y), rect.Max - new Vector2(Insets.Z, Insets.W));
        }
    }

    protected override void Joined() => Node.Clip = this;
    protected override void Destroyed() => Node.Clip = null;
}

/// <summary>Builds the same piece anew each time; nothing is ever cloned.</summary>
public sealed class Template<T>(string name, Func<Node, T> build)
{
    /// <summary>Builds a piece asleep, so that its parts are complete when it wakes under the parent.</summary>
    public T Make(Node parent)
    {
        var node = new Node(name);
        var made = build(node);
        node.SetParent(parent, keepPlace: false);
        return made;
    }
}

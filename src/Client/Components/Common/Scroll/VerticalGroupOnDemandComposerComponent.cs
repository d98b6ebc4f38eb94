namespace Components.Common;

/// <summary>Stacks rows of different heights on its node, from the row that has changed. The node takes the height of all.</summary>
public sealed class VerticalGroupOnDemandComposerComponent : Component
{
    private readonly List<Node> _transformReferences = [];

    public float Spacing { get; init; } = 20;

    /// <summary>Room before the first row and after the last.</summary>
    public Vector2 Padding { get; init; }

    /// <summary>From the bottom upwards.</summary>
    public bool Inversed { get; init; }

    public IReadOnlyList<Node> RectTransformReferences => _transformReferences;
    public Vector2 SizeDelta => Node.SizeDelta;

    private float Edge => Inversed ? 0 : 1;
    private float Direction => Inversed ? 1 : -1;

    public void AddChild(Node rect) => AddChildAt(_transformReferences.Count, rect);

    public void AddChildAt(int index, Node rect)
    {
        _transformReferences.Insert(index, rect);
        Compose(index);
    }

    public void RemoveChild(Node rect)
    {
        if (_transformReferences.IndexOf(rect) is >= 0 and var index)
            RemoveAt(index);
    }

    public void RemoveAt(int index)
    {
        _transformReferences.RemoveAt(index);
        Compose(index);
    }

    public bool HasChild(Node rect) => _transformReferences.Contains(rect);

    /// <summary>Forgets the rows and leaves them where they are.</summary>
    public void Clear() => _transformReferences.Clear();

    public void Compose(int from)
    {
        var y = from == 0 ? Direction * Padding.X : End(_transformReferences[from - 1]);
        foreach (var row in _transformReferences.Skip(from))
        {
            SetPivotAndAnchors(row);
            row.Anchored = new Vector2(0, y);
            y = End(row);
        }
        var height = _transformReferences is [.., var last] ? Padding.Y + Direction * last.Anchored.Y + last.Size.Y : 0;
        Node.Size = Node.Size with { Y = height };
    }

    /// <summary>As wide as the stack, with its own height, fastened to the edge from which the stack grows.</summary>
    public void SetPivotAndAnchors(Node rect)
    {
        var height = rect.Size.Y;
        rect.Anchors = new Anchors(0, Edge, 1, Edge);
        rect.Pivot = new Vector2(0, Edge);
        rect.SizeDelta = new Vector2(0, height);
    }

    protected override void Joined()
    {
        Node.Anchors = new Anchors(0, Edge, 1, Edge);
        Node.Pivot = new Vector2(0.5f, Edge);
        Node.Anchored = Vector2.Zero;
    }

    private float End(Node row) => row.Anchored.Y + Direction * (row.Size.Y + Spacing);
}

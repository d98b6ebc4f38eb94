namespace Engine;

/// <summary>Margins in whole canvas units.</summary>
public readonly record struct Sides(int Left, int Right, int Top, int Bottom)
{
    public Sides(int all) : this(all, all, all, all) { }
    public Sides Cover(Sides other) => new(Math.Max(Left, other.Left), Math.Max(Right, other.Right), Math.Max(Top, other.Top), Math.Max(Bottom, other.Bottom));
    public int Along(int axis) => axis == 0 ? Left + Right : Top + Bottom;
}

/// <summary>Where things stand in a room that is larger than they are: shares from the left and from the top.</summary>
public readonly record struct Align(float X, float Y)
{
    public static readonly Align TopLeft = new(0, 0);
    public static readonly Align Top = new(0.5f, 0);
    public static readonly Align Left = new(0, 0.5f);
    public static readonly Align Middle = new(0.5f, 0.5f);
    public static readonly Align Right = new(1, 0.5f);
    public static readonly Align Bottom = new(0.5f, 1);
}

/// <summary>
/// Places its node's children. It runs once in a frame in which something it depends on has changed; turned off, it
/// leaves the children where they are.
/// </summary>
public abstract class LayoutGroup : Component
{
    private Sides _padding;
    private Align _align;
    private bool _marked;

    public Sides Padding
    {
        get => _padding;
        set { if (_padding != value) { _padding = value; Mark(); } }
    }

    public Align Align
    {
        get => _align;
        set { if (_align != value) { _align = value; Mark(); } }
    }

    /// <summary>Asks for a new layout before this frame is drawn.</summary>
    public void Mark()
    {
        if (_marked || Node is not { IsAwake: true, Stage: { } stage } || !Enabled)
            return;
        _marked = true;
        stage.Mark(this);
    }

    /// <summary>Lays out at once, for code that needs the places in this very call.</summary>
    public void LayNow()
    {
        _marked = true;
        try
        {
            if (Enabled && Node is { IsDestroyed: false, ActiveInTree: true })
            {
                Lay(0);
                Lay(1);
            }
        }
        finally
        {
            _marked = false;
        }
    }

    protected override void Joined() => Node.Layout = this;
    protected override void On() => Mark();
    protected override void Destroyed() => Node.Layout = null;

    /// <summary>Places the children along one axis: 0 is horizontal, 1 vertical.</summary>
    protected abstract void Lay(int axis);

    protected IEnumerable<Node> Placed => Node.Children.Where(c => c.Active && !c.IgnoresLayout);

    protected static float SizeAlong(Node child, int axis) => axis == 0 ? child.Size.X * child.Scale.X : child.Size.Y * child.Scale.Y;

    /// <summary>Where the first child begins, from the left or the top, if all need so much room.</summary>
    protected float StartOffset(int axis, float needed)
    {
        var room = (axis == 0 ? Node.Size.X : Node.Size.Y) - Padding.Along(axis) - needed;
        var begin = axis == 0 ? Padding.Left : Padding.Top;
        return begin + room * (axis == 0 ? Align.X : Align.Y);
    }

    /// <summary>Fastens the child to the top left corner, that far from the left or the top, with its own size.</summary>
    protected static void PlaceAlong(Node child, int axis, float from)
    {
        var size = child.Size;
        if (child.Anchors != Anchors.TopLeft)
        {
            child.Anchors = Anchors.TopLeft;
            child.SizeDelta = size;
        }
        var at = child.Anchored;
        if (axis == 0)
            at.X = from + size.X * child.Scale.X * child.Pivot.X;
        else
            at.Y = -(from + size.Y * child.Scale.Y * (1 - child.Pivot.Y));
        child.Anchored = at;
    }
}

/// <summary>Children in a row or a column, one after the other.</summary>
public sealed class Line : LayoutGroup
{
    private float _gap;
    private bool _fits;

    public bool IsColumn { get; init; }

    public float Gap
    {
        get => _gap;
        set { _gap = value; Mark(); }
    }

    /// <summary>The node takes the size of what stands in it.</summary>
    public bool FitsContent
    {
        get => _fits;
        set { _fits = value; Mark(); }
    }

    protected override void Lay(int axis)
    {
        var children = Placed.ToArray();
        var along = axis == (IsColumn ? 1 : 0);
        var needed = children.Length == 0 ? 0
            : along ? children.Sum(c => SizeAlong(c, axis)) + Gap * (children.Length - 1)
            : children.Max(c => SizeAlong(c, axis));
        if (FitsContent)
        {
            var size = Node.Size;
            Node.Size = axis == 0 ? new Vector2(needed + Padding.Along(0), size.Y) : new Vector2(size.X, needed + Padding.Along(1));
        }
        var at = StartOffset(axis, needed);
        foreach (var child in children)
        {
            if (!along)
                at = StartOffset(axis, SizeAlong(child, axis));
            PlaceAlong(child, axis, at);
            if (along)
                at += SizeAlong(child, axis) + Gap;
        }
    }
}

/// <summary>Children in rows of equal cells.</summary>
public sealed class Grid : LayoutGroup
{
    public required int Columns { get; init; }
    public Vector2 Gap { get; init; }
    public bool FitsHeight { get; init; }

    protected override void Lay(int axis)
    {
        var children = Placed.ToArray();
        if (children.Length == 0)
            return;
        var cell = new Vector2(children.Max(c => SizeAlong(c, 0)), children.Max(c => SizeAlong(c, 1)));
        var columns = Math.Min(Columns, children.Length);
        var rows = (children.Length + Columns - 1) / Columns;
        if (axis == 1 && FitsHeight)
            Node.Size = new Vector2(Node.Size.X, rows * cell.Y + (rows - 1) * Gap.Y + Padding.Along(1));
        var begin = axis == 0 ? StartOffset(0, columns * cell.X + (columns - 1) * Gap.X) : StartOffset(1, rows * cell.Y + (rows - 1) * Gap.Y);
        for (var i = 0; i < children.Length; i++)
            PlaceAlong(children[i], axis, begin + (axis == 0 ? i % Columns * (cell.X + Gap.X) : i / Columns * (cell.Y + Gap.Y)));
    }
}

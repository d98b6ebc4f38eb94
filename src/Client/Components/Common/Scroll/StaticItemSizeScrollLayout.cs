namespace Components.Common;

/// <summary>
/// A long list of items of one size, on the content of a scroll view. Only as many views are there as can be seen; they
/// are children of its node and show other items as it scrolls: item i is always shown by the view i modulo their
/// number. New data behind an item on screen isn't noticed; tell it with <see cref="UpdateItemAt"/>.
/// </summary>
/// <param name="viewport">The window through which the list is seen.</param>
public sealed class StaticItemSizeScrollLayout(Node viewport) : LayoutGroup
{
    public enum ScrollDirection { Horizontal = 0, Vertical = 1 }

    private const double MoveTime = 0.3;

    private static readonly RangeInt _emptyRange = new(-1, -1);

    private readonly List<IScrollLayoutItem> _children = [];
    private RangeInt _loadedItemsRange = _emptyRange;
    private Tween? _movement;
    private int _itemCount;

    public ScrollDirection Axis { get; init; } = ScrollDirection.Vertical;

    /// <summary>Along the list.</summary>
    public required float ItemSize { get; init; }

    /// <summary>After each item, the last one too.</summary>
    public float Spacing { get; init; }

    /// <summary>Items are as wide as the list.</summary>
    public bool ForceExpand { get; init; }

    /// <summary>The list stands somewhere in what scrolls, among other things, and doesn't scroll by itself.</summary>
    public bool IsPart { get; init; }

    /// <summary>Builds a view on its node. With it the list makes as many as the window has room for, also after that has grown.</summary>
    public Action<Node>? ItemTemplate { get; init; }

    /// <summary>A view has to show the item of this number.</summary>
    public event Action<IScrollLayoutItem, int>? LoadItemData;

    public IReadOnlyList<IScrollLayoutItem> Items => _children;

    public int ItemCount
    {
        get => _itemCount;
        set
        {
            _itemCount = value;
            MakeChildren();
            ResizeContent();
            UpdateLoadedItems();
        }
    }

    private float Step => ItemSize + Spacing;
    private int Along => (int)Axis;

    /// <summary>How far the list is scrolled, from its beginning.</summary>
    private float Offset => (IsPart, Axis) switch
    {
        (true, ScrollDirection.Vertical) => Node.BoundsIn(viewport, false).Max.Y - viewport.Rect.Max.Y,
        (true, _) => viewport.Rect.Min.X - Node.BoundsIn(viewport, false).Min.X,
        (_, ScrollDirection.Vertical) => Node.Anchored.Y,
        _ => -Node.Anchored.X,
    };

    private float ViewportSize => Axis == ScrollDirection.Vertical ? viewport.Size.Y : viewport.Size.X;
    private float ContentSize => Step * _itemCount + Padding.Along(Along);

    /// <summary>Takes the content's present children as the views. Needed only by those who put them there themselves.</summary>
    public void CacheChildren()
    {
        _children.Clear();
        _children.AddRange(Node.Children.Select(child => child.Need<IScrollLayoutItem>()));
        _loadedItemsRange = _emptyRange;
    }

    /// <summary>Shows an item's data anew, if it is on screen.</summary>
    public void UpdateItemAt(int globalIndex)
    {
        if (GetItemAt(globalIndex) is { } item)
            LoadItemData?.Invoke(item, globalIndex);
    }

    /// <summary>The same for all that are on screen.</summary>
    public void UpdateItems()
    {
        for (var i = _loadedItemsRange.Start; i < _loadedItemsRange.End; i++)
            UpdateItemAt(i);
    }

    /// <summary>Null for one that isn't on screen.</summary>
    public IScrollLayoutItem? GetItemAt(int globalIndex) =>
        _loadedItemsRange.Contains(globalIndex) ? _children[globalIndex % _children.Count] : null;

    /// <summary>For the scroll view's <see cref="ScrollView.Moved"/>.</summary>
    public void OnContentPositionChanged(Vector2 position) => UpdateLoadedItems();

    /// <summary>The same, which doesn't follow the content beyond its ends.</summary>
    public void SafeUpdateLoadedItems()
    {
        if (_children.Count > 0 && Offset >= 0 && Offset <= Math.Max(0, ContentSize - ViewportSize))
            UpdateLoadedItems();
    }

    /// <summary>Back to the beginning, at once.</summary>
    public void SetAnchorPosition()
    {
        _movement?.Stop();
        Node.Anchored = Vector2.Zero;
    }

    /// <summary>Scrolls to an item by the shorter way, unless it can be seen.</summary>
    public void EnsureItemVisible(int globalIndex)
    {
        if (globalIndex < 0 || globalIndex >= _itemCount)
            return;
        if (GetItemAt(globalIndex) is { } item && viewport.Rect.Contains(item.RectTransform.PointTo(viewport, Vector2.Zero)))
            return;
        var atBeginning = Step * globalIndex;
        var atEnd = atBeginning + ItemSize - ViewportSize + (Axis == ScrollDirection.Vertical ? Padding.Bottom : Padding.Right);
        MoveTo(MathF.Abs(atBeginning - Offset) > MathF.Abs(atEnd - Offset) ? atEnd : atBeginning);
    }

    protected override void Wake()
    {
        if (ItemTemplate == null)
            CacheChildren();
        GameLoop.Current.View.Resized.Subscribe(_ =>
        {
            MakeChildren();
            UpdateLoadedItems();
        }).RegisterTo(Life);
    }

    protected override void On()
    {
        (Node.Anchors, Node.Pivot) = Axis == ScrollDirection.Vertical
            ? (new Anchors(0, 1, 1, 1), new Vector2(0.5f, 1))
            : (new Anchors(0, 0, 0, 1), new Vector2(0, 0.5f));
        base.On();
    }

    protected override void Lay(int axis)
    {
        ResizeContent();
        var (count, first) = (_children.Count, Math.Max(0, _loadedItemsRange.Start));
        for (var i = 0; i < count; i++)
        {
            var child = _children[i].RectTransform;
            if (axis == Along)
            {
                PlaceAlong(child, axis, StartOffset(axis, 0) + Step * (first + (count + i - first % count) % count));
                continue;
            }
            if (ForceExpand)
                child.Size = axis == 0 ? child.Size with { X = Node.Size.X - Padding.Right } : child.Size with { Y = Node.Size.Y - Padding.Bottom };
            PlaceAlong(child, axis, StartOffset(axis, SizeAlong(child, axis)));
        }
        if (_loadedItemsRange.Start >= 0)
            for (var i = first; i < first + count; i++)
                _children[i % count].Visible = i < _itemCount;
    }

    private void MoveTo(float offset)
    {
        _movement?.Stop();
        _movement = Node.MoveTo(Axis == ScrollDirection.Vertical ? Node.Anchored with { Y = offset } : Node.Anchored with { X = -offset }, MoveTime);
    }

    private void ResizeContent() =>
        Node.SizeDelta = Axis == ScrollDirection.Vertical ? Node.SizeDelta with { Y = ContentSize } : Node.SizeDelta with { X = ContentSize };

    private void MakeChildren()
    {
        if (ItemTemplate == null)
            return;
        var needed = Math.Min(_itemCount, (int)MathF.Ceiling(ViewportSize / Step) + 1);
        if (_children.Count >= needed)
            return;
        while (Node.Children.Count < needed)
        {
            var item = new Node("Item");
            ItemTemplate(item);
            item.SetParent(Node, keepPlace: false);
        }
        CacheChildren();
    }

    private void UpdateLoadedItems()
    {
        if (_children.Count == 0)
            return;
        var first = Math.Clamp((int)MathF.Floor((Offset - StartOffset(Along, 0)) / Step), 0, _itemCount);
        var range = new RangeInt(first, Math.Min(_children.Count, _itemCount - first));
        if (range == _loadedItemsRange)
            return;
        var entered = range.Length == _loadedItemsRange.Length ? range.Subtract(_loadedItemsRange) : range;
        _loadedItemsRange = range;
        for (var i = entered.Start; i < entered.End; i++)
            LoadItemData?.Invoke(_children[i % _children.Count], i);
        Mark();
    }
}

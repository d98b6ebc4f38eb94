namespace Components.Common;

/// <summary>Hides the children of a content that lie outside the window. They stay active.</summary>
public sealed class ScrollRectOffscreenAlpha(ScrollView scrollRect) : Component
{
    private readonly List<Group> _items = [];
    private int _childCount = -1;

    /// <summary>How far beyond the window a child is still shown.</summary>
    public float Padding { get; init; }
    public bool IncludeInactive { get; init; }

    /// <summary>Gives a child without a group one; otherwise it is left alone.</summary>
    public bool ForceAddCanvasGroup { get; init; }

    public void OnScroll(Vector2 value) => Refresh();

    public void RebuildItemsCache()
    {
        _items.Clear();
        _childCount = scrollRect.Content.Children.Count;
        foreach (var child in scrollRect.Content.Children)
            if ((child.Active || IncludeInactive) && (child.Group ?? (ForceAddCanvasGroup ? child.Add<Group>() : null)) is { } group)
                _items.Add(group);
    }

    public void Refresh()
    {
        if (scrollRect.Content.Children.Count != _childCount)
            RebuildItemsCache();
        var view = scrollRect.Viewport.Rect.Grow(Padding);
        foreach (var item in _items)
            if (!item.Node.IsDestroyed)
                item.Alpha = item.Node.BoundsIn(scrollRect.Viewport, false).Meets(view) ? 1 : 0;
    }

    protected override void Wake()
    {
        scrollRect.Moved += OnScroll;
        Refresh();
    }

    protected override void Destroyed() => scrollRect.Moved -= OnScroll;
}

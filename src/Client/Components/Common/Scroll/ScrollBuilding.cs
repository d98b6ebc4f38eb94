namespace Components.Common;

/// <summary>Short ways to build what scrolls. The node is the window; what it shows is cut off at its edges.</summary>
public static class ScrollBuilding
{
    /// <summary>A content that scrolls, as long as its children make it.</summary>
    public static ScrollView Scroll(this Node window, bool horizontal = false)
    {
        window.Add<Clip>();
        var content = window.Child("Content");
        (content.Anchors, content.Pivot) = horizontal
            ? (new Anchors(0, 0, 0, 1), new Vector2(0, 0.5f))
            : (new Anchors(0, 1, 1, 1), new Vector2(0.5f, 1));
        return window.Add(new ScrollView(content) { Horizontal = horizontal, Vertical = !horizontal });
    }

    /// <summary>A list of any length, whose rows are built on nodes of their own and show one item after another.</summary>
    /// <param name="build">Gives the node a size and adds the row.</param>
    /// <param name="show">Lets a row show the item of this number.</param>
    public static StaticItemSizeScrollLayout List<T>(this Node window, float itemSize, float spacing, Func<Node, T> build, Action<T, int> show, Sides padding = default)
        where T : ScrollItem
    {
        var scroll = window.Scroll();
        return scroll.List(scroll.Content, itemSize, spacing, build, show, padding);
    }

    /// <summary>The same on a node that stands anywhere in what scrolls.</summary>
    public static StaticItemSizeScrollLayout List<T>(
        this ScrollView scroll, Node node, float itemSize, float spacing, Func<Node, T> build, Action<T, int> show, Sides padding = default)
        where T : ScrollItem
    {
        var list = node.Add(new StaticItemSizeScrollLayout(scroll.Viewport)
        {
            ItemSize = itemSize, Spacing = spacing, Padding = padding, Align = Align.Top, IsPart = node != scroll.Content, ItemTemplate = item => build(item),
        });
        list.LoadItemData += (item, index) => show((T)item, index);
        scroll.Moved += list.OnContentPositionChanged;
        return list;
    }
}

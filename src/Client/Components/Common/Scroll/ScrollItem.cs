namespace Components.Common;

/// <summary>A view that a <see cref="StaticItemSizeScrollLayout"/> uses again and again.</summary>
public interface IScrollLayoutItem
{
    bool Visible { set; }
    Node RectTransform { get; }
}

/// <summary>The base of rows: derive from it, or put one on a row's node.</summary>
public class ScrollItem : Component, IScrollLayoutItem
{
    public bool Visible
    {
        set => (Node.Group!.Alpha, Node.Group.TakesInput) = (value ? 1 : 0, value);
    }

    public Node RectTransform => Node;

    protected override void Joined() => Node.Add<Group>();
}

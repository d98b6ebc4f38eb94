namespace Engine;

/// <summary>
/// Short ways to place a node. Here y counts down from the parent's top, as on the drawings of the screens.
/// </summary>
public static class Placing
{
    /// <summary>A rectangle by its top left corner, fastened to the parent's top left.</summary>
    public static Node Place(this Node node, float x, float y, float width, float height) =>
        node.Fasten(Anchors.TopLeft, x + width / 2, -(y + height / 2), width, height);

    /// <summary>The same, measured from the parent's bottom left: <paramref name="up"/> is the lower edge's height above it.</summary>
    public static Node PlaceLow(this Node node, float x, float up, float width, float height) =>
        node.Fasten(Anchors.BottomLeft, x + width / 2, up + height / 2, width, height);

    /// <summary>About the parent's middle; positive offsets go right and up.</summary>
    public static Node Centre(this Node node, float width, float height, float right = 0, float up = 0) =>
        node.Fasten(Anchors.Middle, right, up, width, height);

    public static Node Fasten(this Node node, Anchors anchors, float x, float y, float width, float height)
    {
        node.Anchors = anchors;
        node.SizeDelta = new Vector2(width, height);
        node.Anchored = new Vector2(x, y);
        return node;
    }

    /// <summary>Fills the parent, leaving these margins.</summary>
    public static Node Fill(this Node node, float left = 0, float top = 0, float right = 0, float bottom = 0)
    {
        node.Anchors = Anchors.Fill;
        node.EdgeMin = new Vector2(left, bottom);
        node.EdgeMax = new Vector2(-right, -top);
        return node;
    }

    public static Node Fill(this Node node, float margin) => node.Fill(margin, margin, margin, margin);
}

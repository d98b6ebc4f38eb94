namespace Components.Common;

/// <summary>Short ways to show a picture of the server's.</summary>
public static class PictureBuilding
{
    private const float LargestSpinner = 110;

    /// <summary>A picture that keeps its form in the node's rectangle, with a spinner for the wait.</summary>
    public static AdvancedSpriteLoader LoadedPicture(this Node node, bool keepAspect = true)
    {
        var target = node.Child("Picture").Fill().Picture((Sprite?)null, keepAspect);
        var side = Math.Min(LargestSpinner, 0.6f * Math.Min(node.Size.X, node.Size.Y));
        return node.Add(new AdvancedSpriteLoader(target, node.Child("Loader").Centre(side, side).Add(new LoaderAnimator())));
    }

    /// <summary>The same for small ones, without a spinner of its own.</summary>
    public static SpriteLoader SmallLoadedPicture(this Node node) =>
        node.Add(new SpriteLoader(node.Child("Picture").Fill().Picture((Sprite?)null)));
}

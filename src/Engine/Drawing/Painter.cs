using SkiaSharp;

namespace Engine;

/// <summary>Takes what a <see cref="Visual"/> consists of. Places count from the node's top left corner, with y down.</summary>
public sealed class Painter
{
    /// <summary>Size of the node being drawn, in canvas units.</summary>
    public Vector2 Size { get; internal set; }

    public void Sprite(Sprite sprite, SKRect place, Colour colour) { }

    /// <param name="bounds">What the drawing may touch.</param>
    public void Free(IPaint what, SKRect bounds) { }

    /// <summary>This moves by itself: the next frame is drawn as well.</summary>
    public void Moves() { }
}

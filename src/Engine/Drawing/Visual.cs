using SkiaSharp;

namespace Engine;

/// <summary>
/// Something that can be seen: the base of pictures, texts and figures. It is drawn before its node's children, in
/// the order of the node's components.
/// </summary>
public abstract class Visual : Component
{
    /// <summary>Multiplies what is drawn; white leaves it as it is.</summary>
    public Colour Colour { get; set => Set(ref field, value); } = Colour.White;

    /// <summary>Opacity from 0 to 1, a part of <see cref="Colour"/>.</summary>
    public float Alpha
    {
        get => Colour.A / 255f;
        set => Colour = Colour.Fade(value);
    }

    /// <summary>Off: not drawn, but alive in every other way.</summary>
    public bool Shown { get; set => Set(ref field, value); } = true;

    // Where it was in the last drawn frame: what rests is drawn sharper than what moves.
    internal long SeenIn { get; set; } = -9;
    internal Matrix3x2 SeenAt { get; set; }
    internal Vector2 SeenSize { get; set; }

    /// <summary>Hands over what it consists of, in a space that begins at the node's top left corner, with y down.</summary>
    protected internal abstract void Draw(Painter painter);

    /// <summary>It looks different now. Called by the setters; costs nothing while it can't be seen.</summary>
    protected internal void Redraw()
    {
        if (IsOn)
            Node.Redraw();
    }

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Redraw();
    }
}

/// <summary>
/// Draws itself with Skia's own calls. For moving figures only: whatever stands still is a <see cref="Sprite"/>. The game
/// waits meanwhile, but this may run on another thread, where <see cref="GameLoop.Current"/> is not known.
/// </summary>
public interface IPaint
{
    /// <param name="canvas">In canvas units, from the node's top left corner, with y down.</param>
    void Paint(SKCanvas canvas, float alpha);
}

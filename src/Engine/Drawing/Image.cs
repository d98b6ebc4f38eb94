namespace Engine;

/// <summary>The place of an image's four corners, moved from where its rectangle has them.</summary>
public readonly record struct Corners(Vector2 BottomLeft, Vector2 TopLeft, Vector2 TopRight, Vector2 BottomRight);

/// <summary>From where a partly filled image fills up.</summary>
public readonly record struct Fill(FillKind Kind, float Origin = 0)
{
    public static readonly Fill None = new(FillKind.None);
    public static readonly Fill FromLeft = new(FillKind.FromLeft);
    public static readonly Fill FromRight = new(FillKind.FromRight);
    public static readonly Fill FromBottom = new(FillKind.FromBottom);
    public static readonly Fill FromTop = new(FillKind.FromTop);

    /// <param name="origin">Where the sector begins, in degrees from the top.</param>
    public static Fill Clockwise(float origin = 0) => new(FillKind.Clockwise, origin);
    public static Fill AntiClockwise(float origin = 0) => new(FillKind.AntiClockwise, origin);
}

public enum FillKind { None, FromLeft, FromRight, FromBottom, FromTop, Clockwise, AntiClockwise }

/// <summary>Shows a sprite in its node's rectangle. Without one it shows nothing.</summary>
public sealed class Image : Visual
{
    public Sprite? Sprite { get; set => Set(ref field, value); }

    /// <summary>Keeps the picture's shape, in the middle of the rectangle.</summary>
    public bool KeepAspect { get; set => Set(ref field, value); }

    public Fill Fill { get; set => Set(ref field, value); }

    /// <summary>How much of it is filled, from 0 to 1.</summary>
    public float FillAmount { get; set => Set(ref field, value); } = 1;

    public Corners Offsets { get; set => Set(ref field, value); }

    /// <summary>Gives the node the picture's own size.</summary>
    public void NativeSize()
    {
        if (Sprite != null)
            Node.Size = Sprite.Size;
    }

    protected internal override void Draw(Painter painter) { }
}

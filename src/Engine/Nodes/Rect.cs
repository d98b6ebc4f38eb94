namespace Engine;

/// <summary>A rectangle with y pointing up: <c>Min</c> is its lower left corner.</summary>
public readonly record struct Rect(Vector2 Min, Vector2 Max)
{
    public Vector2 Size => Max - Min;
    public float Width => Max.X - Min.X;
    public float Height => Max.Y - Min.Y;
    public Vector2 Middle => (Min + Max) / 2;

    public bool Contains(Vector2 point) => point.X >= Min.X && point.X <= Max.X && point.Y >= Min.Y && point.Y <= Max.Y;
    public bool Meets(Rect other) => Min.X < other.Max.X && Max.X > other.Min.X && Min.Y < other.Max.Y && Max.Y > other.Min.Y;
    public Rect Join(Rect other) => new(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));
    public Rect Grow(float by) => new(Min - new Vector2(by), Max + new Vector2(by));

    /// <summary>The smallest upright rectangle around this one after the change of place.</summary>
    public Rect Transform(in Matrix3x2 matrix)
    {
        var a = Vector2.Transform(Min, matrix);
        var b = Vector2.Transform(new Vector2(Max.X, Min.Y), matrix);
        var c = Vector2.Transform(Max, matrix);
        var d = Vector2.Transform(new Vector2(Min.X, Max.Y), matrix);
        return new Rect(Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)));
    }
}

/// <summary>Where a rectangle is fastened to its parent, as shares of the parent's size; one point, or two for stretching.</summary>
public readonly record struct Anchors(Vector2 Min, Vector2 Max)
{
    public Anchors(float x, float y) : this(new Vector2(x, y), new Vector2(x, y)) { }
    public Anchors(float minX, float minY, float maxX, float maxY) : this(new Vector2(minX, minY), new Vector2(maxX, maxY)) { }

    public static readonly Anchors Middle = new(0.5f, 0.5f);
    public static readonly Anchors TopLeft = new(0, 1);
    public static readonly Anchors Top = new(0.5f, 1);
    public static readonly Anchors TopRight = new(1, 1);
    public static readonly Anchors Left = new(0, 0.5f);
    public static readonly Anchors Right = new(1, 0.5f);
    public static readonly Anchors BottomLeft = new(0, 0);
    public static readonly Anchors Bottom = new(0.5f, 0);
    public static readonly Anchors BottomRight = new(1, 0);
    public static readonly Anchors Fill = new(0, 0, 1, 1);
}

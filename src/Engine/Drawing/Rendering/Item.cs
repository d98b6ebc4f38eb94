using SkiaSharp;

namespace Engine;

/// <summary>How a piece of the screen is drawn; pieces drawn alike cost least when they follow each other.</summary>
internal enum Means { Plain, Text, Free, Pixels }

/// <summary>One piece of the screen, as the renderer keeps it between looking at the tree and drawing.</summary>
internal struct Item
{
    public Means Means;

    /// <summary>Leads from the space of <see cref="To"/> to pixels.</summary>
    public Matrix3x2 Matrix;

    /// <summary>Index of the clip that cuts it, 0 where none does.</summary>
    public int Clip;

    /// <summary>A page, an image, a text blob or something that draws itself.</summary>
    public object? Thing;
    public SKRect From;
    public SKRect To;
    public Colour Colour;

    /// <summary>Width of the outline of a text that is drawn hollow.</summary>
    public float Stroke;
    public SKShader? Shader;
    public SKColorFilter? Filter;

    /// <summary>Stands for the looks of what draws itself; 0 where they may always have changed.</summary>
    public int Look;

    /// <summary>Pixels of one page are a kind of their own.</summary>
    public static int KindOf(Means means, Page? page = null) => (int)means + (page?.Number ?? 0);
}

/// <summary>What of the screen may be drawn on below a clipping node.</summary>
internal struct ClipArea
{
    /// <summary>Nothing outside can be seen.</summary>
    public SKRect Bounds;

    /// <summary>Nothing inside is cut.</summary>
    public SKRect Safe;

    /// <summary>Index of the clip around it; this one alone says all where it is plain.</summary>
    public int Parent;
    public bool IsPlain;
    public SKRect Local;
    public float Radius;
    public Matrix3x2 Matrix;
}

using SkiaSharp;

namespace Engine;

/// <summary>A vector picture, sharp at any size.</summary>
public sealed class VectorPicture(string name, Func<SKPicture> read) : Sprite
{
    private readonly Lazy<SKPicture> _picture = new(read);

    /// <summary>Reads one that a server has sent.</summary>
    /// <returns>Null for what is no such picture, and for what could fill all memory when it is drawn.</returns>
    public static VectorPicture? Read(string name, ReadOnlySpan<byte> file) =>
        SentPicture.Read(file) is { } picture ? new VectorPicture(name, () => picture) : null;

    public override Vector2 Size => new(_picture.Value.CullRect.Width, _picture.Value.CullRect.Height);

    public override string ToString() => name;

    /// <summary>Reads it, which else happens when its size is asked for. May be called on any thread.</summary>
    internal void Prepare() => _ = _picture.Value;

    protected internal override void Paint(SKCanvas canvas, SKSize size)
    {
        var picture = _picture.Value;
        var own = picture.CullRect;
        canvas.Scale(size.Width / own.Width, size.Height / own.Height);
        canvas.Translate(-own.Left, -own.Top);
        canvas.ClipRect(own);
        canvas.DrawPicture(picture);
    }
}

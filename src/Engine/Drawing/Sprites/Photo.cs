using SkiaSharp;

namespace Engine;

/// <summary>A picture made of pixels, such as a photo from the web.</summary>
public sealed class Photo : Sprite
{
    /// <summary>A small file can hold a picture that fills all memory, and whoever sends one is a stranger.</summary>
    private const int MostPixels = 2048 * 2048;

    private static readonly SKSamplingOptions Fine = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private readonly SKImage _image;

    private Photo(SKImage image) => _image = image;

    public override Vector2 Size => new(_image.Width, _image.Height);

    /// <summary>Reads PNG, JPEG or WebP. Takes a while: not on the main loop.</summary>
    /// <returns>Null for what is none of them, and for what is far too large.</returns>
    public static Photo? Read(ReadOnlySpan<byte> file)
    {
        using var coded = SKImage.FromEncodedData(file);
        return coded != null && (long)coded.Width * coded.Height <= MostPixels && coded.ToRasterImage(true) is { } image ? new Photo(image) : null;
    }

    protected internal override void Paint(SKCanvas canvas, SKSize size) =>
        canvas.DrawImage(_image, new SKRect(0, 0, size.Width, size.Height), Fine);
}

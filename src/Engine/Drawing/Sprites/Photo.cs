using SkiaSharp;

namespace Engine;

/// <summary>A picture made of pixels, such as a photo from the web.</summary>
public sealed class Photo : Sprite
{
    /// <summary>A small file can hold a picture that fills all memory, and whoever sends one is a stranger.</summary>
    private const int MostPixels = 2048 * 2048;

    /// <summary>Larger ones are kept in this size, so that none takes more than a megabyte.</summary>
    private const int LongestSide = 512;

    private static readonly SKSamplingOptions Fine = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private readonly SKImage _image;

    private Photo(SKImage image) => _image = image;

    public override Vector2 Size => new(_image.Width, _image.Height);

    /// <summary>Reads PNG, JPEG or WebP. Takes a while: not on the main loop.</summary>
    /// <returns>Null for what is none of them, and for what is far too large.</returns>
    public static Photo? Read(ReadOnlySpan<byte> file)
    {
        using var coded = SKImage.FromEncodedData(file);
        if (coded == null || (long)coded.Width * coded.Height > MostPixels || !HasForm(coded.Width, coded.Height))
            return null;
        var scale = LongestSide / (float)Math.Max(coded.Width, coded.Height);
        if (scale >= 1)
            return coded.ToRasterImage(true) is { } image ? new Photo(image) : null;
        using var small = SKSurface.Create(new SKImageInfo((int)(coded.Width * scale), (int)(coded.Height * scale)));
        small.Canvas.DrawImage(coded, small.Canvas.DeviceClipBounds, Fine);
        return new Photo(small.Snapshot());
    }

    protected internal override void Paint(SKCanvas canvas, SKSize size) =>
        canvas.DrawImage(_image, new SKRect(0, 0, size.Width, size.Height), Fine);
}

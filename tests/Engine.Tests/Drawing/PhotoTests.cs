using SkiaSharp;

namespace Engine.Tests;

public sealed class PhotoTests
{
    /// <summary>A few hundred kilobytes can hold gigabytes.</summary>
    [Fact]
    public void A_small_file_with_a_huge_picture_is_none()
    {
        Assert.Equal(new Vector2(500, 400), Photo.Read(Png(500, 400))?.Size);
        Assert.Equal(new Vector2(512, 256), Photo.Read(Png(2000, 1000))?.Size);
        Assert.Null(Photo.Read(Png(6000, 1000)));
        Assert.Null(Photo.Read(Png(1, 1000)));
        Assert.Null(Photo.Read([1, 2, 3]));
    }

    private static byte[] Png(int width, int height)
    {
        using var pixels = new SKBitmap(width, height, SKColorType.Gray8, SKAlphaType.Opaque);
        using var coded = pixels.Encode(SKEncodedImageFormat.Png, 100);
        return coded.ToArray();
    }
}

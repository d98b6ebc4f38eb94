using SkiaSharp;

namespace Assets.Tests.Pictures;

public class PicturesTests
{
    /// <summary>What a build can lose on the way from the drawing to the game is the content: a picture that loads and shows nothing.</summary>
    [Fact]
    public void Every_picture_loads_and_shows_something()
    {
        var blank = Directory.EnumerateFiles(Path.Combine(Output.Folder, "pictures"), "*.skp", SearchOption.AllDirectories)
            .Where(file => !ShowsSomething(file))
            .ToList();

        Assert.Empty(blank);
    }

    [Fact]
    public void Groups_marked_as_parts_are_pictures_that_add_up_to_the_whole()
    {
        var whole = Draw("chests/chest-silver-open");
        var layers = Draw("chests/chest-silver-open/rest", "chests/chest-silver-open/back", "chests/chest-silver-open/loot", "chests/chest-silver-open/front");

        Assert.Equal(whole.Bytes, layers.Bytes);
    }

    private static bool ShowsSomething(string file)
    {
        using var data = SKData.Create(file);
        using var picture = SKPicture.Deserialize(data);
        if (picture is null)
            return false;
        using var bitmap = new SKBitmap(64, 64);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Scale(64 / picture.CullRect.Width, 64 / picture.CullRect.Height);
        canvas.DrawPicture(picture);
        return bitmap.Pixels.Any(pixel => pixel.Alpha > 0);
    }

    private static SKBitmap Draw(params string[] names)
    {
        var bitmap = new SKBitmap(256, 256);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        foreach (var name in names)
        {
            using var data = SKData.Create(Path.Combine(Output.Folder, "pictures", name + ".skp"));
            using var picture = SKPicture.Deserialize(data);
            canvas.DrawPicture(picture);
        }
        return bitmap;
    }
}

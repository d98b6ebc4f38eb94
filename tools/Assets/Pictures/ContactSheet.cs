using SkiaSharp;

namespace Assets.Pictures;

/// <summary>Drawings side by side, each large and at the 44 pixels of a small icon, for looking at them together.</summary>
internal static class ContactSheet
{
    private const int Cell = 256;
    private const int Small = 44;
    private const int Gap = 12;
    private const int Columns = 6;

    public static void Draw(string art, string[] names, string file)
    {
        var chosen = Drawing.All(art)
            .Where(drawing => names.Length == 0 || names.Any(name => drawing.Name == name || drawing.Name.StartsWith(name + "/", StringComparison.Ordinal)))
            .ToList();
        if (chosen.Count == 0)
            throw new ArgumentException($"No drawing in {art} is called {string.Join(" or ", names)}.");

        var columns = Math.Min(Columns, chosen.Count);
        var rows = (chosen.Count + columns - 1) / columns;
        using var surface = SKSurface.Create(new SKImageInfo(columns * (Cell + Gap) + Gap, rows * (Cell + Small + 2 * Gap) + Gap));
        var canvas = surface.Canvas;
        canvas.Clear(new SKColor(0xFF6A5A80));
        for (var i = 0; i < chosen.Count; i++)
        {
            using var picture = chosen[i].Record();
            var x = Gap + i % columns * (Cell + Gap);
            var y = Gap + i / columns * (Cell + Small + 2 * Gap);
            DrawInto(canvas, picture, SKRect.Create(x, y, Cell, Cell));
            DrawInto(canvas, picture, SKRect.Create(x, y + Cell + Gap / 2, Small, Small));
        }

        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(file);
        data.SaveTo(stream);
    }

    private static void DrawInto(SKCanvas canvas, SKPicture picture, SKRect place)
    {
        var fitted = place.AspectFit(picture.CullRect.Size);
        canvas.Save();
        canvas.Translate(fitted.Left, fitted.Top);
        canvas.Scale(fitted.Width / picture.CullRect.Width);
        canvas.ClipRect(SKRect.Create(picture.CullRect.Width, picture.CullRect.Height));
        canvas.DrawPicture(picture);
        canvas.Restore();
    }
}

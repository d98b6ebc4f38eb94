using SkiaSharp;

namespace Engine;

/// <summary>
/// One large picture on which many small ones lie side by side. What lies on one page is drawn by the GPU in one go;
/// each picture of its own costs about as much as a whole page.
/// </summary>
internal sealed class Page(GRRecordingContext? context, int width, int height) : IDisposable
{
    private readonly SKSurface _surface = Create(context, width, height);
    private readonly List<(int Top, int Height, int End)> _shelves = [];
    private SKImage? _image;
    private int _free;

    public List<Raster> Rasters { get; } = [];
    public long Bytes => (long)width * height * 4;

    /// <summary>Place among the pages, by which the renderer groups what it draws.</summary>
    public int Number { get; init; }

    public SKImage Image => _image ??= _surface.Snapshot();

    /// <summary>Finds room, or answers false.</summary>
    public bool TryPlace(int w, int h, out SKRectI area)
    {
        area = default;
        if (w > width || h > height)
            return false;
        for (var i = 0; i < _shelves.Count; i++)
        {
            var (top, shelf, end) = _shelves[i];
            // A shelf much higher than the picture would waste its room.
            if (h > shelf || h < shelf * 0.7f || end + w > width)
                continue;
            area = SKRectI.Create(end, top, w, h);
            _shelves[i] = (top, shelf, end + w);
            return true;
        }
        if (_free + h > height)
            return false;
        area = SKRectI.Create(0, _free, w, h);
        _shelves.Add((_free, h, w));
        _free += h;
        return true;
    }

    public void Put(SKImage pixels, SKRectI area, SKPaint paint)
    {
        // Nobody else may hold the page's image while it is written, or Skia copies the whole page.
        _image?.Dispose();
        _image = null;
        _surface.Canvas.DrawImage(pixels, area.Left, area.Top, SKSamplingOptions.Default, paint);
    }

    public void Dispose()
    {
        _image?.Dispose();
        _surface.Dispose();
    }

    private static SKSurface Create(GRRecordingContext? context, int width, int height)
    {
        var info = new SKImageInfo(width, height);
        var surface = context == null ? SKSurface.Create(info) : SKSurface.Create(context, false, info);
        if (surface == null)
            throw new InvalidOperationException($"There is no memory for a page of {width} x {height} pixels.");
        if (context != null)
            surface.Canvas.Clear(SKColors.Transparent);
        return surface;
    }
}

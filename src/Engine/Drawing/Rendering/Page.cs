using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>
/// One large picture on which many small ones lie side by side. What lies on one page is drawn by the GPU in one go;
/// each picture of its own costs about as much as a whole page.
/// </summary>
internal abstract class Page(int width, int height) : IDisposable
{
    private readonly List<(int Top, int Height, int End)> _shelves = [];
    private int _free;

    public List<Raster> Rasters { get; } = [];
    public long Bytes => (long)width * height * 4;

    /// <summary>Place among the pages, by which the renderer groups what it draws.</summary>
    public required int Number { get; init; }

    /// <summary>The page as it is now; valid until the next picture is put on it.</summary>
    public abstract SKImage Image { get; }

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

    /// <summary>Draws a raster; several may be drawn at a time, on different threads.</summary>
    /// <param name="hasHelpers">Other threads may draw parts of it.</param>
    /// <returns>What <see cref="Put"/> has to bring to its place, if it isn't there yet.</returns>
    public abstract SKImage? Draw(Raster raster, bool hasHelpers);

    public abstract void Put(SKImage pixels, SKRectI area);
    public abstract void Dispose();
}

/// <summary>A page in memory. Each picture is drawn right where it belongs.</summary>
internal sealed unsafe class MemoryPage : Page
{
    private readonly SKImageInfo _info;
    private readonly byte* _pixels;

    public MemoryPage(int width, int height) : base(width, height)
    {
        _info = new SKImageInfo(width, height);
        _pixels = (byte*)NativeMemory.AllocZeroed((nuint)width * (nuint)height, 4);
        Image = SKImage.FromPixels(_info, (nint)_pixels);
    }

    public override SKImage Image { get; }

    public override SKImage? Draw(Raster raster, bool hasHelpers)
    {
        var area = raster.Area;
        var begin = _pixels + ((long)area.Top * _info.Width + area.Left) * 4;
        Hands.Draw(new SKImageInfo(area.Width, area.Height), (nint)begin, _info.RowBytes, raster.Draw, hasHelpers && raster.Prepared == null);
        return null;
    }

    public override void Put(SKImage pixels, SKRectI area) { }

    public override void Dispose()
    {
        Image.Dispose();
        NativeMemory.Free(_pixels);
    }
}

/// <summary>A page on the graphics card. Pictures are drawn in memory and then brought there.</summary>
internal sealed class GpuPage : Page
{
    private readonly SKSurface _surface;
    private readonly SKPaint _copy = new() { BlendMode = SKBlendMode.Src };
    private SKImage? _image;

    public GpuPage(GRRecordingContext context, int width, int height) : base(width, height)
    {
        _surface = SKSurface.Create(context, false, new SKImageInfo(width, height))
            ?? throw new InvalidOperationException($"The graphics card has no room for a page of {width} x {height} pixels.");
        _surface.Canvas.Clear(SKColors.Transparent);
    }

    public override SKImage Image => _image ??= _surface.Snapshot();

    public override SKImage Draw(Raster raster, bool hasHelpers)
    {
        using var surface = SKSurface.Create(new SKImageInfo(raster.Area.Width, raster.Area.Height));
        raster.Draw(surface.Canvas);
        return surface.Snapshot();
    }

    public override void Put(SKImage pixels, SKRectI area)
    {
        // Nobody else may hold the page's image while it is written, or Skia copies the whole page.
        _image?.Dispose();
        _image = null;
        _surface.Canvas.DrawImage(pixels, area.Left, area.Top, SKSamplingOptions.Default, _copy);
    }

    public override void Dispose()
    {
        _image?.Dispose();
        _surface.Dispose();
        _copy.Dispose();
    }
}

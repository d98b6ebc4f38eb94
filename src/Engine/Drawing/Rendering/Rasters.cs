using SkiaSharp;

namespace Engine;

/// <summary>Keeps sprites in pixels at the sizes at which they are shown, and forgets those not seen for long.</summary>
internal sealed class Rasters(Log log) : IDisposable
{
    /// <summary>A graphics card draws the sooner the fewer pages there are. In memory small ones are given back sooner.</summary>
    private const int GpuPageSide = 2048, MemoryPageSide = 1024;

    /// <summary>After so many frames what isn't shown any more is worth half as much.</summary>
    private const float Fading = 600;

    /// <summary>A picture may be shown this much smaller than it was drawn before it is drawn anew.</summary>
    private const float Slack = 1.12f;

    /// <summary>While it grows, a picture may lack a quarter of its pixels, or have far too many.</summary>
    private const float Rough = 10 / 0.75f;

    private readonly Dictionary<Sprite, List<Raster>> _rasters = new(ReferenceEqualityComparer.Instance);
    private readonly List<Page> _pages = [];
    private readonly List<Raster> _unmade = [];
    private readonly Dictionary<Look, Prepared> _prepared = [];
    private long _preparedBytes;
    private GRRecordingContext? _context;
    private long _frame;
    private int _made;
    private int _ahead;

    /// <summary>How much memory the pages should take; more only while it is all in use.</summary>
    public long Budget { get; set; } = 64 << 20;

    public long Bytes { get; private set; }

    /// <summary>Pages belong to the GPU that drew them; another one needs them anew.</summary>
    public void Begin(GRRecordingContext? context, long frame)
    {
        if (context?.Handle != _context?.Handle)
            Clear();
        _context = context;
        _frame = frame;
        while (Bytes > Budget && LeastNeeded() is { } page)
            Drop(page);
    }

    public bool IsOnGpu => _context != null;

    /// <summary>A surface of the same kind as the window's.</summary>
    public SKSurface Surface(SKImageInfo info) => _context == null ? SKSurface.Create(info) : SKSurface.Create(_context, true, info);

    /// <summary>
    /// What is asked for now will be needed soon: it is drawn on other threads meanwhile, and has no page before it is
    /// asked for again.
    /// </summary>
    public bool IsPreparing { get; set; }

    /// <summary>Other threads are still busy with what will be needed soon.</summary>
    public bool IsAheadBusy => Volatile.Read(ref _ahead) > 0;

    /// <summary>Whatever is at hand will do: this frame must come soon, and the next one is drawn well.</summary>
    public bool IsHurried { get; set; }

    /// <summary>The sprite in pixels for this size in canvas units.</summary>
    /// <param name="scale">Pixels for a unit.</param>
    /// <param name="exact">False while it grows or shrinks: then anything near will do.</param>
    /// <param name="restScale">The scale at which it will probably come to rest.</param>
    /// <param name="filter">A tint that the picture keeps.</param>
    public Raster Get(Sprite sprite, Vector2 size, float scale, bool exact, float restScale, SKColorFilter? filter = null)
    {
        if (IsPreparing)
            (exact, scale) = (true, Math.Max(scale, restScale));
        if (Find(sprite, size, scale, exact, filter) is { } found)
        {
            found.UsedIn = _frame;
            return found;
        }
        if (IsPreparing)
            return Prepare(sprite, size, scale, filter);
        var made = Add(sprite, size, exact ? scale : Math.Max(scale, restScale), filter);
        if (!_rasters.TryGetValue(sprite, out var known))
            _rasters.Add(sprite, known = []);
        known.Add(made);
        return made;
    }

    /// <summary>The sprite in pixels, if it was drawn before and will do.</summary>
    /// <inheritdoc cref="Get"/>
    public Raster? Find(Sprite sprite, Vector2 size, float scale, bool exact, SKColorFilter? filter = null)
    {
        if (!_rasters.TryGetValue(sprite, out var known))
            return null;
        Raster? best = null;
        var bestFault = float.MaxValue;
        foreach (var raster in known)
        {
            if (raster.Filter != filter || !Fits(raster, size, exact))
                continue;
            // Compared with what would be drawn now: whole pixels, of which small pictures have few.
            var ratio = raster.Inner.Height / (float)Whole((sprite.IsMeasured ? raster.Size.Y : size.Y) * scale);
            // Too few pixels are worse than too many.
            var fault = ratio < 0.995f ? 10 / ratio : ratio;
            if (fault < bestFault)
                (best, bestFault) = (raster, fault);
        }
        return IsHurried || bestFault <= (exact ? Slack : Rough) ? best : null;
    }

    /// <summary>Draws what this frame needs and has not had yet, on all cores.</summary>
    public void Make()
    {
        if (_unmade.Count == 0)
            return;
        var hasHelpers = GameLoop.Current.HasHelpers;
        var pixels = new SKImage?[_unmade.Count];
        if (_unmade.Count < 3)
            for (var i = 0; i < pixels.Length; i++)
                pixels[i] = Make(_unmade[i], hasHelpers);
        else
            Sharing.Do(pixels.Length, i => pixels[i] = Make(_unmade[i], hasHelpers));
        for (var i = 0; i < pixels.Length; i++)
        {
            if (pixels[i] is not { } image)
                continue;
            _unmade[i].Page.Put(image, _unmade[i].Area);
            image.Dispose();
        }
        _unmade.Clear();
    }

    /// <summary>The sprite will not be shown again: a large one gives its memory back at once.</summary>
    public void Forget(Sprite sprite)
    {
        if (!_rasters.Remove(sprite, out var known))
            return;
        foreach (var raster in known)
        {
            _unmade.Remove(raster);
            raster.UsedIn = 0;
            if (raster.Page.Rasters.Count == 1)
                Drop(raster.Page);
        }
    }

    public void Dispose() => Clear();

    /// <param name="Pixels">None for a large picture in memory, which is drawn right on its page: to copy it takes as long as to draw it.</param>
    private sealed record Prepared(Lazy<SKImage?> Pixels, Page? Page);

    /// <summary>All on which the pixels of a raster depend.</summary>
    private readonly record struct Look(Sprite Sprite, Vector2 Size, SKSizeI Inner, SKRectI Margin, SKColorFilter? Filter)
    {
        public int Width => Inner.Width + Margin.Left + Margin.Right;
        public int Height => Inner.Height + Margin.Top + Margin.Bottom;
        public long Bytes => (long)Width * Height * 4;

        public static Look Of(Sprite sprite, Vector2 size, float scale, SKColorFilter? filter)
        {
            var units = sprite.Margin;
            return new Look(sprite, size, new SKSizeI(Whole(size.X * scale), Whole(size.Y * scale)),
                new SKRectI(Pixels(units.Left), Pixels(units.Top), Pixels(units.Right), Pixels(units.Bottom)), filter);

            int Pixels(int length) => (int)MathF.Ceiling(length * scale) + 1;
        }

        public Raster On(Page page, SKRectI area, Lazy<SKImage?>? prepared) =>
            new() { Sprite = Sprite, Page = page, Area = area, Size = Size, Inner = Inner, Margin = Margin, Filter = Filter, Prepared = prepared };
    }

    /// <summary>
    /// What is drawn to measure fits one size only, unless it may be stretched for a moment, and that only the way its
    /// edges allow; pictures fit all sizes of their form.
    /// </summary>
    private static bool Fits(Raster raster, Vector2 size, bool exact)
    {
        if (raster.Sprite.IsMeasured)
            return Vector2.DistanceSquared(raster.Size, size) < 0.001f
                || !exact && raster.Sprite.Border(size) is { } border
                && (border.Top + border.Bottom > 0 || MathF.Abs(raster.Size.Y - size.Y) < 0.04f * size.Y);
        return MathF.Abs(raster.Size.X * size.Y - size.X * raster.Size.Y) < 0.02f * size.X * raster.Size.Y;
    }

    private static int Whole(float pixels) => Math.Max(1, (int)MathF.Round(pixels));

    private SKImage? Make(Raster raster, bool hasHelpers)
    {
        try
        {
            return raster.Page.Draw(raster, hasHelpers);
        }
        catch (Exception error)
        {
            log.WarnOnce($"Can't draw {raster.Sprite}", error);
            return null;
        }
    }

    private Raster Add(Sprite sprite, Vector2 size, float scale, SKColorFilter? filter)
    {
        var look = Look.Of(sprite, size, scale, filter);
        if (_prepared.Remove(look, out var prepared))
            _preparedBytes -= look.Bytes;
        var area = new SKRectI(0, 0, look.Width, look.Height);
        var page = prepared?.Page is { } own ? Keep(own) : Place(look.Width, look.Height, out area);
        var raster = look.On(page, area, prepared?.Pixels);
        raster.UsedIn = _frame;
        page.Rasters.Add(raster);
        _unmade.Add(raster);
        return raster;
    }

    private Raster Prepare(Sprite sprite, Vector2 size, float scale, SKColorFilter? filter)
    {
        var look = Look.Of(sprite, size, scale, filter);
        var raster = look.On(null!, new SKRectI(0, 0, look.Width, look.Height), null);
        // A snapshot may be gone by then.
        if (_prepared.ContainsKey(look) || sprite is Snapshot)
            return raster;
        if (_preparedBytes + look.Bytes > Budget)
            ForgetPrepared();
        _preparedBytes += look.Bytes;
        var page = _context == null && IsAlone(look.Width, look.Height) ? MakePage(look.Width, look.Height) : null;
        _ = page?.TryPlace(look.Width, look.Height, out _);
        var pixels = new Lazy<SKImage?>(() =>
        {
            if (page != null)
                return page.Draw(raster, hasHelpers: false);
            using var surface = SKSurface.Create(new SKImageInfo(look.Width, look.Height));
            raster.Draw(surface.Canvas);
            return surface.Snapshot();
        });
        _prepared.Add(look, new Prepared(pixels, page));
        Ahead(() => _ = pixels.Value);
        return raster;
    }

    /// <summary>Does what will be needed soon on another thread.</summary>
    public void Ahead(Action work)
    {
        Interlocked.Increment(ref _ahead);
        Task.Run(() =>
        {
            try
            {
                work();
            }
            finally
            {
                Interlocked.Decrement(ref _ahead);
            }
        });
    }

    /// <summary>What was drawn for nothing: another size, or a screen that never came.</summary>
    private void ForgetPrepared()
    {
        foreach (var (pixels, page) in _prepared.Values)
            if (pixels.IsValueCreated)
            {
                pixels.Value?.Dispose();
                page?.Dispose();
            }
            else if (page != null)
            {
                // Somebody may be drawing on it.
                Ahead(() =>
                {
                    using (page)
                        _ = pixels.Value;
                });
            }
        _prepared.Clear();
        _preparedBytes = 0;
    }

    private Page Place(int width, int height, out SKRectI area)
    {
        var alone = IsAlone(width, height);
        if (!alone)
            foreach (var page in _pages)
                if (page.TryPlace(width, height, out area))
                    return page;
        var made = Keep(alone ? MakePage(width, height) : MakePage(PageSide, PageSide));
        if (!made.TryPlace(width, height, out area))
            throw new InvalidOperationException("A new page has room for its first picture.");
        return made;
    }

    private int PageSide => _context == null ? MemoryPageSide : GpuPageSide;

    /// <summary>A large picture has a page of its own.</summary>
    private bool IsAlone(int width, int height) => width > PageSide / 3 || height > PageSide / 3;

    private Page MakePage(int width, int height) => _context == null ? new MemoryPage(width, height) { Number = ++_made } : new GpuPage(_context, width, height) { Number = ++_made };

    private Page Keep(Page page)
    {
        _pages.Add(page);
        Bytes += page.Bytes;
        return page;
    }

    /// <summary>The page that will be missed least; none when all are half in use.</summary>
    private Page? LeastNeeded()
    {
        var page = _pages.MinBy(Worth);
        return page != null && Worth(page) < 0.5f ? page : null;
    }

    /// <summary>
    /// How much of what lies on a page is in use. What has just been left may be shown again, such as the ground behind the
    /// next screen, and counts the less the longer ago that was.
    /// </summary>
    private float Worth(Page page)
    {
        var (all, used) = (0f, 0f);
        foreach (var raster in page.Rasters)
        {
            var area = (float)raster.Area.Width * raster.Area.Height;
            var age = _frame - raster.UsedIn;
            all += area;
            used += age <= 1 ? area : area * 0.49f * Fading / (Fading + age);
        }
        return used / all;
    }

    private void Drop(Page page)
    {
        foreach (var raster in page.Rasters)
            if (_rasters.TryGetValue(raster.Sprite, out var known) && known.Remove(raster) && known.Count == 0)
                _rasters.Remove(raster.Sprite);
        Bytes -= page.Bytes;
        _pages.Remove(page);
        page.Dispose();
    }

    private void Clear()
    {
        ForgetPrepared();
        foreach (var page in _pages)
            page.Dispose();
        _pages.Clear();
        _rasters.Clear();
        _unmade.Clear();
        Bytes = 0;
    }
}

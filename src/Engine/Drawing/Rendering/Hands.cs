using SkiaSharp;

namespace Engine;

/// <summary>
/// Paints the pieces of a frame. In memory several hands do it, each a strip of its own: where the processor draws, that is
/// most of what a frame takes.
/// </summary>
internal sealed class Hands(Log log) : IDisposable
{
    /// <summary>So many pixels are painted sooner than shared out.</summary>
    private const int Few = 100_000;

    /// <summary>Pieces that reach across strips are painted in each, so that more hands help less and less.</summary>
    private const int Most = 4;

    private static readonly int _count = Math.Clamp(Environment.ProcessorCount, 1, Most);

    private readonly Hand[] _hands = [.. Enumerable.Repeat(new object(), _count).Select(free => new Hand(log, free))];
    private readonly List<SKSurface> _surfaces = [];
    private (nint Pixels, int RowBytes, SKImageInfo Info) _target;

    /// <param name="isShared">The surface lies in memory of its own, on which all may paint at a time.</param>
    public void Paint(SKSurface surface, ItemList items, IReadOnlyList<SKRectI> parts, SKColor ground, bool isShared = false)
    {
        items.Sort();
        if (isShared && _hands.Length > 1 && AreMany(parts) && Reach(surface))
            PaintTogether(items, parts, ground);
        else
            for (var i = 0; i < parts.Count; i++)
                _hands[0].Paint(surface.Canvas, items, parts[i], ground);
    }

    public void Dispose()
    {
        LetGo();
        foreach (var hand in _hands)
            hand.Dispose();
    }

    /// <summary>One large picture in memory, drawn in strips as well. Without helpers or for a small one it is drawn at once.</summary>
    /// <param name="draw">Must bear to be called several times at once.</param>
    public static void Draw(SKImageInfo info, nint pixels, int rowBytes, Action<SKCanvas> draw, bool hasHelpers)
    {
        var count = hasHelpers && info.Width * info.Height > Few ? _count : 1;
        if (count == 1)
            Strip(0);
        else
            Sharing.Do(count, Strip);

        void Strip(int i)
        {
            using var surface = SKSurface.Create(info, pixels, rowBytes);
            if (count > 1)
                surface.Canvas.ClipRect(new SKRect(0, info.Height * i / count, info.Width, info.Height * (i + 1) / count));
            draw(surface.Canvas);
        }
    }

    /// <summary>No two of them touch the same row, since parts may overlap.</summary>
    private void PaintTogether(ItemList items, IReadOnlyList<SKRectI> parts, SKColor ground)
    {
        var (top, bottom) = (parts.Min(part => part.Top), parts.Max(part => part.Bottom));
        Sharing.Do(_hands.Length, i =>
        {
            var (from, to) = (top + (bottom - top) * i / _hands.Length, top + (bottom - top) * (i + 1) / _hands.Length);
            foreach (var part in parts)
                if (part.Top < to && part.Bottom > from)
                    _hands[i].Paint(_surfaces[i].Canvas, items, new SKRectI(part.Left, Math.Max(part.Top, from), part.Right, Math.Min(part.Bottom, to)), ground);
        });
    }

    private static bool AreMany(IReadOnlyList<SKRectI> parts)
    {
        var pixels = 0;
        for (var i = 0; i < parts.Count; i++)
            pixels += parts[i].Width * parts[i].Height;
        return pixels > Few;
    }

    /// <summary>Gives each hand a surface of its own on the same pixels.</summary>
    private bool Reach(SKSurface surface)
    {
        using var pixels = surface.PeekPixels();
        if (pixels == null)
            return false;
        var target = (pixels.GetPixels(), pixels.RowBytes, pixels.Info);
        if (_target == target)
            return true;
        LetGo();
        _surfaces.AddRange(_hands.Select(_ => SKSurface.Create(target.Info, target.Item1, target.RowBytes)));
        _target = target;
        return true;
    }

    private void LetGo()
    {
        foreach (var surface in _surfaces)
            surface.Dispose();
        _surfaces.Clear();
        _target = default;
    }
}

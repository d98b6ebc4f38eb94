using SkiaSharp;

namespace Engine;

/// <summary>
/// The parts of the window that look different than in the last frame. Where the processor draws, painting only those
/// saves most of its work: at the table little moves while the player thinks.
/// </summary>
internal sealed class Changes
{
    private const int MostParts = 8;

    /// <summary>In pixels: two parts are drawn as one if that takes no more than this beside them.</summary>
    private const int Gap = 64 * 64;

    /// <summary>Beyond this share of the window parts save nothing.</summary>
    private const float Nearly = 0.7f;

    private readonly List<SKRectI> _parts = [];
    private SKRectI _window;

    public List<SKRectI> Parts => _parts;

    /// <summary>All of the window, whatever it looked like.</summary>
    public void All(SKRect window)
    {
        _parts.Clear();
        _parts.Add(SKRectI.Round(window));
    }

    /// <summary>Compares the pieces of two frames, one after the other: a piece that has changed its place among them has changed.</summary>
    public void Find(ItemList before, ItemList now)
    {
        _window = SKRectI.Round(now.Window);
        _parts.Clear();
        if (before.Window != now.Window)
        {
            All(now.Window);
            return;
        }
        var last = 0;
        // Where all moves, comparing on would only take time.
        for (var i = 0; i < now.Count && !IsNearlyAll(); i++)
        {
            var same = last;
            while (same < before.Count && !now.IsSame(i, before, same))
                same++;
            if (same == before.Count)
            {
                Add(now.BoundsAt(i));
                continue;
            }
            while (last < same)
                Add(before.BoundsAt(last++));
            last++;
        }
        while (last < before.Count && !IsNearlyAll())
            Add(before.BoundsAt(last++));
        if (IsNearlyAll())
            All(now.Window);
    }

    private bool IsNearlyAll()
    {
        var sum = 0L;
        foreach (var part in _parts)
            sum += Area(part);
        return sum > Nearly * Area(_window);
    }

    private void Add(SKRect bounds)
    {
        // Soft edges reach into the next pixel.
        var part = new SKRectI((int)MathF.Floor(bounds.Left) - 1, (int)MathF.Floor(bounds.Top) - 1, (int)MathF.Ceiling(bounds.Right) + 1, (int)MathF.Ceiling(bounds.Bottom) + 1);
        if (!part.IntersectsWith(_window))
            return;
        part.Intersect(_window);
        while (Nearest(part) is var (at, waste) && at >= 0 && (waste <= Gap || _parts.Count == MostParts))
        {
            part.Union(_parts[at]);
            _parts.RemoveAt(at);
        }
        _parts.Add(part);
    }

    /// <summary>The part with which this one makes the best rectangle, and how many pixels of that neither of them needs.</summary>
    private (int At, long Waste) Nearest(SKRectI part)
    {
        var best = (At: -1, Waste: long.MaxValue);
        for (var i = 0; i < _parts.Count; i++)
        {
            var waste = Area(SKRectI.Union(part, _parts[i])) - Area(part) - Area(_parts[i]);
            if (waste < best.Waste)
                best = (i, waste);
        }
        return best;
    }

    private static long Area(SKRectI part) => (long)part.Width * part.Height;
}

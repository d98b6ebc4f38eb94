/*
 * Collects the drawable pieces of a frame and finds an order that brings pieces of one kind
 * together without changing the picture. Begin must come first, since it makes the window clip 0,
 * on which the other steps build. Then EnterClip nests clips, Sees turns a place into pixel
 * bounds, and Add stores a piece with such bounds and the clip that cuts it. Sort reads bounds and
 * kinds and fills Order. IsSame compares pieces of two lists, so both must still hold their
 * frames.
 */
using SkiaSharp;

namespace Engine;

/// <summary>
/// All pieces of one frame. They are drawn kind by kind as far as that changes nothing: a piece only has to come
/// after those of another kind that it covers.
/// </summary>
internal sealed class ItemList
{
    private readonly List<ClipArea> _clips = [];
    private Item[] _items = new Item[256];
    private int[] _kinds = new int[256];
    private int[] _levels = new int[256];
    /// <summary>
    /// During Sort these are packed keys, afterwards bare indices.
    /// </summary>
    private long[] _order = new long[256];
    /// <summary>
    /// The 16 spare places let Level read a whole vector that starts at the last piece without
    /// running past the end.
    /// </summary>
    private float[] _left = new float[256 + 16], _top = new float[256 + 16], _right = new float[256 + 16], _bottom = new float[256 + 16];

    public int Count { get; private set; }

    /// <summary>The clip that holds for what is added now.</summary>
    public int Clip { get; set; }

    public ref Item this[int index] => ref _items[index];
    public ClipArea ClipAt(int index) => _clips[index];

    /// <summary>What the piece touches, in pixels.</summary>
    public SKRect BoundsAt(int index) => new(_left[index], _top[index], _right[index], _bottom[index]);

    /// <summary>The whole window.</summary>
    public SKRect Window => _clips.Count == 0 ? SKRect.Empty : _clips[0].Bounds;

    /// <summary>Whether a piece looks like one of another frame.</summary>
    public bool IsSame(int index, ItemList other, int otherIndex)
    {
        ref var a = ref _items[index];
        ref var b = ref other._items[otherIndex];
        // What draws itself with a look of 0 never counts as the same, not even beside itself.
        return ReferenceEquals(a.Thing, b.Thing) && a.To == b.To && a.Matrix == b.Matrix && a.From == b.From && a.Colour == b.Colour
            && a.Means == b.Means && a.Look == b.Look && (a.Means != Means.Free || a.Look != 0) && a.Stroke == b.Stroke
            && ReferenceEquals(a.Shader, b.Shader) && ReferenceEquals(a.Filter, b.Filter) && IsSameClip(a.Clip, other, b.Clip);
    }

    public void Begin(int width, int height)
    {
        // Add hands out slots as they are and callers set only some fields, so old values must go.
        // This needs the old Count, before it is reset.
        Array.Clear(_items, 0, Count);
        Count = 0;
        Clip = 0;
        var all = new SKRect(0, 0, width, height);
        _clips.Clear();
        // The window's own edge cuts anyway, so its safe area is huge and pieces that overhang the
        // window need no clip.
        _clips.Add(new ClipArea { Bounds = all, Safe = new SKRect(-1e6f, -1e6f, 1e6f, 1e6f), IsPlain = true });
    }

    /// <summary>Drops all pieces so far if the next one hides the whole window.</summary>
    public bool DropBelow(SKRect pixels)
    {
        var window = _clips[0].Bounds;
        // Inside a clip even a huge piece may hide only a part, so nothing is dropped there.
        // Whether the piece is opaque is for the caller to know.
        if (Clip != 0 || pixels.Left > window.Left || pixels.Top > window.Top || pixels.Right < window.Right || pixels.Bottom < window.Bottom)
            return false;
        Array.Clear(_items, 0, Count);
        Count = 0;
        return true;
    }

    /// <summary>Whether anything of this place can be on screen, and where.</summary>
    public bool Sees(in Matrix3x2 matrix, SKRect place, out SKRect pixels)
    {
        pixels = Bounds(matrix, place);
        var clip = _clips[Clip].Bounds;
        return pixels.Left < clip.Right && pixels.Right > clip.Left && pixels.Top < clip.Bottom && pixels.Bottom > clip.Top;
    }

    /// <returns>Whether anything can be seen inside; if not, the clip was not entered.</returns>
    public bool EnterClip(in Matrix3x2 matrix, SKRect place, float radius)
    {
        // Success leaves the new clip current; nothing here goes back to the one around it, so the
        // caller has to set Clip again.
        var around = _clips[Clip];
        var own = Bounds(matrix, place);
        var bounds = own;
        if (!bounds.IntersectsWith(around.Bounds))
            return false;
        bounds.Intersect(around.Bounds);
        var isUpright = matrix is { M12: 0, M21: 0 };
        // Taken from the clip's own edges, not from the visible bounds: a piece that only
        // overhangs the window is then not marked as cut. A turned clip gets no safe area.
        var safe = isUpright ? own : SKRect.Empty;
        if (isUpright && radius > 0)
            // As much of the corners as a rectangle must leave out.
            safe.Inflate(-0.3f * radius * Math.Abs(matrix.M11), -0.3f * radius * Math.Abs(matrix.M22));
        if (safe.IntersectsWith(around.Safe))
            safe.Intersect(around.Safe);
        else
            safe = SKRect.Empty;
        _clips.Add(new ClipArea
        {
            Bounds = bounds, Safe = safe, Parent = Clip, IsPlain = isUpright && radius == 0 && around.IsPlain,
            Local = place, Radius = radius, Matrix = matrix,
        });
        Clip = _clips.Count - 1;
        return true;
    }

    /// <summary>
    /// The reference must be filled in before the next Add, which may move the items to a larger
    /// array.
    /// </summary>
    public ref Item Add(SKRect pixels, int kind)
    {
        var at = Count++;
        if (Count > _items.Length)
            Grow();
        var safe = _clips[Clip].Safe;
        var isCut = pixels.Left < safe.Left || pixels.Top < safe.Top || pixels.Right > safe.Right || pixels.Bottom > safe.Bottom;
        (_left[at], _top[at], _right[at], _bottom[at], _kinds[at]) = (pixels.Left, pixels.Top, pixels.Right, pixels.Bottom, kind);
        ref var item = ref _items[at];
        item.Clip = isCut ? Clip : 0;
        return ref item;
    }

    /// <summary>The order in which to draw: indices of items. Found by <see cref="Sort"/>.</summary>
    public ReadOnlySpan<long> Order => _order.AsSpan(0, Count);

    public void Sort()
    {
        for (var i = 0; i < Count; i++)
        {
            _levels[i] = Level(i);
            // Level counts first, then kind, then index, so equals keep the order in which they
            // were added. The index has 24 bits and the kind 20; larger values would spill into
            // the next field.
            _order[i] = (long)_levels[i] << 44 | (long)_kinds[i] << 24 | (uint)i;
        }
        var order = _order.AsSpan(0, Count);
        order.Sort();
        foreach (ref var at in order)
            at &= 0xFFFFFF;
    }

    /// <summary>One more than that of any other kind below it, at least that of its own kind.</summary>
    private int Level(int at)
    {
        // Levels of earlier pieces must be known already, hence the ascending loop in Sort. If
        // piece 1 of kind B covers piece 0 of kind A, it gets level 1; piece 2 of kind A that
        // touches neither stays at 0, and the order is 0, 2, 1.
        var level = 0;
        var kind = _kinds[at];
        var (left, top, right, bottom) = (new Vector<float>(_left[at]), new Vector<float>(_top[at]), new Vector<float>(_right[at]), new Vector<float>(_bottom[at]));
        for (var i = 0; i < at; i += Vector<float>.Count)
        {
            var meets = Vector.LessThan(new Vector<float>(_left, i), right) & Vector.GreaterThan(new Vector<float>(_right, i), left)
                & Vector.LessThan(new Vector<float>(_top, i), bottom) & Vector.GreaterThan(new Vector<float>(_bottom, i), top);
            if (Vector.EqualsAll(meets, Vector<int>.Zero))
                continue;
            // The last vector may reach beyond the earlier pieces into stale bounds, so the scan
            // stops before the piece itself.
            for (var j = i; j < Math.Min(at, i + Vector<float>.Count); j++)
                if (meets[j - i] != 0)
                    level = Math.Max(level, _levels[j] + (_kinds[j] == kind ? 0 : 1));
        }
        return level;
    }

    private bool IsSameClip(int clip, ItemList other, int otherClip)
    {
        for (; clip > 0 && otherClip > 0; (clip, otherClip) = (_clips[clip].Parent, other._clips[otherClip].Parent))
        {
            var (a, b) = (_clips[clip], other._clips[otherClip]);
            if (a.Bounds != b.Bounds || a.IsPlain != b.IsPlain)
                return false;
            // Everything around a plain clip is plain too and already worked into its bounds, so
            // the parents need no look.
            if (a.IsPlain)
                return true;
            if (a.Local != b.Local || a.Radius != b.Radius || a.Matrix != b.Matrix)
                return false;
        }
        // Equal only if both chains reached the window together.
        return clip == otherClip;
    }

    private static SKRect Bounds(in Matrix3x2 matrix, SKRect place)
    {
        var (x, y) = (matrix.M31, matrix.M32);
        // Minimum and maximum are taken per term, so mirrored and turned matrices work. A place of
        // 10 x 4 at the origin with M12 = 1, M21 = -1 and no scale terms spans x from -4 to 0 and
        // y from 0 to 10.
        var (ax, bx) = (place.Left * matrix.M11, place.Right * matrix.M11);
        var (ay, by) = (place.Top * matrix.M22, place.Bottom * matrix.M22);
        var (cx, dx) = (place.Top * matrix.M21, place.Bottom * matrix.M21);
        var (cy, dy) = (place.Left * matrix.M12, place.Right * matrix.M12);
        return new SKRect(x + Math.Min(ax, bx) + Math.Min(cx, dx), y + Math.Min(ay, by) + Math.Min(cy, dy),
            x + Math.Max(ax, bx) + Math.Max(cx, dx), y + Math.Max(ay, by) + Math.Max(cy, dy));
    }

    private void Grow()
    {
        // All arrays grow together, so Add needs to check only the length of the items.
        var size = _items.Length * 2;
        Array.Resize(ref _items, size);
        Array.Resize(ref _kinds, size);
        Array.Resize(ref _levels, size);
        Array.Resize(ref _order, size);
        Array.Resize(ref _left, size + 16);
        Array.Resize(ref _top, size + 16);
        Array.Resize(ref _right, size + 16);
        Array.Resize(ref _bottom, size + 16);
    }
}

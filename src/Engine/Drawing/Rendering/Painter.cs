using SkiaSharp;

namespace Engine;

/// <summary>
/// Takes what a <see cref="Visual"/> consists of. Places are in canvas units and count from the node's top left
/// corner, with y down.
/// </summary>
public sealed class Painter
{
    private readonly Rasters _rasters;
    private ItemList _items;
    private Matrix3x2 _matrix;
    private float _alpha;
    private float _restScale;
    private float _scale;
    private bool _isUpright;
    private bool _isSteady;
    private bool _isStill;

    internal Painter(ItemList items, Rasters rasters) => (_items, _rasters) = (items, rasters);

    /// <summary>Size of the node being drawn, in canvas units.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>The whole rectangle of the node.</summary>
    public SKRect Place => new(0, 0, Size.X, Size.Y);

    /// <summary>Pixels for a unit.</summary>
    internal float Scale => _scale;

    /// <summary>Drawn for a blurred picture: whatever is at hand is good enough.</summary>
    internal bool IsGlance { get; private set; }

    /// <summary>The visual was drawn in the last frame, too.</summary>
    internal bool IsKnown { get; private set; }

    /// <summary>It neither grows nor shrinks.</summary>
    internal bool IsSteady => _isSteady;

    /// <summary>Nothing is drawn yet, but soon will be: what takes long begins now, on another thread.</summary>
    internal bool IsPreparing => _rasters.IsPreparing;

    /// <inheritdoc cref="Rasters.Ahead"/>
    internal void Ahead(Action work) => _rasters.Ahead(work);

    internal bool IsOnGpu => _rasters.IsOnGpu;

    /// <summary>Something is moving, or has just come to rest and can be drawn sharper: another frame must follow.</summary>
    internal bool WantsMore { get; set; }

    /// <summary>From now on it all goes there.</summary>
    internal void Fill(ItemList items) => _items = items;

    /// <param name="frame">Number of the frame; none for a glance, which takes the pictures as they are.</param>
    internal void Begin(Visual visual, in Matrix3x2 matrix, float alpha, float restScale, long? frame)
    {
        var size = visual.Node.Size;
        Size = size;
        _matrix = matrix;
        _alpha = alpha * visual.Alpha;
        _restScale = restScale;
        _scale = MathF.Sqrt(Math.Max(matrix.M11 * matrix.M11 + matrix.M12 * matrix.M12, matrix.M21 * matrix.M21 + matrix.M22 * matrix.M22));
        _isUpright = matrix is { M12: 0, M21: 0, M11: > 0, M22: > 0 };
        _isSteady = _isStill = IsKnown = false;
        IsGlance = frame == null;
        if (frame == null)
            return;
        var isNew = visual.SeenIn != frame - 1;
        IsKnown = !isNew;
        var was = visual.SeenAt;
        _isSteady = isNew || was.M11 == matrix.M11 && was.M12 == matrix.M12 && was.M21 == matrix.M21 && was.M22 == matrix.M22 && visual.SeenSize == size;
        // A slow movement in whole pixels would tremble; a quick one looks sharper so.
        var moved = Math.Abs(was.M31 - matrix.M31) + Math.Abs(was.M32 - matrix.M32);
        _isStill = isNew || _isSteady && moved is 0 or >= 1;
        if (!isNew && (!_isSteady || moved != 0))
            WantsMore = true;
        visual.SeenIn = frame.Value;
        visual.SeenAt = matrix;
        visual.SeenSize = size;
    }

    /// <summary>Something idles: it is enough to draw it now and then.</summary>
    internal bool Idles { get; set; }

    /// <summary>This moves by itself: the next frame is drawn as well.</summary>
    /// <param name="idly">It only passes the time, so that half the frames will do while nothing else moves.</param>
    public void Moves(bool idly = false)
    {
        if (idly)
            Idles = true;
        else
            WantsMore = true;
    }

    public void Sprite(Sprite sprite, SKRect place, Colour colour) => Sprite(sprite, place, colour, null);

    /// <summary>A picture turned about its own middle, as high as <paramref name="height"/>: one of many small ones that fly.</summary>
    /// <param name="angle">In degrees, counter-clockwise.</param>
    public void Turned(Sprite sprite, Vector2 middle, float height, float angle, Colour colour)
    {
        var (matrix, steady, still) = (_matrix, _isSteady, _isStill);
        var (sin, cos) = MathF.SinCos(-angle * MathF.PI / 180);
        _matrix = new Matrix3x2(cos, sin, -sin, cos, middle.X, middle.Y) * matrix;
        _isSteady = _isStill = false;
        var own = sprite.Size;
        var width = height * own.X / own.Y;
        Sprite(sprite, new SKRect(-width / 2, -height / 2, width / 2, height / 2), colour);
        (_matrix, _isSteady, _isStill) = (matrix, steady, still);
    }

    /// <summary>What draws itself with Skia's own calls.</summary>
    /// <param name="bounds">What the drawing may touch.</param>
    /// <param name="look">The same number as long as it looks the same; without one it is painted in each frame.</param>
    public void Free(IPaint what, SKRect bounds, int look = 0)
    {
        if (_alpha > 0 && _items.Sees(_matrix, bounds, out var pixels))
        {
            ref var item = ref _items.Add(pixels, Item.KindOf(Means.Free));
            (item.Means, item.Matrix, item.Thing, item.To, item.Colour) = (Means.Free, _matrix, what, bounds, Colour.White.Fade(_alpha));
            item.Look = look;
        }
    }

    /// <param name="ink">What the letters touch, measured from the blob's origin.</param>
    /// <param name="stroke">Width of an outline to draw instead of the letters.</param>
    public void Text(SKTextBlob text, Vector2 at, SKRect ink, Colour colour, float stroke = 0, SKShader? shader = null)
    {
        ink.Inflate(stroke / 2 + 0.5f, stroke / 2 + 0.5f);
        ink.Offset(at.X, at.Y);
        colour = colour.Fade(colour.A / 255f * _alpha);
        if (colour.A == 0 || !_items.Sees(_matrix, ink, out var pixels))
            return;
        ref var item = ref _items.Add(pixels, Item.KindOf(Means.Text));
        item.Means = Means.Text;
        item.Matrix = _matrix;
        item.Thing = text;
        item.To = new SKRect(at.X, at.Y, at.X, at.Y);
        (item.Colour, item.Stroke, item.Shader) = (colour, stroke, shader);
    }

    public void Plain(SKRect place, Colour colour)
    {
        colour = colour.Fade(colour.A / 255f * _alpha);
        if (colour.A == 0 || !_items.Sees(_matrix, place, out var pixels))
            return;
        if (colour.A == 255 && _isUpright)
            Cover(pixels);
        ref var item = ref _items.Add(pixels, Item.KindOf(Means.Plain));
        (item.Means, item.Matrix, item.To, item.Colour) = (Means.Plain, _matrix, place, colour);
    }

    /// <param name="part">The part of the sprite to show, in shares of its size from the top left; the rest of the place stays empty.</param>
    /// <param name="isTinting">The filter is another one than in the last frame.</param>
    internal void Sprite(Sprite sprite, SKRect place, Colour colour, SKColorFilter? filter, SKRect? part = null, bool isTinting = false)
    {
        if (place.Width <= 0 || place.Height <= 0)
            return;
        if (sprite == Engine.Sprite.Plain && filter == null)
        {
            Plain(part is { } share ? Share(place, share) : place, colour);
            return;
        }
        var alpha = colour.A / 255f * _alpha;
        var margin = sprite.Margin;
        var touched = new SKRect(place.Left - margin.Left, place.Top - margin.Top, place.Right + margin.Right, place.Bottom + margin.Bottom);
        if (alpha <= 0 || !_items.Sees(_matrix, touched, out var seen))
            return;
        if (sprite is Snapshot && alpha == 1 && _isUpright && part == null)
            Cover(seen);
        filter ??= Tints.Of(colour);
        isTinting |= IsOnWayToTint(sprite, place, filter);
        if (isTinting)
            WantsMore = true;

        if (sprite is Snapshot { Pixels: null })
            return;
        // A graphics card enlarges the few pixels of a snapshot in no time; in memory that is done once.
        if (sprite is Snapshot { Pixels: { } image } && IsOnGpu)
        {
            var (all, share) = (new SKRect(0, 0, image.Width, image.Height), part ?? new SKRect(0, 0, 1, 1));
            Pixels(_matrix, image, Share(all, share), Share(place, share), alpha, filter);
            return;
        }

        var drawn = part == null ? Drawn(sprite, place) : new Vector2(place.Width, place.Height);
        // A tint that stays is a part of the kept picture; one on its way is laid over it.
        var (live, kept) = isTinting ? (filter, (SKColorFilter?)null) : (null, filter);
        Lay(_rasters.Get(sprite, drawn, _scale, _isSteady, _restScale, kept), sprite, place, part, alpha, live);
    }

    /// <summary>
    /// What comes into sight may be on its way from one tint to another, which only the next frame tells. Where it is kept
    /// without the tint, that will do until then.
    /// </summary>
    private bool IsOnWayToTint(Sprite sprite, SKRect place, SKColorFilter? filter) =>
        filter != null && !IsKnown && !IsPreparing && _rasters.Find(sprite, Drawn(sprite, place), _scale, _isSteady, filter) == null
        && _rasters.Find(sprite, Drawn(sprite, place), _scale, _isSteady) != null;

    /// <summary>Puts kept pixels on their place: a part of them, all of them, or with their middle stretched between the edges.</summary>
    private void Lay(Raster raster, Sprite sprite, SKRect place, SKRect? part, float alpha, SKColorFilter? filter)
    {
        var (matrix, target) = (_matrix, place);
        if (_isStill && _isUpright)
        {
            // At rest its pixels fall on those of the screen.
            var (x, y) = (place.Left * _matrix.M11 + _matrix.M31, place.Top * _matrix.M22 + _matrix.M32);
            matrix = Matrix3x2.Identity;
            target = SKRect.Create(MathF.Round(x), MathF.Round(y), MathF.Round(place.Width * _matrix.M11), MathF.Round(place.Height * _matrix.M22));
        }
        var size = new Vector2(place.Width, place.Height);
        if (part is { } cut)
        {
            var area = raster.Area;
            var inner = SKRect.Create(area.Left + raster.Margin.Left, area.Top + raster.Margin.Top, raster.Inner.Width, raster.Inner.Height);
            Pixels(matrix, raster.Page, Share(inner, cut), Share(target, cut), alpha, filter);
        }
        else if (sprite.Border(size) is { } border && Vector2.DistanceSquared(raster.Size, size) > 0.001f)
        {
            Stretched(raster, border, matrix, target, target.Height / place.Height / raster.Scale, alpha, filter);
        }
        else
        {
            Pixels(matrix, raster.Page, raster.Area, raster.Around(target), alpha, filter);
        }
    }

    /// <summary>Draws a square picture of pixels now, where the window is drawn.</summary>
    /// <param name="draw">Must bear to be called several times at once.</param>
    internal SKImage Make(int side, Action<SKCanvas> draw)
    {
        using var surface = _rasters.Surface(new SKImageInfo(side, side));
        using var pixels = surface.PeekPixels();
        if (pixels != null)
            Hands.Draw(pixels.Info, pixels.GetPixels(), pixels.RowBytes, Draw, GameLoop.Current.HasHelpers);
        else
            Draw(surface.Canvas);
        return surface.Snapshot();

        void Draw(SKCanvas canvas)
        {
            canvas.Clear(SKColors.Transparent);
            draw(canvas);
        }
    }

    internal void Image(SKImage image, SKRect place) => Pixels(_matrix, image, new SKRect(0, 0, image.Width, image.Height), place, _alpha, null);

    /// <summary>The sprite as pixels for the whole place, for those who draw them in a way of their own.</summary>
    internal Raster Pixels(Sprite sprite, SKRect place) => _rasters.Get(sprite, new Vector2(place.Width, place.Height), _scale, _isSteady, _restScale);

    /// <summary>What lies below a piece as large as the window need not be drawn, nor drawn again while it moves there.</summary>
    private void Cover(SKRect pixels)
    {
        if (_items.DropBelow(pixels))
            WantsMore = Idles = false;
    }

    /// <summary>A stretched panel is drawn no larger than its edges need, unless that saves little.</summary>
    private static Vector2 Drawn(Sprite sprite, SKRect place)
    {
        const float middle = 8;
        var size = new Vector2(place.Width, place.Height);
        if (sprite.Border(size) is not { } border)
            return size;
        var (width, height) = (border.Left + border.Right + middle, border.Top + border.Bottom + middle);
        if (size.X > width * 1.5f)
            size.X = width;
        if (border.Top + border.Bottom > 0 && size.Y > height * 1.5f)
            size.Y = height;
        return size;
    }

    /// <param name="unit">Length of one of the raster's pixels in the target's space.</param>
    private void Stretched(Raster raster, Sides border, in Matrix3x2 matrix, SKRect target, float unit, float alpha, SKColorFilter? filter)
    {
        var outer = new SKRect(target.Left - raster.Margin.Left * unit, target.Top - raster.Margin.Top * unit,
            target.Right + raster.Margin.Right * unit, target.Bottom + raster.Margin.Bottom * unit);
        Span<float> fromX = stackalloc float[4], toX = stackalloc float[4], fromY = stackalloc float[4], toY = stackalloc float[4];
        Cut(fromX, toX, raster.Area.Left, raster.Area.Right, outer.Left, outer.Right,
            raster.Margin.Left + border.Left * raster.Scale, raster.Margin.Right + border.Right * raster.Scale, unit);
        Cut(fromY, toY, raster.Area.Top, raster.Area.Bottom, outer.Top, outer.Bottom,
            raster.Margin.Top + border.Top * raster.Scale, raster.Margin.Bottom + border.Bottom * raster.Scale, unit);
        if (border.Top + border.Bottom == 0)
        {
            // Drawn for this height: three parts are enough.
            (fromY[1], toY[1]) = (fromY[3], toY[3]);
        }
        for (var y = 0; y < 3; y++)
            for (var x = 0; x < 3; x++)
            {
                if (toX[x + 1] <= toX[x] || toY[y + 1] <= toY[y] || y > 0 && border.Top + border.Bottom == 0)
                    continue;
                var (left, right) = x == 1 ? Inner(fromX[1], fromX[2]) : (fromX[x], fromX[x + 1]);
                var (top, bottom) = y == 1 ? Inner(fromY[1], fromY[2]) : (fromY[y], fromY[y + 1]);
                Pixels(matrix, raster.Page, new SKRect(left, top, right, bottom),
                    new SKRect(toX[x], toY[y], toX[x + 1], toY[y + 1]), alpha, filter);
            }
    }

    /// <summary>Half a pixel less on either side of a stretched part, or its neighbours' colours spread into it. Of a small picture a hair is left.</summary>
    private static (float, float) Inner(float from, float to)
    {
        var inset = Math.Min(0.5f, (to - from) / 2 - 0.05f);
        return (from + inset, to - inset);
    }

    /// <summary>Where the parts begin and end: the first and the last keep their size, the one between takes what is left.</summary>
    private static void Cut(Span<float> from, Span<float> to, float fromBegin, float fromEnd, float toBegin, float toEnd, float first, float last, float unit)
    {
        (first, last) = (MathF.Ceiling(first), MathF.Ceiling(last));
        // Shorter than both ends together: they share what there is.
        unit = Math.Min(unit, (toEnd - toBegin) / (first + last));
        (from[0], from[1], from[2], from[3]) = (fromBegin, fromBegin + first, fromEnd - last, fromEnd);
        (to[0], to[1], to[2], to[3]) = (toBegin, toBegin + first * unit, toEnd - last * unit, toEnd);
    }

    private void Pixels(in Matrix3x2 matrix, object thing, SKRect from, SKRect to, float alpha, SKColorFilter? filter)
    {
        if (!_items.Sees(matrix, to, out var pixels))
            return;
        ref var item = ref _items.Add(pixels, Item.KindOf(Means.Pixels, thing as Page));
        (item.Means, item.Matrix, item.Thing, item.From, item.To) = (Means.Pixels, matrix, thing, from, to);
        (item.Colour, item.Filter) = (Colour.White.Fade(alpha), filter);
    }

    private static SKRect Share(SKRect whole, SKRect part) => new(
        whole.Left + whole.Width * part.Left, whole.Top + whole.Height * part.Top,
        whole.Left + whole.Width * part.Right, whole.Top + whole.Height * part.Bottom);
}

/// <summary>Tints by multiplication, kept by colour.</summary>
internal static class Tints
{
    [ThreadStatic] private static Dictionary<int, SKColorFilter>? _known;

    public static SKColorFilter? Of(Colour colour)
    {
        if (colour is { R: 255, G: 255, B: 255 })
            return null;
        _known ??= [];
        var key = colour.R << 16 | colour.G << 8 | colour.B;
        if (_known.TryGetValue(key, out var filter))
            return filter;
        // A colour on its way makes a new one each frame.
        if (_known.Count > 256)
            _known.Clear();
        return _known[key] = SKColorFilter.CreateBlendMode(colour with { A = 255 }, SKBlendMode.Modulate);
    }
}

using SkiaSharp;

namespace Engine;

/// <summary>Draws an image that is more than a rectangle of pixels: under effects, with moved corners, or as a sector.</summary>
internal sealed class Warped : IPaint, IDisposable
{
    private const int Steps = 6;

    private readonly SKPaint _paint = new() { IsAntialias = true };
    private readonly List<Effect> _effects = [];
    private Raster? _raster;
    private SKRect _place;
    private Corners _offsets;
    private Fill _fill;
    private float _amount;
    private Colour _colour;

    public void Draw(Painter painter, Image image, Sprite sprite, SKRect place)
    {
        _effects.Clear();
        foreach (var component in image.Node.Components)
            if (component is Effect { IsOn: true, IsVisible: true } effect)
                _effects.Add(effect);
        _raster = painter.Pixels(sprite, place);
        (_place, _offsets, _fill, _amount, _colour) = (place, image.Offsets, image.Fill, Math.Clamp(image.FillAmount, 0, 1), image.Colour);
        var bounds = _raster.Around(place);
        if (_offsets != default)
        {
            bounds = SKRect.Union(bounds, new SKRect(
                bounds.Left + Math.Min(_offsets.TopLeft.X, _offsets.BottomLeft.X), bounds.Top - Math.Max(_offsets.TopLeft.Y, _offsets.TopRight.Y),
                bounds.Right + Math.Max(_offsets.TopRight.X, _offsets.BottomRight.X), bounds.Bottom - Math.Min(_offsets.BottomLeft.Y, _offsets.BottomRight.Y)));
        }
        var look = new HashCode();
        look.Add(_raster);
        look.Add((_place, _offsets, _fill, _amount, _colour));
        foreach (var effect in _effects)
            look.Add((effect, effect.Look));
        painter.Free(this, bounds, look.ToHashCode());
    }

    public void Paint(SKCanvas canvas, float alpha)
    {
        var whole = _raster!.Around(_place);
        var shader = _raster.Shader(_place);
        if (Tints.Of(_colour) is { } tint)
            shader = Through(shader, s => SKShader.CreateColorFilter(s, tint));
        foreach (var effect in _effects)
            shader = Through(shader, s => effect.Over(s, _place));
        _paint.Shader = shader;
        _paint.Color = SKColors.White.WithAlpha((byte)(alpha * 255));
        canvas.ClipRect(_offsets == default ? whole : canvas.LocalClipBounds);
        if (_fill.Kind is FillKind.Clockwise or FillKind.AntiClockwise)
            ClipSector(canvas);
        else if (_fill.Kind != FillKind.None && _amount < 1)
            canvas.ClipRect(Filled());
        if (_offsets == default)
            canvas.DrawRect(whole, _paint);
        else
            DrawMesh(canvas, whole);
        _paint.Shader = null;
        shader.Dispose();
    }

    public void Dispose() => _paint.Dispose();

    private static SKShader Through(SKShader shader, Func<SKShader, SKShader> change)
    {
        using (shader)
            return change(shader);
    }

    private SKRect Filled() => _fill.Kind switch
    {
        FillKind.FromLeft => SKRect.Create(_place.Left, _place.Top, _place.Width * _amount, _place.Height),
        FillKind.FromRight => SKRect.Create(_place.Right - _place.Width * _amount, _place.Top, _place.Width * _amount, _place.Height),
        FillKind.FromBottom => SKRect.Create(_place.Left, _place.Bottom - _place.Height * _amount, _place.Width, _place.Height * _amount),
        _ => SKRect.Create(_place.Left, _place.Top, _place.Width, _place.Height * _amount),
    };

    private void ClipSector(SKCanvas canvas)
    {
        if (_amount >= 1)
            return;
        var reach = _place.Width + _place.Height;
        var sweep = _amount * (_fill.Kind == FillKind.Clockwise ? 360 : -360);
        using var builder = new SKPathBuilder();
        builder.MoveTo(_place.MidX, _place.MidY);
        builder.ArcTo(SKRect.Create(_place.MidX - reach, _place.MidY - reach, 2 * reach, 2 * reach), _fill.Origin - 90, sweep, false);
        builder.Close();
        using var sector = builder.Detach();
        canvas.ClipPath(sector, antialias: true);
    }

    /// <summary>A net of small quads between the four corners.</summary>
    private void DrawMesh(SKCanvas canvas, SKRect whole)
    {
        var from = new SKPoint[(Steps + 1) * (Steps + 1)];
        var to = new SKPoint[from.Length];
        var corners = new ushort[Steps * Steps * 6];
        for (var y = 0; y <= Steps; y++)
            for (var x = 0; x <= Steps; x++)
            {
                var (u, v) = (x / (float)Steps, y / (float)Steps);
                var offset = Vector2.Lerp(Vector2.Lerp(_offsets.TopLeft, _offsets.TopRight, u), Vector2.Lerp(_offsets.BottomLeft, _offsets.BottomRight, u), v);
                var at = y * (Steps + 1) + x;
                from[at] = new SKPoint(whole.Left + whole.Width * u, whole.Top + whole.Height * v);
                to[at] = new SKPoint(from[at].X + offset.X, from[at].Y - offset.Y);
            }
        var next = 0;
        for (var y = 0; y < Steps; y++)
            for (var x = 0; x < Steps; x++)
            {
                var at = y * (Steps + 1) + x;
                foreach (var corner in (ReadOnlySpan<int>)[at, at + 1, at + Steps + 2, at, at + Steps + 2, at + Steps + 1])
                    corners[next++] = (ushort)corner;
            }
        canvas.DrawVertices(SKVertexMode.Triangles, to, from, null, SKBlendMode.Dst, corners, _paint);
    }
}

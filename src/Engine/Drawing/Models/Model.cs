using SkiaSharp;

namespace Engine;

/// <summary>
/// A small body of a few hundred triangles with one picture around it. It measures about 2 units each way about its
/// middle; x points right, y up, z to the viewer.
/// </summary>
public sealed class Model
{
    private const int PictureSide = 768;

    /// <summary>Up to this size on screen, in pixels, a picture half as large is enough.</summary>
    private const int SmallSide = 320;
    private const float EyeDistance = 9;

    /// <summary>Half the width that is seen at the middle's distance.</summary>
    private const float HalfView = 1.72f;

    private static readonly SKColor Ink = new(0x3B, 0x1B, 0x2E);
    private static readonly Vector3 _light = Vector3.Normalize(new Vector3(-0.45f, 0.62f, 0.78f));
    private static readonly Vector3 _shine = Vector3.Normalize(_light + Vector3.UnitZ);

    private readonly List<Vector3> _points = [];
    private readonly List<Vector3> _normals = [];
    private readonly List<SKPoint> _places = [];
    private readonly List<ushort> _corners = [];
    private readonly Action<SKCanvas> _paint;
    private readonly float _gloss;
    private readonly float _outline;
    private readonly Lazy<SKImage> _small, _large;
    private Task? _preparation;

    /// <param name="outline">Width of the ink line around it.</param>
    private Model(float gloss, float outline, Action<SKCanvas> paint)
    {
        (_gloss, _outline, _paint) = (gloss, outline, paint);
        _small = new Lazy<SKImage>(() => Picture(PictureSide / 2));
        _large = new Lazy<SKImage>(() => Picture(PictureSide));
    }

    /// <summary>A cube with round edges, each side with its pips.</summary>
    /// <param name="sides">File with the picture of its sides.</param>
    internal static Model Die(string sides, float gloss)
    {
        // More lines where the edges bend.
        ReadOnlySpan<float> lines = [-1, -0.93f, -0.84f, -0.7f, 0, 0.7f, 0.84f, 0.93f, 1];
        var model = new Model(gloss, 0, canvas =>
        {
            using var picture = SKImage.FromEncodedData(sides) ?? throw new InvalidDataException($"'{sides}' is no picture of a die's sides.");
            canvas.DrawImage(picture, SKRect.Create(PictureSide, PictureSide * 2 / 3f), new SKSamplingOptions(SKFilterMode.Linear));
        });
        for (var side = 0; side < 6; side++)
        {
            var begin = model._points.Count;
            foreach (var b in lines)
                foreach (var a in lines)
                {
                    var point = side switch
                    {
                        0 => new Vector3(a, b, 1),
                        1 => new Vector3(a, 1, b),
                        2 => new Vector3(1, a, b),
                        3 => new Vector3(-1, a, b),
                        4 => new Vector3(a, -1, b),
                        _ => new Vector3(a, b, -1),
                    };
                    var core = Vector3.Clamp(point, new Vector3(-0.7f), new Vector3(0.7f));
                    var normal = Vector3.Normalize(point - core);
                    // The shader's picture reaches a little beyond the edge, so that no neighbour shows.
                    const float cell = PictureSide / 3f;
                    model.Add(core + 0.3f * normal, normal, new SKPoint((side % 3 + 0.5f + a / 1.02f / 2) * cell, (side / 3 + 0.5f - b / 1.02f / 2) * cell));
                }
            model.Net(begin, lines.Length, lines.Length);
        }
        return model;
    }

    /// <summary>A cup: its outside as a picture that runs all round, its rim and its inside each in one colour.</summary>
    public static Model Cup(Sprite outside, Colour rim, Colour inside)
    {
        const int steps = 36;
        const float wrap = PictureSide * 0.4f;
        var model = new Model(0.6f, 0.045f, canvas =>
        {
            canvas.Save();
            canvas.ClipRect(new SKRect(0, 0, PictureSide, wrap));
            outside.Paint(canvas, new SKSize(PictureSide, wrap));
            canvas.Restore();
            Strip(0, rim, rim);
            Strip(1, Colour.Mix(inside, Colour.White, 0.12f), Colour.Mix(inside, Colour.Black, 0.45f));
            Strip(2, Colour.Mix(inside, Colour.Black, 0.2f), Colour.Mix(inside, Colour.Black, 0.2f));

            void Strip(int at, Colour top, Colour low)
            {
                var place = SKRect.Create(0, wrap + 20 + at * 120, PictureSide, 100);
                using var shader = SKShader.CreateLinearGradient(new SKPoint(0, place.Top + 10), new SKPoint(0, place.Bottom - 10), [top, low], SKShaderTileMode.Clamp);
                using var paint = new SKPaint { Shader = shader };
                canvas.DrawRect(place, paint);
            }
        });
        // Rings from the foot up, over the rim and down inside: radius, height, slope of the normal, height on the picture.
        Ring[] rings =
        [
            new(0, -1.02f, -9, Flat(2, 0.5f)), new(0.66f, -1.02f, -9, Flat(2, 0.5f)),
            new(0.66f, -1.02f, -1, wrap - 2), new(0.70f, -0.96f, -0.2f, wrap * 0.97f), new(0.94f, 0.88f, -0.1f, 2),
            new(0.97f, 0.88f, -0.8f, Flat(0, 0.2f)), new(1.02f, 0.95f, 0, Flat(0, 0.4f)), new(0.98f, 1.02f, 1.2f, Flat(0, 0.6f)), new(0.90f, 1.0f, 9, Flat(0, 0.8f)),
            new(0.88f, 0.97f, 0.2f, Flat(1, 0)), new(0.62f, -0.9f, 0.2f, Flat(1, 0.9f)), new(0, -0.9f, 9, Flat(1, 1)),
        ];
        for (var i = 0; i < rings.Length; i++)
        {
            var (radius, height, slope, picture) = rings[i];
            var isInside = i >= 9;
            for (var step = 0; step <= steps; step++)
            {
                // The picture's ends meet at the back.
                var (sin, cos) = MathF.SinCos((step / (float)steps - 0.5f) * 2 * MathF.PI);
                var outwards = isInside ? -1 : 1;
                model.Add(new Vector3(radius * sin, height, radius * cos), Vector3.Normalize(new Vector3(outwards * sin, slope, outwards * cos)),
                    new SKPoint(Math.Clamp(step / (float)steps * PictureSide, 1, PictureSide - 1), picture));
            }
        }
        foreach (var (from, to) in ((int, int)[])[(0, 1), (2, 4), (5, 8), (9, 11)])
            model.Net(from * (steps + 1), steps + 1, to - from + 1);
        return model;

        static float Flat(int strip, float share) => wrap + 30 + strip * 120 + share * 80;
    }

    /// <summary>Draws the body into a square, as it looks when turned.</summary>
    internal void Draw(SKCanvas canvas, float side, Quaternion turn)
    {
        var count = _points.Count;
        var seen = new SKPoint[count];
        var lights = new SKColor[count];
        var shines = new SKColor[count];
        var depths = new float[count];
        for (var i = 0; i < count; i++)
        {
            var point = Vector3.Transform(_points[i], turn);
            var normal = Vector3.Transform(_normals[i], turn);
            var scale = EyeDistance / (EyeDistance - point.Z) / HalfView * side / 2;
            seen[i] = new SKPoint(side / 2 + point.X * scale, side / 2 - point.Y * scale);
            depths[i] = point.Z;
            var light = Math.Clamp(Vector3.Dot(normal, _light) * 0.62f + 0.38f, 0, 1);
            light = light * light * (3 - 2 * light);
            lights[i] = new SKColor(Part(0.5f, light), Part(0.36f, light), Part(0.38f, light));
            var shine = MathF.Pow(Math.Max(0, Vector3.Dot(normal, _shine)), 40) * 0.35f * _gloss;
            shines[i] = new SKColor((byte)(255 * shine), (byte)(240 * shine), (byte)(215 * shine));
        }
        if (_outline > 0)
            DrawOutline(canvas, side, turn, seen);
        var corners = Visible(seen, depths);
        var sampling = new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Nearest);
        var picture = PictureFor(side).Value;
        using var shader = picture.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, sampling, SKMatrix.CreateScale(PictureSide / (float)picture.Width, PictureSide / (float)picture.Width));
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawVertices(SKVertexMode.Triangles, seen, [.. _places], lights, SKBlendMode.Modulate, corners, paint);
        // Light thrown back comes on top, on the few triangles that have any.
        using var glow = new SKPaint { BlendMode = SKBlendMode.Plus };
        canvas.DrawVertices(SKVertexMode.Triangles, seen, null, shines, SKBlendMode.Dst, Shining(corners, shines), glow);

        static byte Part(float least, float light) => (byte)(255 * (least + (1 - least) * light));
    }

    /// <summary>Reads its picture for this size. May be called on any thread.</summary>
    internal void Prepare(float side) => _ = PictureFor(side).Value;

    /// <summary>Nothing has to be read or painted before it can be drawn at any size.</summary>
    internal bool IsReady => _large.IsValueCreated || _preparation is { IsCompleted: true };

    /// <summary>Makes it ready on another thread.</summary>
    internal void PrepareAll() => _preparation ??= Task.Run(() => _large.Value);

    private Lazy<SKImage> PictureFor(float side) => side > SmallSide ? _large : _small;

    private SKImage Picture(int side)
    {
        using var surface = SKSurface.Create(new SKImageInfo(side, side));
        surface.Canvas.Scale(side / (float)PictureSide);
        _paint(surface.Canvas);
        return surface.Snapshot();
    }

    /// <summary>The whole body in one colour, a little larger: what it doesn't cover itself remains as a line.</summary>
    private void DrawOutline(SKCanvas canvas, float side, Quaternion turn, SKPoint[] seen)
    {
        var wide = new SKPoint[seen.Length];
        for (var i = 0; i < seen.Length; i++)
        {
            var normal = Vector3.Transform(_normals[i], turn);
            var flat = new Vector2(normal.X, -normal.Y);
            flat = flat.LengthSquared() < 1e-6f ? Vector2.Zero : Vector2.Normalize(flat) * _outline * side / 2 / HalfView;
            wide[i] = new SKPoint(seen[i].X + flat.X, seen[i].Y + flat.Y);
        }
        using var paint = new SKPaint { Color = Ink };
        canvas.DrawVertices(SKVertexMode.Triangles, wide, null, null, SKBlendMode.Dst, [.. _corners], paint);
    }

    /// <summary>The triangles that face the viewer, the farthest first.</summary>
    private ushort[] Visible(SKPoint[] seen, float[] depths)
    {
        var triangles = new List<(float Depth, int At)>(_corners.Count / 3);
        for (var i = 0; i < _corners.Count; i += 3)
        {
            var (a, b, c) = (seen[_corners[i]], seen[_corners[i + 1]], seen[_corners[i + 2]]);
            if ((b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X) < 0)
                triangles.Add((depths[_corners[i]] + depths[_corners[i + 1]] + depths[_corners[i + 2]], i));
        }
        triangles.Sort((a, b) => a.Depth.CompareTo(b.Depth));
        var corners = new ushort[triangles.Count * 3];
        for (var i = 0; i < triangles.Count; i++)
            _corners.CopyTo(triangles[i].At, corners, i * 3, 3);
        return corners;
    }

    private static ushort[] Shining(ushort[] corners, SKColor[] shines)
    {
        var shining = new List<ushort>();
        for (var i = 0; i < corners.Length; i += 3)
            if (shines[corners[i]].Red + shines[corners[i + 1]].Red + shines[corners[i + 2]].Red > 0)
                shining.AddRange(corners.AsSpan(i, 3));
        return [.. shining];
    }

    private void Add(Vector3 point, Vector3 normal, SKPoint place)
    {
        _points.Add(point);
        _normals.Add(normal);
        _places.Add(place);
    }

    /// <summary>Triangles between rows of points, each turned so that its front looks the way of its normals.</summary>
    private void Net(int begin, int columns, int rows)
    {
        for (var row = 0; row < rows - 1; row++)
            for (var column = 0; column < columns - 1; column++)
            {
                var at = begin + row * columns + column;
                Triangle(at, at + 1, at + columns + 1);
                Triangle(at, at + columns + 1, at + columns);
            }
    }

    private void Triangle(int a, int b, int c)
    {
        var front = Vector3.Cross(_points[b] - _points[a], _points[c] - _points[a]);
        if (front.LengthSquared() < 1e-9f)
            return;
        if (Vector3.Dot(front, _normals[a] + _normals[b] + _normals[c]) < 0)
            (b, c) = (c, b);
        _corners.AddRange([(ushort)a, (ushort)b, (ushort)c]);
    }

    private readonly record struct Ring(float Radius, float Height, float Slope, float Picture);
}

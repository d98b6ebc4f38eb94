using SkiaSharp;

namespace Engine;

/// <summary>How one kind of dice looks, on pictures and as a body.</summary>
public sealed class DieSkin
{
    /// <summary>Side of the square in which a die is drawn, in lengths of its edge.</summary>
    public const float Room = 1.7f;

    internal const string SidesCode = """
        half4 main(float2 fc) {
            float side = iSize / 3.0;
            float2 cell = floor(fc / side);
            float2 q = fract(fc / side) * 2.0 - 1.0;
            q = float2(q.x, -q.y) * 1.02;
            float v = 1.0 + cell.x + 3.0 * cell.y;
            float3 p = v < 1.5 ? float3(q, 1) : v < 2.5 ? float3(q.x, 1, q.y) : v < 3.5 ? float3(1, q) : v < 4.5 ? float3(-1, q) : v < 5.5 ? float3(q.x, -1, q.y) : float3(q, -1);
            float3 core = clamp(p, -0.7, 0.7);
            p = core + 0.3 * normalize(p - core);
            float soft = 6.0 / iSize;
            float3 k = pips(q, v);
            float R = v < 1.5 ? 0.27 : 0.185;
            float m = 1.0 - smoothstep(R - soft, R + soft, k.x);
            float3 c = mix(body, body2, skin(p, soft));
            c *= 1.0 - 0.12 * smoothstep(R + 0.06, R, k.x) * (1.0 - m);
            float3 hollow = pipc * (0.92 + 0.30 * clamp((k.y - k.z) / R, -1.0, 1.0));
            return half4(half3(clamp(mix(c, hollow, m), 0.0, 1.0)), 1);
        }
        """;

    private readonly SKRuntimeEffect _whole;
    private readonly SKRuntimeEffect _sides;
    private readonly float[] _body, _pips, _body2, _bounce;
    private readonly float _pattern, _gloss;

    internal DieSkin(SKRuntimeEffect whole, SKRuntimeEffect sides, float[] body, float[] pips, float[] body2, float[] bounce, float pattern, float gloss)
    {
        (_whole, _sides, _body, _pips, _body2, _bounce, _pattern, _gloss) = (whole, sides, body, pips, body2, bounce, pattern, gloss);
        Faces = new SpriteSet(Enumerable.Range(1, 6).Select(value => (value.ToString(), (Sprite)new DiePicture(this, Die.Resting(value, 0, 5), 0.72f))));
        Picture = new DiePicture(this, Die.Resting(5, 16, 34), 0.96f);
        Model = new Lazy<Model>(() => Engine.Model.Die(this, gloss));
    }

    /// <summary>The sides as they lie on the desk, named 1 to 6.</summary>
    public SpriteSet Faces { get; }

    /// <summary>One die of this kind, for cards and lists.</summary>
    public Sprite Picture { get; }

    /// <summary>Its body, to turn in a <see cref="Showcase"/>.</summary>
    public Lazy<Model> Model { get; }

    /// <summary>A die in any pose.</summary>
    public Sprite Posed(Quaternion turn) => new DiePicture(this, turn, 1);

    /// <summary>Draws a die into a square, pixel by pixel: quick on a GPU, and only there.</summary>
    /// <param name="pixels">Pixels for a unit of the canvas.</param>
    internal void Paint(SKCanvas canvas, SKRect place, Quaternion turn, float pixels, float alpha)
    {
        var size = place.Width * pixels;
        using var uniforms = Colours(_whole, size);
        uniforms["rx"] = Axis(Vector3.UnitX);
        uniforms["ry"] = Axis(Vector3.UnitY);
        uniforms["rz"] = Axis(Vector3.UnitZ);
        uniforms["gloss"] = _gloss;
        uniforms["bounce"] = _bounce;
        using var shader = _whole.ToShader(uniforms);
        using var paint = new SKPaint { Shader = shader, Color = SKColors.White.WithAlpha((byte)(alpha * 255)) };
        canvas.Save();
        canvas.Translate(place.Left, place.Top);
        canvas.Scale(1 / pixels);
        canvas.DrawRect(0, 0, size, size, paint);
        canvas.Restore();

        float[] Axis(Vector3 axis)
        {
            var seen = Vector3.Transform(axis, turn);
            return [seen.X, seen.Y, seen.Z];
        }
    }

    /// <summary>The six sides, three in a row, on a square of which the lower third stays empty.</summary>
    internal void PaintSides(SKCanvas canvas, float size)
    {
        using var uniforms = Colours(_sides, size);
        using var shader = _sides.ToShader(uniforms);
        using var paint = new SKPaint { Shader = shader };
        // Each side takes a while, so all cores help.
        var cell = (int)(size / 3);
        var cells = new SKImage[6];
        Parallel.For(0, cells.Length, i =>
        {
            using var surface = SKSurface.Create(new SKImageInfo(cell, cell));
            surface.Canvas.Translate(-i % 3 * cell, -i / 3 * cell);
            surface.Canvas.DrawPaint(paint);
            cells[i] = surface.Snapshot();
        });
        for (var i = 0; i < cells.Length; i++)
            using (cells[i])
                canvas.DrawImage(cells[i], i % 3 * cell, i / 3 * cell, SKSamplingOptions.Default);
    }

    private SKRuntimeEffectUniforms Colours(SKRuntimeEffect code, float size)
    {
        var uniforms = new SKRuntimeEffectUniforms(code);
        uniforms["iSize"] = size;
        uniforms["body"] = _body;
        uniforms["pipc"] = _pips;
        uniforms["body2"] = _body2;
        uniforms["pattern"] = _pattern;
        return uniforms;
    }

    /// <param name="part">Share of the die's room that the picture shows.</param>
    private sealed class DiePicture(DieSkin skin, Quaternion turn, float part) : Sprite
    {
        public override Vector2 Size => new(160, 160);

        protected internal override void Paint(SKCanvas canvas, SKSize size)
        {
            var room = size.Width / part;
            var place = SKRect.Create((size.Width - room) / 2, (size.Height - room) / 2, room, room);
            var side = (int)MathF.Ceiling(room * canvas.TotalMatrix.ScaleX) * Body.Fine;
            using var surface = SKSurface.Create(new SKImageInfo(side, side));
            skin.Model.Value.Draw(surface.Canvas, side, turn);
            using var image = surface.Snapshot();
            canvas.DrawImage(image, place, new SKSamplingOptions(SKFilterMode.Linear));
        }
    }
}

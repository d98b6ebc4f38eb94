using SkiaSharp;

namespace Engine;

/// <summary>How one kind of dice looks, on pictures and as a body.</summary>
public sealed class DieSkin
{
    private readonly Lazy<SKRuntimeEffect> _whole;
    private readonly float[] _body, _pips, _body2, _bounce;
    private readonly float _pattern, _gloss;

    /// <param name="whole">Draws a die in any pose.</param>
    /// <param name="sides">File with its six sides, three in a row.</param>
    internal DieSkin(Lazy<SKRuntimeEffect> whole, string sides, float[] body, float[] pips, float[] body2, float[] bounce, float pattern, float gloss)
    {
        (_whole, _body, _pips, _body2, _bounce, _pattern, _gloss) = (whole, body, pips, body2, bounce, pattern, gloss);
        Faces = new SpriteSet(Enumerable.Range(1, 6).Select(value => (value.ToString(), (Sprite)new DiePicture(this, Die.Resting(value, 0, 5), 0.72f))));
        Picture = new DiePicture(this, Die.Resting(5, 16, 34), 0.96f);
        Model = new Lazy<Model>(() => Engine.Model.Die(sides, gloss));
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
        using var uniforms = new SKRuntimeEffectUniforms(_whole.Value);
        uniforms["iSize"] = size;
        uniforms["body"] = _body;
        uniforms["pipc"] = _pips;
        uniforms["body2"] = _body2;
        uniforms["pattern"] = _pattern;
        uniforms["rx"] = Axis(Vector3.UnitX);
        uniforms["ry"] = Axis(Vector3.UnitY);
        uniforms["rz"] = Axis(Vector3.UnitZ);
        uniforms["gloss"] = _gloss;
        uniforms["bounce"] = _bounce;
        using var shader = _whole.Value.ToShader(uniforms);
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

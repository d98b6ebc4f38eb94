using SkiaSharp;

namespace Engine;

/// <summary>Draws the image in, from the top left to the lower right, with a soft edge.</summary>
public sealed class Reveal : Effect
{
    private static readonly Lazy<SKRuntimeEffect> _code = new(() => Compile("""
        uniform shader picture;
        uniform float4 place;
        uniform float seen;
        half4 main(float2 p) {
            float2 q = (p - place.xy) / place.zw;
            float way = (q.x * 0.7 + q.y * 0.3);
            return picture.eval(p) * half(smoothstep(0.0, 0.25, seen * 1.25 - way));
        }
        """));

    /// <summary>1 is whole, 0 is hidden.</summary>
    public float Seen { get; set => Set(ref field, value); } = 1;

    internal override bool IsVisible => Seen < 1;

    internal override SKShader Over(SKShader picture, SKRect place) => Run(_code.Value, picture, place, "seen", Seen);
}

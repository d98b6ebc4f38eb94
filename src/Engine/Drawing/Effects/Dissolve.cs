/*
 * Makes an image vanish in grains through a shader that compares noise with Gone; a new value of
 * Gone goes through Set, which asks for a redraw.
 */
using SkiaSharp;

namespace Engine;

/// <summary>Lets the image crumble away, with a glowing edge.</summary>
public sealed class Dissolve : Effect
{
    /// <summary>
    /// Compiled at first use and shared by all instances. A pixel stays while edge is above 0.04
    /// and is gone at 0 or below. With gone at 0, edge is at least 0.075, so all stays; at 1 it is
    /// grain minus 1.075, which is below 0 everywhere.
    /// </summary>
    private static readonly Lazy<SKRuntimeEffect> _code = new(() => Compile("""
        uniform shader picture;
        uniform float4 place;
        uniform float gone;
        float dot2(float2 c) { return fract(sin(dot(c, float2(12.9898, 78.233))) * 43758.5453); }
        float noise(float2 p) {
            float2 c = floor(p);
            float2 f = fract(p);
            f = f * f * (3.0 - 2.0 * f);
            return mix(mix(dot2(c), dot2(c + float2(1, 0)), f.x), mix(dot2(c + float2(0, 1)), dot2(c + float2(1, 1)), f.x), f.y);
        }
        half4 main(float2 p) {
            half4 c = picture.eval(p);
            float2 q = p - place.xy;
            float grain = 0.65 * noise(q / 26.0) + 0.35 * noise(q / 9.0);
            float edge = grain - gone * 1.15 + 0.075;
            half stays = half(smoothstep(0.0, 0.04, edge));
            half glow = half(smoothstep(0.10, 0.03, edge) * step(0.001, gone));
            return half4(mix(c.rgb, half3(1.0, 0.87, 0.45) * c.a, glow), c.a) * stays;
        }
        """));

    /// <summary>0 is whole, 1 is gone.</summary>
    public float Gone { get; set => Set(ref field, value); }

    internal override bool IsVisible => Gone > 0;

    internal override SKShader Over(SKShader picture, SKRect place) => Run(_code.Value, picture, place, "gone", Gone);
}

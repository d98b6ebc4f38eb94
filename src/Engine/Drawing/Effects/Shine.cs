using SkiaSharp;

namespace Engine;

/// <summary>A slanting band of light that runs over the image.</summary>
public sealed class Shine : Effect
{
    private static readonly Lazy<SKRuntimeEffect> _code = new(() => Compile("""
        uniform shader picture;
        uniform float4 place;
        uniform float at;
        half4 main(float2 p) {
            half4 c = picture.eval(p);
            const float wide = 90;
            const float slant = 0.364;
            float way = place.z + place.w * slant + wide;
            float band = at * way - wide / 2;
            float from = p.x - place.x + (p.y - place.y) * slant;
            half light = half(0.45 * smoothstep(wide / 2, wide / 5, abs(from - band)));
            // Shadows around the picture stay dark.
            float2 q = (p - place.xy) / place.zw;
            light *= half(step(0.0, min(min(q.x, q.y), min(1.0 - q.x, 1.0 - q.y))));
            return half4(c.rgb + (half3(c.a) - c.rgb) * light, c.a);
        }
        """));

    private Tween? _run;
    private bool _rests;

    /// <summary>Place of the band from 0 to 1; at both ends it can't be seen.</summary>
    public float Factor { get; set => Set(ref field, _rests ? 0 : value); }

    /// <summary>Length of one run.</summary>
    public double Seconds { get; set; } = 0.7;

    /// <summary>Time between two runs; without one it runs once. Where nobody is, it doesn't run.</summary>
    public double? Pause { get; set; }

    /// <param name="restart">From the beginning, also when it is on its way.</param>
    public void Play(bool restart = true)
    {
        if (_run is { IsOver: false })
        {
            if (!restart)
                return;
            _run.Stop();
        }
        _rests = false;
        Factor = 0;
        var run = this.ShineTo(1, Seconds).Ease(Ease.Linear);
        _run = Pause is { } pause ? new Timeline().Then(run).Wait(pause).On(Node).Loop(Tween.Endless).Looped(() => _rests = GameLoop.Current.Input.IsLeftAlone) : run;
    }

    /// <param name="reset">The band disappears; otherwise it stands.</param>
    public void Stop(bool reset = true)
    {
        _run?.Stop();
        _run = null;
        _rests = false;
        if (reset)
            Factor = 0;
    }

    internal override bool IsVisible => Factor is > 0 and < 1;

    internal override SKShader Over(SKShader picture, SKRect place) => Run(_code.Value, picture, place, "at", Factor);
}

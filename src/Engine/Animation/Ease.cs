namespace Engine;

/// <summary>How a movement spends its time: from share of time to share of way. Some go beyond the end and come back.</summary>
public class Ease(Func<float, float> way)
{
    public static readonly Ease Linear = new(t => t);
    public static readonly Ease InSine = new(t => 1 - MathF.Cos(t * MathF.PI / 2));
    public static readonly Ease OutSine = Mirror(InSine);
    public static readonly Ease InOutSine = Both(InSine);
    public static readonly Ease InQuad = new(t => t * t);
    public static readonly Ease OutQuad = Mirror(InQuad);
    public static readonly Ease InOutQuad = Both(InQuad);
    public static readonly Ease InCubic = new(t => t * t * t);
    public static readonly Ease OutCubic = Mirror(InCubic);
    public static readonly Ease InOutCubic = Both(InCubic);
    public static readonly Ease InQuart = new(t => t * t * t * t);
    public static readonly Ease OutQuart = Mirror(InQuart);
    public static readonly Ease InOutQuart = Both(InQuart);
    public static readonly Ease InExpo = new(t => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1)));
    public static readonly Ease OutExpo = Mirror(InExpo);
    public static readonly Ease InOutExpo = Both(InExpo);
    public static readonly Ease InCirc = new(t => 1 - MathF.Sqrt(1 - t * t));
    public static readonly Ease OutCirc = Mirror(InCirc);
    public static readonly Ease InOutCirc = Both(InCirc);
    public static readonly Ease InBack = Back(1.70158f);
    public static readonly Ease OutBack = Mirror(InBack);
    public static readonly Ease InOutBack = Both(InBack);

    /// <summary>Arrives beyond the end by this much and settles: 1.7 is a tenth of the way.</summary>
    public static Ease Overshoot(float amount) => Mirror(Back(amount));

    public float At(float time)
    {
        var at = way(Math.Clamp(time, 0, 1));
        // An end is an end, whatever the rounding of the formula.
        return MathF.Abs(at - 1) < 1e-5f ? 1 : MathF.Abs(at) < 1e-5f ? 0 : at;
    }

    private static Ease Back(float amount) => new(t => t * t * ((amount + 1) * t - amount));
    private static Ease Mirror(Ease ease) => new(t => 1 - ease.At(1 - t));
    private static Ease Both(Ease ease) => new(t => t < 0.5f ? ease.At(2 * t) / 2 : 1 - ease.At(2 - 2 * t) / 2);
}

/// <summary>A free curve through key points (time, value), smooth between them; it may return to 0.</summary>
public sealed class Curve(params (float Time, float Value)[] keys) : Ease(t => Follow(keys, t))
{
    private static float Follow((float Time, float Value)[] keys, float t)
    {
        if (t <= keys[0].Time)
            return keys[0].Value;
        for (var i = 1; i < keys.Length; i++)
        {
            if (t > keys[i].Time)
                continue;
            var length = keys[i].Time - keys[i - 1].Time;
            var s = length <= 0 ? 1 : (t - keys[i - 1].Time) / length;
            var (a, b) = (Slope(keys, i - 1) * length, Slope(keys, i) * length);
            var (s2, s3) = (s * s, s * s * s);
            return (2 * s3 - 3 * s2 + 1) * keys[i - 1].Value + (s3 - 2 * s2 + s) * a + (3 * s2 - 2 * s3) * keys[i].Value + (s3 - s2) * b;
        }
        return keys[^1].Value;
    }

    private static float Slope((float Time, float Value)[] keys, int at)
    {
        if (at == 0 || at == keys.Length - 1)
            return 0;
        var (before, after) = (keys[at - 1], keys[at + 1]);
        // A turning point is flat, so the curve never passes its keys.
        if ((keys[at].Value - before.Value) * (after.Value - keys[at].Value) <= 0)
            return 0;
        return (after.Value - before.Value) / Math.Max(0.0001f, after.Time - before.Time);
    }
}

namespace Engine;

/// <summary>Tweens of what can be seen.</summary>
public static class VisualTweening
{
    public static ValueTween<Colour> ColourTo(this Visual visual, Colour colour, double seconds) =>
        Tweening.Of(visual.Node, () => visual.Colour, v => visual.Colour = v, colour, seconds);

    public static ValueTween<float> FadeTo(this Visual visual, float alpha, double seconds) =>
        Tweening.Of(visual.Node, () => visual.Alpha, v => visual.Alpha = v, alpha, seconds);

    public static ValueTween<float> FillTo(this Image image, float amount, double seconds) =>
        Tweening.Of(image.Node, () => image.FillAmount, v => image.FillAmount = v, amount, seconds);

    /// <summary>Counts a number with all its digits; the format may hold more than the number, "x {0}".</summary>
    public static ValueTween<long> CountTo(this Label label, long from, long to, double seconds, string format = "{0}") =>
        Tweening.Of(label.Node, () => from, v => label.Number(format, v), to, seconds);

    /// <summary>Changes the letters' size.</summary>
    public static ValueTween<float> LetterTo(this Label label, float size, double seconds) =>
        Tweening.Of(label.Node, () => label.Size, v => label.Size = v, size, seconds);

    public static ValueTween<float> ShineTo(this Shine shine, float factor, double seconds) =>
        Tweening.Of(shine.Node, () => shine.Factor, v => shine.Factor = v, factor, seconds);

    public static ValueTween<float> GreyTo(this Tone tone, float grey, double seconds) =>
        Tweening.Of(tone.Node, () => tone.Grey, v => tone.Grey = v, grey, seconds);

    public static ValueTween<float> MixTo(this Tone tone, float mix, double seconds) =>
        Tweening.Of(tone.Node, () => tone.Mix, v => tone.Mix = v, mix, seconds);

    public static ValueTween<float> DissolveTo(this Dissolve dissolve, float gone, double seconds) =>
        Tweening.Of(dissolve.Node, () => dissolve.Gone, v => dissolve.Gone = v, gone, seconds);
}

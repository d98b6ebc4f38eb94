/*
 * Number, typing and format tweens all go through Count, which runs a share from 0 to 1 over the
 * duration and hands the value for that share to a write callback. The overloads differ just in
 * how that callback turns the value into label text. Size, shine, grey and colour tweens skip
 * Count and pass straight to the target's own tween method.
 */
namespace Components.Common;

/// <summary>Tweens of texts and of the effects on pictures. Each begins to write with its first step.</summary>
public static class TextAndEffectTweens
{
    /// <summary>
    /// With ByLetter the duration is multiplied by the message's length, with Total it is the whole
    /// time: 20 letters at 0.05 take 1 second or 0.05 seconds.
    /// </summary>
    public enum TextTypeDurationVariant { ByLetter = 0, Total = 1 }

    public static Tween DoChangeTextValue(this Label text, int initialValue, int finalValue, float duration) =>
        Count(text, initialValue, finalValue, duration, value => text.Number(value));

    /// <param name="textFormatting">The value goes to "{0}".</param>
    public static Tween DoChangeTextValue(this Label text, string textFormatting, int initialValue, int finalValue, float duration) =>
        Count(text, initialValue, finalValue, duration, value => text.Text = string.Format(textFormatting, value));

    public static Tween DoChangeTextValue(this Label text, ulong initialValue, ulong finalValue, float duration) =>
        Count(text, initialValue, finalValue, duration, value => text.Number(value));

    /// <param name="stringFormat">As a number's own <c>ToString</c> takes it.</param>
    public static Tween DoChangeTextValue(this Label text, ulong initialValue, ulong finalValue, float duration, string stringFormat, IFormatProvider? formatProvider) =>
        Count(text, initialValue, finalValue, duration, value => text.Text = value.ToString(stringFormat, formatProvider));

    public static Tween DoChangeTextValue(this Label text, int initialValue, int finalValue, float duration, string stringFormat, IFormatProvider? formatProvider) =>
        Count(text, initialValue, finalValue, duration, value => text.Text = value.ToString(stringFormat, formatProvider));

    /// <summary>
    /// Goes to the overload that uses string.Format, so the format needs a placeholder such as
    /// "{0:N0}"; a bare "N0" belongs to the overload with a provider.
    /// </summary>
    public static Tween DoChangeTextValue(this Label text, int initialValue, int finalValue, float duration, string stringFormat) =>
        text.DoChangeTextValue(stringFormat, initialValue, finalValue, duration);

    /// <summary>Writes the message letter by letter.</summary>
    public static Tween DoTypeText(this Label text, string message, float duration, TextTypeDurationVariant durationType) =>
        Count(text, 0, message.Length, durationType == TextTypeDurationVariant.ByLetter ? duration * message.Length : duration,
            length => text.Text = message[..Math.Clamp(length, 0, message.Length)]);

    public static Tween DoTextSize(this Label text, float size, float duration) =>
        text.LetterTo(size, duration);

    public static Tween DoEffectFactor(this Shine target, float endValue, float duration) =>
        target.ShineTo(endValue, duration);

    public static Tween DoEffectFactor(this Tone target, float endValue, float duration) =>
        target.GreyTo(endValue, duration);

    public static Tween DoColorFactor(this Tone target, float endValue, float duration) =>
        target.MixTo(endValue, duration);

    /// <summary>
    /// The tween runs on a float share rather than on T, so one method serves int and ulong,
    /// counting up or down.
    /// </summary>
    private static Tween Count<T>(Label text, T from, T to, float duration, Action<T> write) where T : INumber<T>
    {
        // The ends are exact, however large.
        return Tweening.Of(text.Node, () => 0f, share => write(share == 0 ? from : share == 1 ? to : Between(share)), 1f, duration);

        // Rounds to the nearest whole number, halves to the even one: from 0 to 5 at share 0.5
        // gives 2.5 and writes 2. Saturating conversion keeps a result outside T's range at its
        // limit instead of wrapping round.
        T Between(float share) => T.CreateSaturating(Math.Round(double.Lerp(double.CreateSaturating(from), double.CreateSaturating(to), share)));
    }
}

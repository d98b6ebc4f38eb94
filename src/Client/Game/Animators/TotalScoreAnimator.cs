namespace GameUI;

/// <summary>Lets lights run over a total score that has grown.</summary>
public sealed class TotalScoreAnimator
{
    private const double MoveDuration = 0.4;

    private readonly Tween _scoreTween;

    /// <param name="shines">Each with its horizontal places at the begin, in the middle and at the end.</param>
    /// <param name="flash">Over the whole score.</param>
    public TotalScoreAnimator(Image flash, params IReadOnlyList<(Image Shine, float Begin, float Middle, float End)> shines)
    {
        var tween = new Timeline();
        foreach (var (shine, begin, middle, end) in shines)
        {
            shine.Alpha = 0;
            tween
                .At(0, MoveX(shine, middle).FromLater(begin).Ease(Ease.Linear))
                .At(0, shine.FadeTo(1, MoveDuration).FromLater(0).Ease(Ease.InQuad))
                .At(MoveDuration, MoveX(shine, end).Ease(Ease.Linear))
                .At(MoveDuration, shine.FadeTo(0, MoveDuration).Ease(Ease.OutQuad));
        }
        flash.Alpha = 0;
        _scoreTween = tween
            .At(0, flash.FadeTo(1, MoveDuration).FromLater(0).Ease(Ease.Linear))
            .At(MoveDuration, flash.FadeTo(0, MoveDuration).Ease(Ease.Linear))
            .On(flash.Node).Keep().Paused();
    }

    public void PlayAnimation() => _scoreTween.Restart();

    private static ValueTween<float> MoveX(Image image, float x) =>
        Tweening.Of(image.Node, () => image.Node.Local.X, v => image.Node.Local = image.Node.Local with { X = v }, x, MoveDuration);
}

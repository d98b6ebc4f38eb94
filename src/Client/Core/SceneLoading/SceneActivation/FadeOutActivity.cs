namespace Core;

/// <summary>
/// A quick fade. Only a scene that is wholly there takes touches. It puts its contents in order when it has reported that
/// it is shown; nobody sees it before.
/// </summary>
public sealed class FadeOutActivity(Group canvasGroup, params Canvas[] activityTargets) : SceneActivity
{
    private const float FadeIn = 0.05f;
    private const float FadeOut = 0.15f;
    private const double IntoSight = 0.22;
    private const float Rise = 40;

    private Tween? _sight;

    /// <summary>Seconds during which nothing is seen of it yet. What is over by then was never worth a word.</summary>
    public double Patience { get; init; }

    public override void SetActivity(bool value, Action? onComplete = null, bool immediately = false)
    {
        if (!BeginChange())
            return;
        _sight?.Stop();
        if (value)
            SwitchCanvases(true);
        var alpha = value ? 1f : 0f;
        if (immediately)
        {
            Come(1);
            canvasGroup.SetAlphaAndRaycast(alpha);
            SwitchCanvases(value);
            ReportAtOnce(onComplete);
            return;
        }
        if (value)
            Come(0);
        // What is about to go can't be pressed any more, even in this very frame.
        canvasGroup.TakesInput = false;
        Animate(Tweening.Of(Node, () => canvasGroup.Alpha, canvasGroup.SetAlphaAndRaycast, alpha, value ? FadeIn : FadeOut).Ease(Ease.Linear).Ended(() =>
        {
            SwitchCanvases(value);
            if (value)
                _sight = Tweening.Of(Node, () => canvasGroup.Sight, Come, 1, IntoSight).Delay(Patience).Ease(Ease.OutCubic);
            onComplete?.Invoke();
        }));
    }

    private void Come(float sight)
    {
        canvasGroup.Sight = sight;
        foreach (var canvas in activityTargets)
            canvas.Rise = (1 - sight) * Rise;
    }

    private void SwitchCanvases(bool shown)
    {
        foreach (var canvas in activityTargets)
            canvas.Shown = shown;
    }
}

namespace Core;

/// <summary>A quick fade. Only a scene that is wholly there takes touches.</summary>
public sealed class FadeOutActivity(Group canvasGroup, params Canvas[] activityTargets) : SceneActivity
{
    private const float FadeIn = 0.05f;
    private const float FadeOut = 0.15f;

    public override void SetActivity(bool value, Action? onComplete = null, bool immediately = false)
    {
        if (!BeginChange())
            return;
        if (value)
            SwitchCanvases(true);
        var alpha = value ? 1f : 0f;
        if (immediately)
        {
            canvasGroup.SetAlphaAndRaycast(alpha);
            SwitchCanvases(value);
            ReportAtOnce(onComplete);
            return;
        }
        // What is about to go can't be pressed any more, even in this very frame.
        canvasGroup.TakesInput = false;
        Animate(Tweening.Of(Node, () => canvasGroup.Alpha, canvasGroup.SetAlphaAndRaycast, alpha, value ? FadeIn : FadeOut).Ended(() =>
        {
            SwitchCanvases(value);
            onComplete?.Invoke();
        }));
    }

    private void SwitchCanvases(bool shown)
    {
        foreach (var canvas in activityTargets)
            canvas.Shown = shown;
    }
}

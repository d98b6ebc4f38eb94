namespace Core;

/// <summary>A popup that springs up over a blurred picture of what lies behind it.</summary>
public class PopupActivity(Node scaleTarget, Group canvasGroup, BlurredBackground? blurBack = null) : SceneActivity
{
    private const float PopIn = 0.2f;
    private const float FadeOut = 0.15f;
    private const float Overshoot = 1.05f;
    private const float OvershootShare = 0.85f;

    /// <summary>Lets something spring up from nothing, a little too far at first.</summary>
    internal static Timeline Spring(Node target, float seconds)
    {
        target.Scale = Vector2.Zero;
        return new Timeline()
            .Then(target.ScaleTo(Overshoot, seconds * OvershootShare))
            .Then(target.ScaleTo(1, seconds * (1 - OvershootShare)));
    }

    public override void SetActivity(bool value, Action? onComplete = null, bool immediately = false)
    {
        if (!BeginChange())
            return;
        // The backdrop is a picture of all that lies below, taken once the popup's place is settled.
        if (value)
            SwitchCanvas(canvasGroup.Node, true);
        SetBlur(value, immediately);
        if (value)
            Show(onComplete, immediately);
        else
            Hide(onComplete, immediately);
    }

    protected virtual void SetBlur(bool value, bool immediately) => blurBack?.Switch(value, immediately);

    private void Show(Action? onComplete, bool immediately)
    {
        canvasGroup.SetAlphaAndRaycast(1);
        if (immediately)
        {
            scaleTarget.Scale = Vector2.One;
            ReportAtOnce(onComplete);
            return;
        }
        var ready = canvasGroup.Node.Above<Canvas>() is { } canvas ? BeReady(canvas) : Task.CompletedTask;
        var spring = Spring(scaleTarget, PopIn).On(Node).Ended(() => onComplete?.Invoke());
        Animate(spring);
        if (!ready.IsCompleted)
            SpringWhen(ready, spring.Paused()).Detach();
    }

    private static async Task SpringWhen(Task ready, Tween spring)
    {
        await ready;
        if (!spring.IsOver)
            spring.Play();
    }

    private void Hide(Action? onComplete, bool immediately)
    {
        scaleTarget.Scale = Vector2.One;
        if (immediately)
        {
            canvasGroup.SetAlphaAndRaycast(0);
            SwitchCanvas(canvasGroup.Node, false);
            ReportAtOnce(onComplete);
            return;
        }
        // What is about to go can't be pressed any more, even in this very frame.
        canvasGroup.TakesInput = false;
        Animate(Tweening.Of(Node, () => canvasGroup.Alpha, canvasGroup.SetAlphaAndRaycast, 0, FadeOut).From(1).Ended(() =>
        {
            SwitchCanvas(canvasGroup.Node, false);
            onComplete?.Invoke();
        }));
    }
}

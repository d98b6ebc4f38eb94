namespace Core;

/// <summary>A popup that springs up over a blurred picture of what lies behind it.</summary>
public class PopupActivity(Node scaleTarget, Group canvasGroup, BlurredBackground? blurBack = null) : SceneActivity
{
    private const float PopIn = 0.2f;
    private const float FadeOut = 0.15f;
    private const float Overshoot = 1.05f;
    private const float OvershootShare = 0.85f;

    private bool _isHidden;

    public override void SetActivity(bool value, Action? onComplete = null, bool immediately = false)
    {
        if (!BeginChange())
            return;
        // The backdrop is a picture of all that lies below, taken once the popup's place is settled.
        if (value)
            canvasGroup.Node.Above<Canvas>()?.Raise();
        SetBlur(value, immediately);
        if (value)
            Show(onComplete, immediately);
        else
            Hide(onComplete, immediately);
    }

    protected virtual void SetBlur(bool value, bool immediately)
    {
        if (blurBack == null)
            return;
        if (value)
            blurBack.Show();
        else if (immediately)
            blurBack.HideInstantly();
        else
            blurBack.Hide();
    }

    private void Show(Action? onComplete, bool immediately)
    {
        _isHidden = false;
        canvasGroup.SetAlphaAndRaycast(1);
        if (immediately)
        {
            scaleTarget.Scale = Vector2.One;
            ReportAtOnce(onComplete);
            return;
        }
        scaleTarget.Scale = Vector2.Zero;
        Animate(new Timeline()
            .Then(scaleTarget.ScaleTo(Overshoot, PopIn * OvershootShare))
            .Then(scaleTarget.ScaleTo(1, PopIn * (1 - OvershootShare)))
            .On(Node).Ended(() => onComplete?.Invoke()));
    }

    private void Hide(Action? onComplete, bool immediately)
    {
        // Asked twice, it must not flash up again to fade once more.
        var alpha = _isHidden ? 0 : 1;
        _isHidden = true;
        canvasGroup.SetAlphaAndRaycast(alpha);
        scaleTarget.Scale = Vector2.One;
        if (immediately)
        {
            canvasGroup.SetAlphaAndRaycast(0);
            ReportAtOnce(onComplete);
            return;
        }
        Animate(Tweening.Of(Node, () => canvasGroup.Alpha, canvasGroup.SetAlphaAndRaycast, 0, FadeOut).Ended(() => onComplete?.Invoke()));
    }
}

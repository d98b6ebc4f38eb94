namespace Components.Common;

/// <summary>How one section of an information page grows into place.</summary>
/// <param name="StartTime">Seconds after the page has begun to appear.</param>
public sealed record HowItWorksSectionAnimationView(Node Target, float StartTime, float Duration, Ease AnimationCurve)
{
    public float InitialScale { get; init; }
    public float FinalScale { get; init; } = 1;

    public void SetInitialValues() => Target.Scale = new Vector2(InitialScale);
    public void SetFinalValues() => Target.Scale = new Vector2(FinalScale);
    public Tween GetAnimation() => Target.ScaleTo(FinalScale, Duration).Ease(AnimationCurve);
}

/// <summary>An information page whose sections appear one after another over a darkened screen.</summary>
public sealed class HowItWorksActivity(Group canvasGroup, Image? tintBack, params HowItWorksSectionAnimationView[] animationTargets) : SceneActivity
{
    private const float FadeOut = 0.18f;
    private const float TintFade = 0.16f;

    private Tween? _tintFadeTween;

    public float TintIntensity { get; init; } = 0.7f;

    public override void SetActivity(bool value, Action? onComplete = null, bool immediately = false)
    {
        if (!BeginChange())
            return;
        _tintFadeTween?.Stop(StopAt.End);
        if (value)
            SwitchCanvas(canvasGroup.Node, true);
        if (immediately)
        {
            SetActivityInstant(value);
            ReportAtOnce(onComplete);
            return;
        }
        foreach (var section in animationTargets)
            if (value)
                section.SetInitialValues();
            else
                section.SetFinalValues();
        SetBlur(value);
        var sequence = new Timeline();
        if (value)
        {
            canvasGroup.Alpha = 1;
            foreach (var section in animationTargets)
                sequence.At(section.StartTime, section.GetAnimation());
        }
        else
        {
            sequence.Then(canvasGroup.FadeTo(0, FadeOut).Ease(Ease.OutSine));
        }
        Animate(sequence.On(Node).Ended(() =>
        {
            Finish(value);
            onComplete?.Invoke();
        }));
    }

    private void SetBlur(bool value)
    {
        if (tintBack == null)
            return;
        _tintFadeTween?.Stop();
        _tintFadeTween = Tweening.Of(tintBack.Node, () => tintBack.Alpha, SetTint, value ? TintIntensity : 0, TintFade).From(value ? 0 : TintIntensity);
    }

    private void SetActivityInstant(bool value)
    {
        SetTint(value ? TintIntensity : 0);
        canvasGroup.Alpha = value ? 1 : 0;
        Finish(value);
        foreach (var section in animationTargets)
            if (value)
                section.SetFinalValues();
            else
                section.SetInitialValues();
    }

    private void Finish(bool value)
    {
        canvasGroup.Interactable = value;
        SwitchCanvas(canvasGroup.Node, value);
    }

    private void SetTint(float alpha)
    {
        if (tintBack != null)
            tintBack.Colour = Colour.Black.Fade(alpha);
    }
}

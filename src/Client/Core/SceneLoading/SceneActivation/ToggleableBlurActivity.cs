namespace Core;

/// <summary>A popup that can be told to stand before a plain backdrop instead of the blurred screen.</summary>
public sealed class ToggleableBlurActivity(Node scaleTarget, Group canvasGroup, BlurredBackground blurBack, Node spriteBackground)
    : PopupActivity(scaleTarget, canvasGroup, blurBack)
{
    private bool _useBlur = true;

    [Inject]
    public void Construct(Container container)
    {
        container.Signals.On<SetBlurForSceneSignal>(signal =>
        {
            if (signal.SceneName == container.Name)
                _useBlur = signal.Enable;
        }).RegisterTo(Life);
    }

    protected override void SetBlur(bool value, bool immediately)
    {
        base.SetBlur(value && _useBlur, immediately);
        spriteBackground.Active = value && !_useBlur;
    }
}

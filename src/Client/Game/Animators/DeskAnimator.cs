namespace GameUI;

/// <summary>Lets the table shine in the local player's turn, and rest in the opponent's.</summary>
public sealed class DeskAnimator(Image deskTexture, Image lightTexture)
{
    private static readonly AnimationSettingsWithValueFromTo<Colour> _colorAnimationSettings = new(0, 0.4f, TablePlates.Resting, Colour.White, Ease.InOutSine);
    private static readonly AnimationSettingsWithValueFromTo<Colour> _colorLightAnimationSettings = new(0, 0.4f, Colour.Clear, Colour.White, Ease.InOutSine);

    private Tween? _transition;

    public void AnimateDeskActivity(bool setActive)
    {
        _transition?.Stop();
        _transition = new Timeline()
            .At(_colorAnimationSettings.Start, Tint(deskTexture, _colorAnimationSettings, setActive))
            .At(_colorLightAnimationSettings.Start, Tint(lightTexture, _colorLightAnimationSettings, setActive))
            .On(deskTexture.Node);
    }

    private static Tween Tint(Image image, AnimationSettingsWithValueFromTo<Colour> settings, bool active) =>
        image.ColourTo(active ? settings.ValueTo : settings.ValueFrom, settings.Duration).Ease(settings.Curve);
}

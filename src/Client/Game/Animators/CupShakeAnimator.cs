using TableSettings = GameLogic.Settings.AnimationSettings;

namespace GameUI;

/// <summary>Shakes the cup before a throw.</summary>
public sealed class CupShakeAnimator(CupShakeAnimator.Settings settings, TableSettings animation, CupView cup, CupChangeAnimator change)
{
    private const double TipTime = 0.13;
    private const double BackTime = 0.5;

    /// <summary>So gently it moves while the server is asked for the dice.</summary>
    private const float RattleShare = 0.35f;

    /// <summary>How far it tips towards the felt while the dice leave it.</summary>
    private const float TipAngle = 34;

    private Tween? _move;

    public event Action? AnimationCompleted;

    public void Animate()
    {
        if (animation.UseInstantAnimation)
        {
            AnimationCompleted?.Invoke();
            return;
        }
        ResetObject();
        _move = cup.Shake(settings.ShakeDuration, settings.ShakeStrength, settings.ShakeVibrato, settings.ShakeRandomness)
            .Ended(() => AnimationCompleted?.Invoke());
    }

    /// <summary>Moves from the press on, until it is known what will be thrown.</summary>
    public void Rattle()
    {
        if (animation.UseInstantAnimation)
            return;
        ResetObject();
        _move = cup.Shake(settings.ShakeDuration, settings.ShakeStrength * RattleShare, settings.ShakeVibrato, settings.ShakeRandomness).Ended(Rattle);
    }

    /// <summary>Pours the dice out and stands up again.</summary>
    public void Tip()
    {
        if (animation.UseInstantAnimation)
            return;
        ResetObject();
        _move = new Timeline()
            .Then(cup.TurnTo(TipAngle, TipTime).Ease(Ease.OutQuad))
            .Then(cup.TurnTo(settings.DefaultAngle, BackTime).Ease(Ease.OutBack));
    }

    /// <summary>The pose at rest.</summary>
    public void ResetObject()
    {
        change.Finish();
        _move?.Stop();
        cup.LocalRotation = settings.DefaultAngle;
        cup.LocalPosition = cup.DefaultPosition;
    }

    /// <param name="ShakeDuration">In seconds.</param>
    /// <param name="ShakeStrength">Degrees to each side.</param>
    /// <param name="ShakeVibrato">Number of swings.</param>
    /// <param name="ShakeRandomness">How uneven they are, in degrees.</param>
    /// <param name="DefaultAngle">At rest.</param>
    public sealed record Settings(float ShakeDuration, float ShakeStrength, int ShakeVibrato, float ShakeRandomness, float DefaultAngle);
}

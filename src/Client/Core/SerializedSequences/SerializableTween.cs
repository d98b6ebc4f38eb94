namespace Core.SerializedSequences;

public enum AnimationType { Move = 0, Scale = 1, Fade = 2, Rotate = 3, AnchorMove = 4, ShineFactor = 10 }

/// <summary>On which part of its node an animation works.</summary>
public enum AnimationTargetType { None = 0, Transform = 1, Image = 2, CanvasGroup = 4, RectTransform = 8, Shine = 1024 }

/// <summary>One movement within a described animation.</summary>
public sealed record SerializableTween
{
    public required Node Target { get; init; }
    public required AnimationType AnimationType { get; init; }

    /// <summary>A fade works on the image, or else on the group.</summary>
    public AnimationTargetType AnimationTargetType { get; init; }

    /// <summary>Seconds after the whole has begun.</summary>
    public float InjectionTime { get; init; }
    public float Duration { get; init; }
    public Ease EasingCurve { get; init; } = Ease.Linear;
    public float FinalFadeValue { get; init; }
    public float FinalShineValue { get; init; }

    /// <summary>A place or a scale; of a turn, z in degrees.</summary>
    public Vector3 FinalVector3 { get; init; }

    /// <summary>The place counts from the parent, not from the middle of the window.</summary>
    public bool LocalValues { get; init; }

    public Tween? GetTweenAnimation() => AnimationType switch
    {
        AnimationType.Move => LocalValues ? Target.MoveLocal(Place, Duration) : Target.MoveWorld(Place, Duration),
        AnimationType.Scale => Target.ScaleTo(Place, Duration),
        AnimationType.Fade => GetFadeAnimation(),
        AnimationType.Rotate => Target.TurnTo(FinalVector3.Z, Duration),
        AnimationType.AnchorMove => Target.MoveTo(Place, Duration),
        AnimationType.ShineFactor => Target.Need<Shine>().DoEffectFactor(FinalShineValue, Duration),
        _ => null,
    } is { } tween ? tween.Ease(EasingCurve) : null;

    private Vector2 Place => new(FinalVector3.X, FinalVector3.Y);

    private Tween GetFadeAnimation()
    {
        if (AnimationTargetType != AnimationTargetType.Image)
            return Target.Need<Group>().FadeTo(FinalFadeValue, Duration);
        var image = Target.Need<Image>();
        return Tweening.Of(Target, () => image.Alpha, alpha => image.Alpha = alpha, FinalFadeValue, Duration);
    }
}

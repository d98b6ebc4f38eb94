namespace Core.SerializedSequences;

/// <summary>How a node stands before a described animation begins. What isn't given stays as it is.</summary>
public sealed record SerializableInitialValues
{
    public required Node Target { get; init; }

    /// <summary>Whether the fade is the image's or the group's.</summary>
    public AnimationTargetType AnimationTargetType { get; init; }
    public float? InitialFadeValue { get; init; }
    public Vector2? InitialPosition { get; init; }

    /// <summary>Degrees.</summary>
    public float? InitialRotation { get; init; }
    public Vector2? InitialScale { get; init; }
    public float? InitialEffectFactorValue { get; init; }

    /// <summary>The place counts from the parent, not from the middle of the window.</summary>
    public bool LocalValues { get; init; } = true;

    public void SetInitialValues()
    {
        if (InitialFadeValue is { } alpha)
        {
            if (AnimationTargetType == AnimationTargetType.Image)
                Target.Need<Image>().Alpha = alpha;
            else if (AnimationTargetType == AnimationTargetType.CanvasGroup)
                Target.Need<Group>().Alpha = alpha;
        }
        if (InitialPosition is { } place)
        {
            if (LocalValues)
                Target.Local = place;
            else
                Target.World = place;
        }
        if (InitialRotation is { } angle)
            Target.Angle = angle;
        if (InitialScale is { } scale)
            Target.Scale = scale;
        if (InitialEffectFactorValue is { } factor)
            Target.Need<Shine>().Factor = factor;
    }
}

namespace Components.Common;

/// <summary>One piece of a view's animation: when it begins there, how long it takes, and on what way.</summary>
public readonly record struct AnimationSettings(float Start, float Duration, Ease Curve);

/// <inheritdoc cref="AnimationSettings"/>
public readonly record struct AnimationSettingsWithValue<T>(float Start, float Duration, T Value, Ease Curve);

/// <inheritdoc cref="AnimationSettings"/>
public readonly record struct AnimationSettingsWithValueFromTo<T>(float Start, float Duration, T ValueFrom, T ValueTo, Ease Curve);

namespace Core.SerializedSequences;

/// <param name="InjectionTime">Seconds after the whole has begun.</param>
public sealed record SerializableTweenAction(float InjectionTime, Action InvokedEvent);

/// <summary>An animation that is described rather than programmed: first values, timed movements and timed calls.</summary>
public sealed class SerializedSequence : Component
{
    private Timeline? _innerSequence;

    public IReadOnlyList<SerializableInitialValues> InitialValues { get; init; } = [];
    public IReadOnlyList<SerializableTween> Tweens { get; init; } = [];
    public IReadOnlyList<SerializableTweenAction> TweenActions { get; init; } = [];

    /// <summary>How often, or <see cref="Tween.Endless"/>.</summary>
    public int LoopsCount { get; init; } = 1;
    public Ease SequenceCurve { get; init; } = Ease.Linear;

    public void SetInitialValues()
    {
        foreach (var values in InitialValues)
            values.SetInitialValues();
    }

    /// <summary>Builds it, paused, in place of the one before, which stops where it is.</summary>
    public Timeline GetAnimation()
    {
        StopAnimation();
        var sequence = new Timeline();
        foreach (var tween in Tweens)
            if (tween.GetTweenAnimation() is { } animation)
                sequence.At(tween.InjectionTime, animation);
        foreach (var action in TweenActions)
            sequence.Call(action.InjectionTime, action.InvokedEvent);
        sequence.Ease(SequenceCurve).Loop(LoopsCount).On(Node).Paused();
        return _innerSequence = sequence;
    }

    /// <summary>From the first values.</summary>
    public void PlayAnimation()
    {
        StopAnimation();
        SetInitialValues();
        GetAnimation().Play();
    }

    public void StopAnimation() => _innerSequence?.Stop();
}

/// <summary>Plays a described animation whenever its node is on, from wherever its nodes then are.</summary>
public sealed class SerializedSequenceMonoStarter(SerializedSequence sequence) : Component
{
    protected override void On() => sequence.GetAnimation().Play();
    protected override void Off() => sequence.StopAnimation();
}

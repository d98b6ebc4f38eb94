namespace Components.Common;

/// <summary>A popup that a sequence shows by itself and waits for.</summary>
public sealed class ManualPopupScalerActivity(Node scaleTarget) : Component
{
    private const float AppearanceDuration = 0.2f;

    private Tween? _internalSequence;

    /// <summary>Ends when it is shown; it hides at once. Cancelling leaves it as it is.</summary>
    public async Task SetActivity(bool value, bool immediately, CancellationToken token)
    {
        if (Fade(value, immediately ? 0 : AppearanceDuration) is not { } sequence)
            return;
        using var life = Token.Link(token, Life);
        await sequence.Done(life.Token);
    }

    private Timeline? Fade(bool activate, float duration)
    {
        _internalSequence?.Stop(StopAt.End);
        _internalSequence = null;
        if (!activate || duration <= 0)
        {
            scaleTarget.Scale = new Vector2(activate ? 1 : 0);
            return null;
        }
        var sequence = PopupActivity.Spring(scaleTarget, duration);
        _internalSequence = sequence.On(Node);
        return sequence;
    }
}

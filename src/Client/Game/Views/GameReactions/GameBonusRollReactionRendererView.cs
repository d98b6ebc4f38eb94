namespace GameUI;

/// <summary>Is delighted with a bonus roll, and can't keep still as long as it waits.</summary>
public sealed class GameBonusRollReactionRendererView(
    Puppet figure,
    string animationNameShow,
    string animationNameIdle,
    string animationNameHide,
    float delayInSeconds,
    float idleDelayInSeconds) : ReactionFigure(figure)
{
    private CancellationTokenSource? _idleAnimationTokenSource;

    /// <param name="topToken">Ends the idle movements, which outlive this call.</param>
    public async Task RunAnimation(bool show, CancellationToken token, CancellationToken topToken)
    {
        if (show)
            ResetSkeletonAnimation();
        else
            StopIdling();
        await Clock.Seconds(delayInSeconds, token);
        await Play(show ? animationNameShow : animationNameHide, token);
        if (!show)
        {
            ResetSkeletonAnimation();
            return;
        }
        StopIdling();
        _idleAnimationTokenSource = Token.Link(Life, topToken);
        DelayedIdleAnimation(_idleAnimationTokenSource.Token).Detach();
    }

    public async Task DelayedIdleAnimation(CancellationToken token)
    {
        while (!token.IsCancellationRequested)
        {
            await Clock.Seconds(idleDelayInSeconds, token);
            await Play(animationNameIdle, token);
        }
    }

    public override void ResetSkeletonAnimation()
    {
        base.ResetSkeletonAnimation();
        StopIdling();
    }

    private void StopIdling() => Token.End(ref _idleAnimationTokenSource);
}

namespace GameUI;

/// <summary>Greets a combination that was rolled.</summary>
public sealed class GameRollReactionRendererView(Puppet figure, string animationName, float delayInSeconds) : ReactionFigure(figure)
{
    public async Task RunAnimation(CancellationToken token)
    {
        ResetSkeletonAnimation();
        await Clock.Seconds(delayInSeconds, token);
        await Play(animationName, token);
        ResetSkeletonAnimation();
    }
}

namespace GameUI;

/// <summary>Feels with whoever has lost a roll, until that is settled.</summary>
public sealed class GameDobrixReactionRendererView(Puppet figure, string animationNameShow, string animationNameHide, float delayInSeconds) : ReactionFigure(figure)
{
    public async Task RunAnimation(bool show, CancellationToken token)
    {
        if (show)
        {
            ResetSkeletonAnimation();
            await Clock.Seconds(delayInSeconds, token);
            await Play(animationNameShow, token);
        }
        else
        {
            await Play(animationNameHide, token);
            ResetSkeletonAnimation();
        }
    }
}

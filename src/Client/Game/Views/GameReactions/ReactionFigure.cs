namespace GameUI;

/// <summary>A figure that is seen only while it acts: its animations begin and end empty.</summary>
public abstract class ReactionFigure(Puppet figure) : Component
{
    protected Puppet Figure => figure;
    protected static Clock Clock => GameLoop.Current.Clock;

    public virtual void ResetSkeletonAnimation() => Figure.Shown = false;

    protected override void On() => ResetSkeletonAnimation();
    protected override void Start() => ResetSkeletonAnimation();

    /// <summary>Plays it once, to its end. The last pose stays.</summary>
    protected async Task Play(string animation, CancellationToken token)
    {
        Figure.Shown = true;
        Figure.Play(animation);
        await Clock.Seconds(Figure.Length(animation), token);
    }
}

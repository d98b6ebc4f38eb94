namespace Game.LeaveGamePopup.View;

/// <summary>A place for one of the things that are at stake.</summary>
public abstract class LeaveGameRewardViewAbstract : Component
{
    protected IIconsSpriteProvider iconsSpriteProvider = null!;

    [Inject]
    public void Construct(IIconsSpriteProvider icons) => iconsSpriteProvider = icons;

    public virtual void SetReward(IReward reward) { }

    public virtual void ResetView() { }
}

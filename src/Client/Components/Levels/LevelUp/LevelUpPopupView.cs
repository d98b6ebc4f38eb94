namespace Components.LevelUp;

public sealed class LevelUpPopupView(Label levelCaption, RewardRow rewards, RequestAnimatedButton collectButton, LevelUpAnimation levelUpAnimation) : Component
{
    private int _level;

    public PushButton Collect => collectButton.Button;

    public RequestAnimatedButton.ButtonStates CollectButtonState
    {
        get => collectButton.State;
        set => collectButton.State = value;
    }

    public void Setup(int level, IReadOnlyList<IReward> gifts)
    {
        _level = level;
        rewards.Setup(gifts);
        levelUpAnimation.Prepare();
    }

    /// <summary>The star comes with the old number; the new one stands there when it hits its place.</summary>
    public Timeline PlayShowAnimation()
    {
        levelCaption.Number(_level - 1);
        return levelUpAnimation.PlayShowAnimation().Call(LevelUpAnimation.Hits, () => levelCaption.Number(_level));
    }
}

namespace Game.LeaveGamePopup.View;

/// <summary>An amount, with the picture of its kind.</summary>
public sealed class LeaveGameRewardViewLeaveGameRewardViewAbstract(Image commonImage, Label rewardDescription) : LeaveGameRewardViewAbstract
{
    private static readonly TimeSpan _longestWait = TimeSpan.FromSeconds(10);

    public override void SetReward(IReward reward)
    {
        commonImage.Node.Active = true;
        iconsSpriteProvider.SetIconBig(commonImage, reward.RewardType, Life, _longestWait).Detach();
        rewardDescription.Number(reward.Value);
    }
}

namespace Game.LeaveGamePopup.View;

/// <summary>An amount, with the picture of its kind.</summary>
public sealed class LeaveGameRewardViewLeaveGameRewardViewAbstract(Image commonImage, Label rewardDescription) : LeaveGameRewardViewAbstract
{
    public override void SetReward(IReward reward)
    {
        commonImage.Node.Active = true;
        iconsSpriteProvider.SetIconBig(commonImage, reward.RewardType, Life, IIconsSpriteProvider.Patience).Detach();
        rewardDescription.Number(reward.Value);
    }
}

namespace Game.LeaveGamePopup.View;

/// <summary>An amount, with the picture of its kind.</summary>
public sealed class LeaveGameRewardViewLeaveGameRewardViewAbstract(Image commonImage, Label rewardDescription) : LeaveGameRewardViewAbstract
{
    private static readonly TimeSpan _longestWait = TimeSpan.FromSeconds(10);

    public override void SetReward(IReward reward)
    {
        commonImage.Node.Active = true;
        SetupDefaultReward(reward).Detach();
        rewardDescription.Number(reward.Value);
    }

    private async Task SetupDefaultReward(IReward reward)
    {
        commonImage.Shown = false;
        var icon = await iconsSpriteProvider.GetIconBig(reward.RewardType, Life, _longestWait);
        if (Life.IsCancellationRequested)
            return;
        commonImage.Sprite = icon;
        commonImage.Shown = true;
    }
}

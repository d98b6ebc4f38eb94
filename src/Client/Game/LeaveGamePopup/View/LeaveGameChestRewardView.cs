namespace Game.LeaveGamePopup.View;

/// <summary>A chest of the duel, with its name where there is room for it.</summary>
public sealed class LeaveGameChestRewardView(AdvancedSpriteLoader spriteLoader, Label? rewardDescription = null) : LeaveGameRewardViewAbstract
{
    public override void SetReward(IReward reward)
    {
        spriteLoader.Node.Active = true;
        spriteLoader.AssetName = ChestPictures.Of(reward.Name);
        UpdateChestName(reward);
    }

    public override void ResetView() => spriteLoader.Release();

    private void UpdateChestName(IReward reward)
    {
        if (rewardDescription != null)
            rewardDescription.Text = GameLoop.Current.Terms.Find(reward.Name + " chest")?.Replace(' ', '\n') ?? "";
    }
}

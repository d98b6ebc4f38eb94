using Protocol.Lobby;

namespace Components.FreeRewardPopup;

/// <summary>Takes over the steps that the server has set.</summary>
public sealed class HandleFreeRewardsSettingsCommand(FreeRewards freeRewards) : MessageCommand<LobbySettings>
{
    public override void Hear(LobbySettings settings)
    {
        freeRewards.Rewards.Clear();
        foreach (var step in settings.FreeRewards.Rewards)
            freeRewards.Rewards.Add(new FreeReward { RewardType = step.Type, Name = step.Name, Value = step.Value });
        freeRewards.UpdateStates();
    }
}

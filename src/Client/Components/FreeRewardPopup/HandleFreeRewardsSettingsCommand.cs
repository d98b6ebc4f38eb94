namespace Components.FreeRewardPopup;

/// <summary>Takes over the steps that the server has set.</summary>
public sealed class HandleFreeRewardsSettingsCommand(GetResponseCommand getResponse, FreeRewards freeRewards) : HandleResponseCommandRunnable(getResponse)
{
    protected override byte GetResponseCode() => NetworkCodes.Master.RiskAndDuelSetup;
    protected override GetResponseCommand.ResponseType GetResponseType() => GetResponseCommand.ResponseType.Event;

    protected override void Handle(Table response)
    {
        var settings = JsonSerialization.FromJson<FreeRewardsResponseData>(response.Get<string>(4));
        freeRewards.Rewards.Clear();
        foreach (var step in settings.Rewards)
            freeRewards.Rewards.Add(new FreeReward { RewardType = step.RewardType, Name = step.Name, Value = step.Value });
        freeRewards.UpdateStates();
    }

    private sealed record FreeRewardsResponseData([property: System.Text.Json.Serialization.JsonRequired] Reward[] Rewards);
}

using Components.FreeRewardPopup;

namespace Components.SystemMessage;

/// <summary>Congratulates on the free reward for which an advert was watched.</summary>
public sealed class ShowSystemMessageFreeRewardCommand(FreeRewards freeRewards, Signals signalBus) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        if (freeRewards.Rewards.ElementAtOrDefault(freeRewards.RewardIndex) is not { } reward)
            return ExecutionResult.Failure(FailureReason.NotFound);
        signalBus.Fire(SystemMessageConfigurationSignal.GetFreeReward(reward.RewardType, reward.Value));
        return ExecutionResult.Success;
    }
}

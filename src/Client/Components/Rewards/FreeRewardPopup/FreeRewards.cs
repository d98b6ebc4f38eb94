namespace Components.FreeRewardPopup;

public enum FreeRewardsState { Unavailable = 0, Resetting = 1, Ready = 2 }

public enum RewardState { Unavailable = 0, Ready = 1, Collected = 2 }

/// <summary>One step of the free rewards.</summary>
public sealed class FreeReward : Reward
{
    public Live<RewardState> RewardState { get; } = new();
}

/// <summary>Rewards for watching adverts, one after the other, until the row begins anew.</summary>
public sealed class FreeRewards(Clock clock)
{
    private readonly AutoStartingTimer _timer = new(clock) { TimeLeft = -1 };

    public LiveList<FreeReward> Rewards { get; } = new();

    /// <summary>Seconds until the first step can be had again.</summary>
    public int TimerToReset { get => _timer.TimeLeft; set => _timer.TimeLeft = value; }
    public ILive<int> TimerToResetReactive => _timer.TimeLeftReactive;
    public ILive<bool> IsTimerRunning => _timer.IsRunning;

    /// <summary>Index of the next step; -1 while nobody knows.</summary>
    public Live<int> CurrentLevel { get; } = new(-1);

    /// <summary>Index of the step for which an advert is being watched.</summary>
    public int RewardIndex { get; set; }
    public Live<FreeRewardsState> State { get; } = new();

    /// <summary>Marks each step by its place before, at or behind the next one. While the timer runs, none can be had.</summary>
    public void UpdateStates()
    {
        foreach (var (index, reward) in Rewards.Index())
            reward.RewardState.Value = TimerToReset > 0 || index > CurrentLevel.Value ? RewardState.Unavailable
                : index == CurrentLevel.Value ? RewardState.Ready : RewardState.Collected;
    }
}

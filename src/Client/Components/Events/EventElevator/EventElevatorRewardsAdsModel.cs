using Components.Shop;
using Protocol.Lobby;

namespace Components.Events.Elevator;

/// <summary>How far the player has come in the lift, and what waits on its floors.</summary>
public sealed class EventElevatorRewardsAdsModel(Clock clock)
{
    private readonly AutoStartingTimer _cooldown = new(clock);

    /// <summary>The lowest first. The reward of floor 1 has the index 0.</summary>
    public IReadOnlyList<IReward> LevelRewards { get; private set; } = [];
    public int LevelsCount => LevelRewards.Count;

    /// <summary>Floors reached; 0 on the ground.</summary>
    public int CurrentLevel { get; private set; }
    public bool IsAtTop => CurrentLevel >= LevelsCount;

    /// <summary>Buys all floors at once.</summary>
    public string ProductId { get; private set; } = "";

    /// <summary>Seconds until the next advert.</summary>
    public ILive<int> AdvertisementCooldownReactive => _cooldown.TimeLeftReactive;

    /// <summary>Rides that the server has told of.</summary>
    public int Rides { get; private set; }

    /// <summary>What the purchase saves: that is reckoned for all floors, and holds only as long as none has been reached.</summary>
    public string SavingIn(StoreCatalogue catalogue) => CurrentLevel == 0 && catalogue.ExtraOf(ProductId) is > 0 and var percent ? $"-{percent}%" : "";

    public void Set(ElevatorState state)
    {
        LevelRewards = [.. state.Floors.Select(floor => new Reward { RewardType = floor.Type, Name = floor.Name, Value = floor.Value })];
        (ProductId, CurrentLevel, _cooldown.TimeLeft) = (state.ProductId, state.Level, state.AdvertIn);
    }

    public void Set(ElevatorClimbed climbed)
    {
        Rides++;
        (CurrentLevel, _cooldown.TimeLeft) = (climbed.Level, climbed.AdvertIn);
    }
}

/// <summary>The lift has gone up, or not: the server says so after each advert.</summary>
public sealed class HandleEventElevatorLevelRewardCommand(EventElevatorRewardsAdsModel model) : MessageCommand<ElevatorClimbed>
{
    public override void Hear(ElevatorClimbed message) => model.Set(message);
}

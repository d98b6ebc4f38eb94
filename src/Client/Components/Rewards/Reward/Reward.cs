namespace Components.Common;

/// <summary>Something the player gets: what it is, which one, and how much of it.</summary>
public interface IReward
{
    RewardType RewardType { get; set; }

    /// <summary>Of the thing or of its picture: a chest's kind, "Shop/epic_cards".</summary>
    string? Name { get; set; }
    int Value { get; set; }
}

public class Reward : IReward
{
    public RewardType RewardType { get; set; }
    public string? Name { get; set; }
    public int Value { get; set; }

    public static Reward Of(Protocol.Settings.Reward told) => new() { RewardType = told.Type, Name = told.Name, Value = told.Value };

    public Reward Clone() => (Reward)MemberwiseClone();
}

/// <summary>A reward that can be watched.</summary>
public interface IRewardReactive
{
    ILive<RewardType> RewardType { get; }
    ILive<int> Value { get; }
}

public class ReactiveReward : IReward, IRewardReactive
{
    private readonly Live<RewardType> _rewardType = new();
    private readonly Live<int> _value = new();

    public RewardType RewardType { get => _rewardType.Value; set => _rewardType.Value = value; }
    public string? Name { get; set; }
    public int Value { get => _value.Value; set => _value.Value = value; }

    ILive<RewardType> IRewardReactive.RewardType => _rewardType;
    ILive<int> IRewardReactive.Value => _value;
}

/// <summary>For a friend who came by the player's invitation. A value above 0 waits to be claimed.</summary>
public interface IInvitationReward : IReward;

public sealed class InvitationReward : ReactiveReward, IInvitationReward;

using Protocol.Lobby;
using Protocol.Settings;

namespace Components.BattlePass;

/// <summary>The season that runs, or the last one while the player still collects in it, and how far he is.</summary>
public sealed class BattlePass(Clock clock)
{
    public Live<IReadOnlyList<BattlePassRewardRow>> Rewards { get; } = new([]);

    /// <summary>The season's name: the key of its text, and the beginning of its pictures' names.</summary>
    public Live<string> LoadableBundleAddress { get; } = new("");

    /// <summary>The golden track is open.</summary>
    public Live<bool> HasGoldenPass { get; } = new();
    public Live<PremiumPassTypes> PremiumPassType { get; } = new();
    public Live<int> Level { get; } = new();

    /// <summary>Points gathered on the level.</summary>
    public int CurrentLevelProgress { get; set; }

    /// <summary>Points that the level takes; below 0 on the last one.</summary>
    public int NextLevelRequirement { get; set; }
    public Live<int> ClaimableRewardsCount { get; } = new();

    /// <summary>Counts down what is left of the season.</summary>
    public AutoStartingTimer Timer { get; } = new(clock);
    public bool IsOver => Timer.TimeLeft <= 0;

    /// <summary>False from the moment in which the player has left an ended season until the next one is known.</summary>
    public bool IsSeasonDataAvailable { get; set; }

    /// <summary>-1 after the season was set up anew.</summary>
    public int LastLevelSeenByPlayer { get; set; } = -1;

    /// <summary>Somebody has promised the passes; the season's screen shows them as soon as it is there.</summary>
    public bool ShouldShowBattlePassOffer { get; set; }

    /// <summary>An advert can be watched for points.</summary>
    public bool AdPointsActive { get; set; }
    public bool IsRewardClaimInProgress { get; set; }

    /// <summary>The reward that the open popup is about.</summary>
    public BattlePassReward? Shown { get; set; }
    public BattlePassReward? LatestClaimedReward { get; set; }

    public string ProductId { get; private set; } = "";
    public string EliteProductId { get; private set; } = "";
    public IReadOnlyDictionary<string, decimal> Prices { get; private set; } = new Dictionary<string, decimal>();
    public IReadOnlyDictionary<string, decimal> ElitePrices { get; private set; } = new Dictionary<string, decimal>();

    public void Setup(SeasonPass season)
    {
        (ProductId, Prices) = (season.BundleId, season.Prices);
        (EliteProductId, ElitePrices) = (season.EliteBundleId, season.ElitePrices);
        LastLevelSeenByPlayer = -1;
        LoadableBundleAddress.Value = season.MainScreenElementAddress;
        Rewards.Value = [.. season.Rows.Select(BattlePassRewardRow.Of)];
        UpdateClaimableCount();
    }

    public void UpdateClaimableCount() => ClaimableRewardsCount.Value = Rewards.Value.Sum(row =>
        row.FreeRewards.Concat(row.GoldRewards).Count(reward => CanClaim(row, reward)));

    public bool CanClaim(BattlePassRewardRow row, BattlePassReward reward) =>
        !reward.IsClaimed && row.Level <= Level.Value && (HasGoldenPass.Value || !reward.IsGolden);

    /// <summary>The reward as the rows hold it now: the server may have told them anew since it was shown.</summary>
    public BattlePassReward Current(BattlePassReward reward) =>
        Rewards.Value.SelectMany(row => row.FreeRewards.Concat(row.GoldRewards)).FirstOrDefault(one => one.Id == reward.Id) ?? reward;

    /// <summary>Null for a reward of another season.</summary>
    public BattlePassRewardRow? FindRewardLine(BattlePassReward? reward) =>
        reward == null ? null : Rewards.Value.FirstOrDefault(row => row.FreeRewards.Contains(reward) || row.GoldRewards.Contains(reward));

    /// <summary>Place of the last row that a level opens; -1 before the first.</summary>
    public int LargestOpenRewardIndexFromLevel(int level) => Rewards.Value.Count(row => row.Level <= level) - 1;
}

/// <summary>What a level of the season brings.</summary>
/// <param name="AdDobrixPoints">Points that an advert brings on the way to it.</param>
public sealed record BattlePassRewardRow(int Level, IReadOnlyList<BattlePassReward> FreeRewards, IReadOnlyList<BattlePassReward> GoldRewards, int AdDobrixPoints)
{
    /// <summary>The one of its rewards that can be had in this season alone.</summary>
    public BattlePassReward? Exclusive => FreeRewards.Concat(GoldRewards).LastOrDefault(reward => reward.IsExclusive);

    public static BattlePassRewardRow Of(SeasonRow row) =>
        new(row.Level, [.. row.FreeRewards.Select(one => new BattlePassReward(one, isGolden: false))], [.. row.GoldRewards.Select(one => new BattlePassReward(one, isGolden: true))], row.AdvertPoints);
}

public sealed class BattlePassReward(SeasonReward told, bool isGolden) : IReward
{
    public int Id => told.Id;
    public RewardType RewardType { get; set; } = told.Type;
    public string? Name { get; set; } = told.Name;
    public int Value { get; set; } = told.Value;
    public bool IsExclusive => told.Exclusive;
    public bool IsClaimed { get; set; } = told.Claimed;

    /// <summary>It lies on the golden track.</summary>
    public bool IsGolden => isGolden;

    /// <summary>The key of what it is called: a cup by its own name, gold as gold.</summary>
    public string Term => RewardType switch
    {
        RewardType.Cup => $"cp/{Key}",
        RewardType.Dice => $"dc/{Key}",
        RewardType.Chest => $"{Key} chest",
        _ => $"rewards/{RewardType}",
    };

    /// <summary>Where its body can be had; null for what can't be turned in the hand.</summary>
    public string? Model => RewardType switch
    {
        RewardType.Cup => $"CupModel/{Key}",
        RewardType.Dice => $"DiceModel/{Key}",
        _ => null,
    };

    private string Key => (Name ?? "").Split('/')[^1];
}

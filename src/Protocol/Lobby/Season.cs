namespace Protocol.Lobby;

/// <summary>How far the player is in the season pass. It follows <see cref="SeasonNews"/>, and comes whenever something of it has changed.</summary>
/// <param name="HasGoldenPass">The golden track is open to him, whichever pass he bought.</param>
/// <param name="TimeLeft">Seconds; 0 when the season is over and waits until he has collected its rewards.</param>
/// <param name="LevelProgress">Points gathered on the level.</param>
/// <param name="NextLevelRequirement">Points that the level takes; below 0 on the last one.</param>
/// <param name="HasAdvert">An advert can be watched for points.</param>
[Event(NetworkCodes.Master.BattlePassInfo)]
public sealed record SeasonState(
    bool HasGoldenPass = false,
    int TimeLeft = 0,
    int Level = 0,
    int LevelProgress = 0,
    int NextLevelRequirement = 0,
    PremiumPassTypes Pass = PremiumPassTypes.None,
    bool HasAdvert = false);

public enum PremiumPassTypes
{
    None = 0,

    /// <summary>The golden pass.</summary>
    Premium = 1,

    /// <summary>The elite pass, which also doubles chips and power dice of the free track.</summary>
    ExtendedPremium = 2,
}

[Request(NetworkCodes.Master.ClaimBattlePassReward)]
public sealed record ClaimSeasonReward(int Id);

/// <summary>What the player was given is told by <see cref="ShopRewards"/>, or a chest opens. After a refusal the season comes anew.</summary>
[Answer(NetworkCodes.Master.ClaimBattlePassReward)]
public sealed record SeasonRewardClaimed(bool IsGranted);

/// <summary>The player has left a season that is over, with or without its last rewards: the next one comes.</summary>
[Request(NetworkCodes.Master.SkipBattlePass)]
public sealed record LeaveSeason;

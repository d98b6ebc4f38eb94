using Protocol.Settings;

namespace Protocol.Lobby;

[Request(NetworkCodes.Master.EventRollingOfferInfo)]
public sealed record AskForEndlessPosition;

/// <param name="Index">Of the gift that the player may take now.</param>
/// <param name="TimeLeft">Seconds until the event ends.</param>
[Answer(NetworkCodes.Master.EventRollingOfferInfo)]
public sealed record EndlessPosition([AnyWidth] int Index, [AnyWidth] int TimeLeft);

[Request(NetworkCodes.Master.EventRollingOfferConfig)]
public sealed record AskForEndlessRewards;

[Answer(NetworkCodes.Master.EventRollingOfferConfig)]
public sealed record EndlessRewardsNews([Json] EndlessRewardsConfig Config);

/// <summary>Takes the free gift at the player's position.</summary>
[Request(NetworkCodes.Master.EventRollingOfferClaimFreeReward)]
public sealed record ClaimEndlessReward;

[Answer(NetworkCodes.Master.EventRollingOfferClaimFreeReward)]
public sealed record EndlessRewardClaimed(bool IsGranted);

using Protocol.Settings;

namespace Protocol.Lobby;

/// <summary>The player has reached a level. What it brings waits until he takes it with <see cref="ClaimLevelRewards"/>.</summary>
/// <param name="Level">The highest, if he has risen several at once; the rewards are those of all.</param>
[Event(NetworkCodes.Master.LevelUp)]
public sealed record LevelReached(int Level, IReadOnlyList<Reward> Rewards);

[Request(NetworkCodes.Master.ClaimLevelUpRewards)]
public sealed record ClaimLevelRewards;

[Answer(NetworkCodes.Master.ClaimLevelUpRewards)]
public sealed record LevelRewardsClaimed(bool IsGranted);

/// <summary>A season of the leagues is over. What it has brought waits to be claimed with <see cref="ClaimMail"/>.</summary>
/// <param name="LadderProgress">The player's stars when it ended.</param>
[Event(NetworkCodes.Master.LeagueReward)]
public sealed record LeagueSeasonOver(int LadderProgress, IReadOnlyList<LeagueSeasonReward> Rewards);

/// <param name="Name">Of its picture.</param>
public sealed record LeagueSeasonReward([Key("Name")] string Name, [Key("Value")] int Value);

/// <summary>Takes what waits for the player since something ended without him.</summary>
/// <param name="RewardType">-1 where the kind of mail says it all.</param>
[Request(NetworkCodes.Master.ClaimMailReward)]
public sealed record ClaimMail(MailType Mail, int RewardType = -1);

[Answer(NetworkCodes.Master.ClaimMailReward)]
public sealed record MailClaimed(bool IsGranted);

public enum MailType { Invitation = 5, Tournament = 10, LeagueSeason = 11, Match = 12 }

/// <summary>Begins the one free trial of the VIP club.</summary>
[Request(NetworkCodes.Master.FreeVip)]
public sealed record TryVip;

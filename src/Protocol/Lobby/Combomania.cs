using Protocol.Settings;

namespace Protocol.Lobby;

/// <summary>Asks how the player stands in Combomania.</summary>
[Request(NetworkCodes.Master.CombomaniaInfo)]
public sealed record AskForCombomania;

/// <param name="Level">The level in progress, from 0; after the last one it stays there, complete.</param>
/// <param name="Points">Of this level.</param>
/// <param name="UniqueItem">The die or cup that only this event gives: "D/07", "C/07"; empty for none.</param>
/// <param name="IsPrizeWaiting">The leaderboard is final, and the player hasn't taken what his place brings.</param>
[Answer(NetworkCodes.Master.CombomaniaInfo)]
public sealed record CombomaniaState(
    int Level, int Points, int Required, IReadOnlyList<CombomaniaLevel> Levels, string UniqueItem, CombomaniaSecondStageStatus SecondStage, bool IsPrizeWaiting)
{
    public bool IsLeaderboardOpen => SecondStage is CombomaniaSecondStageStatus.Available or CombomaniaSecondStageStatus.Calculating;

    /// <summary>The level is passed: its rewards can be taken, or have been.</summary>
    public bool IsReached(int level) => level < Level || Points >= Required;
}

public sealed record CombomaniaLevel(IReadOnlyList<Reward> Rewards, bool IsClaimed);

/// <summary>How the second stage stands, the leaderboard.</summary>
public enum CombomaniaSecondStageStatus
{
    /// <summary>There is none.</summary>
    Unavailable = 0,

    /// <summary>It opens when the player has passed all levels.</summary>
    NotAllowed = 1,
    Available = 2,
    Expired = 3,

    /// <summary>The time is up, and the places aren't final yet.</summary>
    Calculating = 4,
}

[Request(NetworkCodes.Master.CombomaniaLeaderboard)]
public sealed record AskForCombomaniaLeaders;

/// <param name="Players">The first first. The player himself is among them.</param>
[Answer(NetworkCodes.Master.CombomaniaLeaderboard)]
public sealed record CombomaniaLeaders(IReadOnlyList<CombomaniaLeader> Players, bool IsPrizeTaken);

/// <param name="Avatar">An address.</param>
/// <param name="Stars">Of the league ladder.</param>
/// <param name="Rewards">For this place.</param>
public sealed record CombomaniaLeader(string Name, string Avatar, int Stars, int Points, IReadOnlyList<Reward> Rewards, bool IsLocal);

/// <summary>Takes what a level brings.</summary>
/// <param name="Level">From 0.</param>
[Request(NetworkCodes.Master.ClaimCombomaniaReward)]
public sealed record ClaimCombomaniaLevel(int Level);

/// <param name="IsGranted">It is the player's, from now on or already.</param>
[Answer(NetworkCodes.Master.ClaimCombomaniaReward)]
public sealed record CombomaniaLevelClaimed(bool IsGranted);

/// <summary>Takes what the player's place in the final leaderboard brings.</summary>
[Request(NetworkCodes.Master.ClaimSecondStageReward)]
public sealed record ClaimCombomaniaPrize;

/// <inheritdoc cref="CombomaniaLevelClaimed"/>
[Answer(NetworkCodes.Master.ClaimSecondStageReward)]
public sealed record CombomaniaPrizeClaimed(bool IsGranted);

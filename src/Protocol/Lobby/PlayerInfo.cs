namespace Protocol.Lobby;

/// <summary>All that the server tells a player about himself. Times are seconds from now; 0 is at once, or not at all.</summary>
/// <param name="AccountType">By which service he signed in.</param>
/// <param name="Chests">The taken slots.</param>
/// <param name="FreeRewardsLevel">Index of the next free reward.</param>
/// <param name="NeedsToRate">He is to be asked how he likes the game.</param>
/// <param name="LadderProgress">Stars of the league season.</param>
/// <param name="CanSkipFreeChestWait">The free chest offers to skip its wait.</param>
/// <param name="HasFinishedLesson">False for a player who is to be offered the first lesson; null says nothing of it.</param>
/// <param name="TimeToVipOffer">Until a free membership is offered anew.</param>
/// <param name="BestLadderProgress">The most stars that he has had in this season.</param>
[Event(NetworkCodes.Master.Info)]
public sealed record PlayerInfo(
    [Key(1)] int Chips,
    [Key(2)] int PowerDice,
    [Key(3)] LevelProgress Level,
    [Key(6)] int AccountType,
    [Key(8)] IReadOnlyList<SlotChest> Chests,
    [Key(9)] int TimeToFreeChest,
    [Key(10)] int FreeRewardsLevel,
    [Key(11)] int TimeToFreeRewards,
    [Key(12)] PlayerSkins Skins,
    [Key(13)] int MembershipTimeLeft,
    [Key(15)] PlayerStatistics Statistics,
    [Key(16)] bool NeedsToRate,
    [Key(19)] int PlayerId,
    [Key(20)] NewThings Badges,
    [Key(22)] int Gold,
    [Key(23)] int CostOfNewLots,
    [Key(24)] int TimeToNewLots,
    [Key(25)] int LadderProgress,
    [Key(26)] int TimeToLadderEnd,
    [Key(27)] bool LastGameIsLost,
    [Key(28)] LevelProgress VipLevel,
    [Key(29)] bool CanSkipFreeChestWait,
    [Key(30)] int TimeToFreePowerDie,
    [Key(4)] string? Name = null,
    [Key(5)] string? Avatar = null,
    [Key(17)] bool? HasFinishedLesson = null,
    [Key(18)] InvitationGift? InvitationReward = null,
    [Key(31)] int TimeToTournament = 0,
    [Key(32)] bool ShowsAdvertsBetweenMatches = false,
    [Key(33)] int TimeToVipOffer = 0,
    [Key(34)] int BestLadderProgress = 0);

/// <param name="Reached">Points since the level began.</param>
/// <param name="Missing">Points until it ends.</param>
[Row]
public readonly record struct LevelProgress(int Level, int Reached, int Missing);

/// <summary>What the player hasn't looked at yet.</summary>
[Row]
public readonly record struct NewThings(int Collection, int Friends);

/// <summary>A chest in one of the lobby's slots.</summary>
/// <param name="TimeToUnlock">Seconds; negative while it doesn't open yet.</param>
/// <param name="CostToOpenNow">Gold.</param>
/// <param name="TimeItTakes">Seconds that it will take to open once its clock runs; 0 where nobody said.</param>
public sealed record SlotChest(int Slot, int Id, string Kind, int TimeToUnlock, [Key(5)] int CostToOpenNow, [Key(6)] int TimeItTakes = 0);

/// <summary>Asset names; null where there is no choice yet.</summary>
public sealed record PlayerSkins([Key("cup")] string? Cup = null, [Key("dice")] string? Dice = null);

/// <summary>By kind of match, what is counted and how it is written. A kind without entries isn't shown.</summary>
public sealed record PlayerStatistics(
    [Key("risk")] IReadOnlyDictionary<string, string> Risk,
    [Key("duel")] IReadOnlyDictionary<string, string> Duel,
    [Key("tournament")] IReadOnlyDictionary<string, string> Tournament);

/// <summary>What inviting a friend brings.</summary>
public sealed record InvitationGift(RewardType Type, int Value);

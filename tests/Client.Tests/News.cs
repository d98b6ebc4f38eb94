using Protocol;
using Protocol.Lobby;
using Protocol.Settings;
using League = Protocol.Settings.League;
using Reward = Protocol.Settings.Reward;

namespace Client.Tests;

/// <summary>What a server tells that has nothing to say. A test changes with <c>with</c> what it is about.</summary>
internal static class News
{
    public static LobbySettings Settings { get; } = new(
        new RiskTables(1, 2, [], []),
        new DuelTables(0.95f, []),
        new ChestKinds(new Dictionary<string, ChestKind>()),
        "http://nowhere/assets",
        new FreeRewardList([]),
        default,
        [],
        []);

    public static PlayerInfo Player { get; } = new(
        Chips: 3000,
        PowerDice: 5,
        Level: new LevelProgress(4, 10, 90),
        AccountType: 0,
        Chests: [],
        TimeToFreeChest: 0,
        FreeRewardsLevel: 0,
        TimeToFreeRewards: 0,
        Skins: new PlayerSkins("Cup/cup_01"),
        MembershipTimeLeft: 60,
        Statistics: new PlayerStatistics(Nothing, new Dictionary<string, string> { ["Total Games"] = "10" }, Nothing),
        NeedsToRate: true,
        PlayerId: 1001,
        Badges: new NewThings(3, 7),
        Gold: 22,
        CostOfNewLots: 25,
        TimeToNewLots: 60,
        LadderProgress: 0,
        TimeToLadderEnd: 60,
        LastGameIsLost: false,
        VipLevel: new LevelProgress(2, 0, 50),
        CanSkipFreeChestWait: false,
        TimeToFreePowerDie: 0,
        Name: "Anna");

    public static League League(int id, int stars = 10, params Reward[] rewards) => new($"league{id}", id, stars, rewards, 1, 0, "", "");

    public static DuelTable Duel(int id, int bet, int level = 0, string name = "", params ChestTier[] chests) => new(id, name, level, bet, "", chests, 0, 0, 0, 0);

    public static RiskTable Risk(int id, int bet, int level = 0, string name = "") => new(id, name, level, bet, "");

    private static Dictionary<string, string> Nothing => [];
}

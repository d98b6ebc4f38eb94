using Protocol;
using Protocol.Lobby;
using Server.Accounts;

namespace Play.Sweeps;

/// <summary>Something that a player is told once, as soon as he is in the lobby.</summary>
/// <param name="Scene">Tells it.</param>
/// <param name="Button">Puts it away.</param>
internal sealed record News(string Name, string Scene, string Button, Func<Account, Account> Brings)
{
    public static readonly News[] All =
    [
        new("missed match", SceneNames.SystemMessage, "Green", a => a with { MissedMatch = new MatchOver(MatchEnd.Won, Duels.Prize), Chips = a.Chips + Duels.Prize }),
        new("level", SceneNames.Popup_LevelUp, "Collect", a => a with { Level = a.Level + 1 }),
        new("invited friend", SceneNames.Popup_ClaimableReward, "Claim", a => a with { Friends = a.Friends with { Newcomers = 1 } }),
        new("tournament", SceneNames.Popup_TournamentReward, "Claim", a => a with { EndedTournaments = [Tournament] }),
        new("league", SceneNames.Popup_LeagueReward, "Claim", a => a with { EndedSeasons = [13] }),
        new("rating", SceneNames.Popup_RateUs, "Close", a => a with { Duels = a.Duels with { Games = 12 } }),
        new("gift", SceneNames.Popup_ShopRewards, "Ok", a => a with { Gold = a.Gold + 33, Untold = [Gift] }),
        new("chest", SceneNames.ChestOpening, "Ground", a => a with { GivenChests = ["golden"] }),
    ];

    private static TournamentOver Tournament => new("tournaments/daily", 1, 2000, [new("Ada", "", 2000, 3)], [new Prize(RewardType.Gold, 10)]);

    private static ShopRewards Gift => new(true, [new PurchasedItem("rewards/Gold", "rewards/Gold", 33, RewardType.Gold)], []);
}

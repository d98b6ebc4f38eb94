using Protocol;
using Protocol.Lobby;
using Server.Accounts;

namespace Play.Sweeps;

/// <summary>Something that a player pays for, is given, begins or ends.</summary>
/// <param name="Brings">Chips, gold and power dice; null where chance decides.</param>
/// <param name="Road">What he taps on his way from the lobby, as far as it comes, and last what does it.</param>
internal sealed record Deed(string Name, (int Chips, int Gold, int Dice)? Brings, params string[] Road)
{
    private const string Hub = "Lobby_Bars/Tabs/EventsHub";
    private const string Friends = "Lobby_Main/Friends/Button";
    private const string Challenge = "Friends/People/Content/Friends/Sheet/Person/Act";
    private const string Refuse = $"{SceneNames.Event_Combomania_WatchAd}/Refuse";
    private const string Result = SceneNames.GameOver_DuelGame;
    private const string Shop = SceneNames.Shop_Main;
    private const string Season = "Lobby_Main/Season";
    private const string Pay = $"{SceneNames.PurchaseSheet}/Buy";
    private const string Watched = $"{SceneNames.AdvertSheet}/Close";

    private static readonly string[] _duel = ["Lobby_Main/Play", Person.Table];
    private static readonly string[] _risk = ["Lobby_Main/Play", $"{SceneNames.SelectGameScene}/Tabs/Tab1", $"{SceneNames.SelectGameScene}/[Table] Risk : 100/Play"];
    private static readonly string[] _tournament = [Hub, "EventsHub/Tournaments/Enter", $"{SceneNames.TournamentGame}/Understood", "Lobby_Bars/Tournament/Play"];

    public static readonly Deed[] All =
    [
        new("duel", (-100, 0, 0), _duel),
        new("new duel", (-100, 0, 0), [.. _duel, Refuse, $"{Result}/NewGame"]),
        new("back from duel", (0, 0, 0), [.. _duel, Refuse, $"{Result}/Back"]),
        new("leave duel", (0, 0, 0), [.. _duel, "Game/Leave", "Game_Leave_Popup/Leave"]),
        // It may begin first.
        new("leave search", (-100, 0, 0), [.. _duel, "Find_Opponent/Leave"]) { IsDone = _ => true },
        new("practice", (0, 0, 0), "Lobby_Main/Play", $"{SceneNames.SelectGameScene}/[Table] Duel : 0/Play"),
        new("risk game", (-100, 0, 0), _risk),
        new("new risk game", (-100, 0, 0), [.. _risk, $"{SceneNames.GameOver_RiskGame}/NewGame"]),
        new("back from risk game", (0, 0, 0), [.. _risk, $"{SceneNames.GameOver_RiskGame}/Back"]),
        new("tournament", (-500, 0, 0), _tournament),
        new("new tournament match", (-500, 0, 0), [.. _tournament, $"{SceneNames.GameOver_Tournament}/NewGame"]),
        new("back from tournament", (0, 0, 0), [.. _tournament, $"{SceneNames.GameOver_Tournament}/Back"]),

        new("challenge", (-100, 0, 0), Friends, Challenge, Person.Bet) { Friend = [] },
        new("rematch", (-100, 0, 0), Friends, Challenge, Person.Bet, Refuse, $"{Result}/Continue", Person.Rematch) { Friend = [] },
        new("accept", (-100, 0, 0), Person.Accept) { Friend = [Friends, Challenge, Person.Bet] },
        new("decline", (0, 0, 0), "GameInvitation/Decline") { Friend = [Friends, Challenge, Person.Bet] },
        new("remove friend", (0, 0, 0), Friends, "Friends/Friends/Sheet/Person/Remove", "System_Message/Orange") { Friend = [], IsDone = account => account.Friends.All.Count == 0 },

        new("chips", (11_000, -100, 0), "Lobby_Bars/Chips/Plus", $"{Shop}/chips_11000/Buy"),
        new("gold", (0, 550, 0), "Lobby_Bars/Gold/Plus", $"{Shop}/net.morvanta.dobrix.gold550/Buy", Pay),
        new("dice", (0, -50, 10), "Lobby_Main/FreeDie/Button", $"{Shop}/power_dice_10/Buy"),
        new("free die", (0, 0, 1), "Lobby_Main/FreeDie/Button", $"{Shop}/power_die_free/Buy"),
        new("free gift", (100, 0, 0), "Lobby_Main/FreeRewards/Button", $"{SceneNames.Popup_Rewards}/Step0/Tile/Collect", Watched),
        new("VIP membership", (1000, -500, 0), "Lobby_Main/Vip/Button", "VIP/Banner/Buy"),
        new("VIP points", (0, -100, 0), "Lobby_Main/Vip/Button", "VIP/Levels/Buy", "System_Message/Green"),

        new("chest's clock", (0, 0, 0), "Lobby_Main/Slot0") { Has = account => account.WithChest("silver", 3600), IsDone = account => account.Chests[0].ReadyAt != null },
        new("chest", null, "Lobby_Main/Slot0") { Has = account => account.WithChest("silver", 0) },
        new("chest for gold", null, "Lobby_Main/Slot0", $"{SceneNames.Popup_Chest}/OpenNow") { Has = WithWaitingChest },
        new("chest for an advert", (0, 0, 0), "Lobby_Main/Slot0", $"{SceneNames.Popup_Chest}/SpeedUp", Watched)
        {
            Has = WithWaitingChest, IsDone = account => account.Chests[0].ReadyAt < account.Created.AddHours(8),
        },
        new("gift chest", null, "Lobby_Main/GiftChest"),

        new("season pass", (0, 0, 0), Season, "BattlePass/Buy", $"{SceneNames.BP_SeasonOffer_Popup}/Golden/Buy", Pay) { IsDone = account => account.Season.Pass != PremiumPassTypes.None },
        new("season reward", (200, 0, 0), Season, "BattlePass/Reward101", $"{SceneNames.BP_SeasonRewardClaim_Popup}/Claim"),
        new("doubled season reward", (400, 0, 0), Season, "BattlePass/Reward101", $"{SceneNames.BP_SeasonRewardClaim_Popup}/Double", Watched),
        new("level", null, $"{SceneNames.Popup_LevelUp}/Collect") { Has = account => account with { Level = 9 } },
        new("league", (1000, 0, 3), $"{SceneNames.Popup_LeagueReward}/Claim") { Has = account => account with { EndedSeasons = [13] } },
        new("tournament's prize", (700, 0, 0), $"{SceneNames.Popup_TournamentReward}/Claim")
        {
            Has = account => account with { EndedTournaments = [new("x", 1, 500, [new("Ada", "", 500, 1)], [new Prize(RewardType.Chips, 700)])] },
        },

        new("Combomania", (300, 0, 0), Hub, "EventsHub/ComboMania", $"{SceneNames.Event_Combomania_Info}/GotIt", $"{SceneNames.Event_Combomania_Main}/Level1")
        {
            Has = account => WithEvents(account, events => events with { Combomania = events.Combomania with { Points = 70 } }).WithPoints($"combo {account.Events.Combomania.Run}", 70),
        },
        new("Harbour Derby", (600, 0, 1), Hub, "EventsHub/DiceDerby", $"{SceneNames.Event_HorseRace_Info}/GotIt", $"{SceneNames.Event_HorseRace}/Claim")
        {
            Has = account => WithEvents(account, events => events with { HorseRace = events.HorseRace with { Steps = [4, 4, 2, 1, 0], Arrived = [1, 0] } }),
        },
        new("Grand Lift", (300, 0, 0), Hub, "EventsHub/TheGrandHotel/Enter", $"{SceneNames.Event_Elevator_Info}/GotIt", $"{SceneNames.Event_Elevator}/Ride", Watched),
        new("Endless Pier", (200, 0, 0), Hub, "EventsHub/EndlessRewards/Enter", $"{SceneNames.Event_EndlessRewards}/Card[0]/Take"),
        new("piggy bank", (0, 0, 25), "Lobby_Bars/PiggyBank", $"{SceneNames.Event_Popup_PiggyBank_Info}/GotIt", $"{SceneNames.Event_Popup_PiggyBank}/Break", Pay)
        {
            Has = account => WithEvents(account, events => events with { PiggyBank = new PiggyBankProgress(25) }),
        },
    ];

    /// <summary>What becomes of him in the lobby, before he sets out.</summary>
    public Func<Account, Account>? Has { get; init; }

    /// <summary>What the friend presses whom it takes, beside what comes to him; null if it takes none.</summary>
    public string[]? Friend { get; init; }

    /// <summary>Where that isn't seen by what it costs and brings.</summary>
    public Func<Account, bool>? IsDone { get; init; }

    public string Press => Road[^1];

    public override string ToString() => Name;

    private static Account WithWaitingChest(Account account) => account with { Chests = [new(0, 100, "silver", 28800, account.Created.AddHours(8))] };

    private static Account WithEvents(Account account, Func<EventProgress, EventProgress> events) => account with { Events = events(account.Events) };
}

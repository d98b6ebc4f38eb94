namespace Core;

public static class SceneNames
{
    public const string Root = "Root";
    public const string Game = "Game";
    public const string Game_Tutorial = "Game_Tutorial";
    public const string Game_Menu = "Game_Menu";

    /// <summary>The tables, for duels and risk games. The scene that is called "SelectGameScene" is another one.</summary>
    public const string SelectGameScene = "SelectGameTypeScene";

    public const string TournamentGame = "TournamentGame";

    /// <summary>All kinds of matches on one screen, to which only the developers' panel leads.</summary>
    public const string GameModeSelection = "SelectGameScene";

    public const string Popup_LeaveGame = "Game_Leave_Popup";
    public const string GameOver_RiskGame = "GameOver_RiskGame";
    public const string GameOver_DuelGame = "GameOver_DuelGame_Redesign";
    public const string GameOver_Tournament = "GameOver_Tournament";
    public const string Debugs = "Debugs";
    public const string Reconnect = "Reconnect";
    public const string Shop_Main = "Shop_Main";
    public const string Collection = "Collection";
    public const string Collection_Preview = "Collection_Preview";
    public const string Profile = "Profile";
    public const string Rules = "New Rules";
    public const string Friends = "Friends";
    public const string EventsHub = "EventsHub";
    public const string RankingPopup = "Ranking_Popup";
    public const string TopRanksPopup = "TopRank_Popup";
    public const string AddFriendPopup = "AddFriend_Popup";
    public const string RedesignPopup = "Redesign_Info_Popup";
    public const string FindOpponent = "Find_Opponent";
    public const string Lobby_Main = "Lobby_Main";
    public const string Lobby_Bars = "Lobby_Bars";
    public const string Lobby_Background = "Lobby_Background";
    public const string Popup_FreeChest = "Chest_PopupFree";
    public const string Popup_Rewards = "Rewards_Popup";
    public const string Popup_Chest = "Chest_Popup";
    public const string Popup_RateUs = "RateUs_Popup";
    public const string Popup_SelectBet = "SelectBet_Popup";
    public const string Popup_ClaimableReward = "ClaimableReward_Popup";
    public const string Popup_InviteFriends = "InviteFriends_Popup";
    public const string Popup_TournamentReward = "TournamentReward_Popup";
    public const string Popup_Leaderboard = "Leaderboard_Popup";
    public const string Popup_Languages = "Languages_Popup";
    public const string Popup_ShopRewards = "ShopRewards_Popup";
    public const string Popup_LeagueReward = "LeagueReward_Popup";
    public const string Popup_BattlePassOffer = "BattlePassOffer_Popup";
    public const string Popup_BattlePassSpeedUpOffer = "BattlePassSpeedUp_Popup";
    public const string Popup_LobbyBanners = "Lobby_Banners";
    public const string Popup_LevelUp = "LevelUp_Popup";
    public const string ChestOpening = "Chest_Opening";
    public const string LoginScreen = "Menu_Logo";
    public const string SignInSheet = "SignIn_Popup";
    public const string AdvertSheet = "Advert_Popup";
    public const string PurchaseSheet = "Purchase_Popup";
    public const string SystemMessage = "System_Message";
    public const string TutorialSuggestion = "TutorialSuggestion";
    public const string GameInvitation = "GameInvitation";
    public const string VIPLevelsInfo = "VIPLevelsInfo";
    public const string BattlePassMainScreen = "BattlePass";
    public const string Event_Elevator = "Event_Elevator";
    public const string Event_Elevator_Info = "Event_Elevator_Info";
    public const string Event_Elevator_Purchase_Popup = "Event_Elevator_Purchase_Popup";
    public const string Event_HorseRace = "Event_HorseRace";
    public const string Event_HorseRace_Info = "Event_HorseRace_Info";
    public const string Event_ProgressRewards = "Event_ProgressRewards";
    public const string Event_Combomania_Main = "Event_Combomania_Main";
    public const string Event_Combomania_Info = "Event_Combomania_Info";
    public const string Event_Combomania_WatchAd = "Event_Combomania_WatchAd";
    public const string Event_EndlessRewards = "Event_EndlessRewards";
    public const string Event_Popup_PiggyBank_Info = "Event_Popup_PiggyBank_Info";
    public const string Event_Popup_PiggyBank = "Event_Popup_PiggyBank";
    public const string Vip = "VIP";
    public const string VipInfo = "VIPInfo";
    public const string Loader = "Loader";
    public const string BP_SeasonOffer_Popup = "BP_SeasonOffer_Popup";
    public const string BP_SeasonOfferSmall_Popup = "BP_SeasonOfferSmall_Popup";
    public const string BP_RewardPreview_Popup = "BP_SeasonRewardPreview_Popup";
    public const string BP_SeasonRewardClaim_Popup = "BP_SeasonRewardClaim_Popup";
    public const string Tutorial_Overlay = "Tutorial_Overlay";

    /// <summary>Another name for <see cref="Event_ProgressRewards"/>.</summary>
    public const string Event_Popup_Welcome_Challenge = Event_ProgressRewards;

    // No scene bears these names; duels and risk games have their tables on one screen.
    public const string RiskGame = "RiskGame";
    public const string DuelGame = "DuelGame";
    public const string AdsToolKit = "AdsToolKit";
    public const string Event_PiggyBank_Info = "Event_PiggyBank_Info";

    /// <summary>The scene that shows this part of the user interface; null where none does alone.</summary>
    public static string? GetNameByContext(ExecutionContext context) => context switch
    {
        ExecutionContext.Game => Game,
        ExecutionContext.GameModeSelection => GameModeSelection,
        ExecutionContext.DuelCreation => DuelGame,
        ExecutionContext.RiskCreation => RiskGame,
        ExecutionContext.GameSearch => FindOpponent,
        ExecutionContext.RiskGameOver => GameOver_RiskGame,
        ExecutionContext.DuelGameOver => GameOver_DuelGame,
        ExecutionContext.TournamentGameOver => GameOver_Tournament,
        ExecutionContext.Lobby => Lobby_Main,
        ExecutionContext.Shop => Shop_Main,
        ExecutionContext.Popup_FreeChest => Popup_FreeChest,
        ExecutionContext.Popup_Rewards => Popup_Rewards,
        ExecutionContext.Popup_Chest => Popup_Chest,
        ExecutionContext.Popup_RateUs => Popup_RateUs,
        ExecutionContext.Popup_TournamentReward => Popup_TournamentReward,
        ExecutionContext.Popup_Leaderboard => Popup_Leaderboard,
        ExecutionContext.Popup_Languages => Popup_Languages,
        ExecutionContext.Popup_LeagueReward => Popup_LeagueReward,
        ExecutionContext.ChestOpening => ChestOpening,
        ExecutionContext.Collection => Collection,
        ExecutionContext.EventsHub => EventsHub,
        ExecutionContext.Collection_Preview => Collection_Preview,
        ExecutionContext.Profile => Profile,
        ExecutionContext.LoginScreen => LoginScreen,
        ExecutionContext.SystemMessage => SystemMessage,
        ExecutionContext.TutorialSuggestion => TutorialSuggestion,
        ExecutionContext.Rules => Rules,
        ExecutionContext.Friends => Friends,
        ExecutionContext.TournamentCreation => TournamentGame,
        ExecutionContext.VIPLevelsInfo => VIPLevelsInfo,
        ExecutionContext.Popup_LobbyBanners => Popup_LobbyBanners,
        _ => null,
    };
}

namespace Core;

/// <summary>Keys of the preferences that features read and write directly, as whole numbers (1 is yes) or texts.</summary>
public static class PersistentStorageKeys
{
    public const string UserLaunchedTheGame = "Launched";
    public const string LobbyVisited = "VisitedLobby";

    /// <summary>Name of the last game room, for coming back to it.</summary>
    public const string LastGameRoom = "LastGameRoom";
    public const string Settings_Sound = "Settings_SoundOn";
    public const string Settings_Music = "Settings_MusicOn";

    /// <summary>The social account, as JSON.</summary>
    public const string User_Info = "User_Info";

    /// <summary>Name and picture of the guest who played last, as JSON.</summary>
    public const string KnownGuest = "KnownGuest";

    /// <summary>An invitation link that waits to be sent.</summary>
    public const string DynamicLink_InvitedBy = "DynamicLink_InvitedBy";

    /// <summary>The server to which an invitation has led the player.</summary>
    public const string InvitedTo = "InvitedTo";
    public const string SkipTutorialSuggestion = "SkipTutorialSuggestion";

    /// <summary>1 from the end of the tutorial match until its reward was asked for.</summary>
    public const string SendTutorialCompletion = "SendTutorialCompletion";
    public const string PushService_UserId = "PushService_UserId";

    /// <summary>The check box of the tournament reward; on when absent.</summary>
    public const string ShareWithFriends_TournamentReward = "ShareWithFriends_TournamentReward";
    public const string TournamentLobby_DidShowRules = "TournamentLobby_DidShowRules";

    /// <summary>Name of the chosen language.</summary>
    public const string User_Language = "User_Language";
    public const string Shop_DidShowRules = "Shop_DidShowRules";
    public const string GameMode_DidShowRules = "GameMode_DidShowRules";

    /// <summary>The featured offers, as JSON.</summary>
    public const string OffersFeaturing = "OffersFeaturing";

    /// <summary>Receipts that the server hasn't confirmed, as JSON.</summary>
    public const string ReceiptCollection = "ReceiptCollectionKey";

    /// <summary>The same for watched adverts.</summary>
    public const string RewardedAdsReceiptCollection = "RewardedAdsReceiptCollectionKey";

    /// <summary>What was paid in the test store and not handed over.</summary>
    public const string TestStore_Paid = "TestStore_Paid";
    public const string ISOCountryCode = "ISOCountryCode";
    public const string Event_Elevator_DidShowInfo = "Event_Elevator_DidShowInfo";
    public const string Event_PiggyBank_DidShowInfo = "Event_PiggyBank_DidShowInfo";
    public const string Event_HorseRace_DidShowInfo = "Event_HorseRace_DidShowInfo";
    public const string Event_Combomania_DidShowInfo = "Event_Combomania_DidShowInfo";
    public const string Event_Combomania_Cache = "Event_Combomania_Cache";

    /// <summary>The day, and a "+" for each time the player was asked on it whether he wants more points.</summary>
    public const string Event_Combomania_Offers = "Event_Combomania_Offers";

    /// <summary>1 once the glowing places were explained at the table.</summary>
    public const string Event_Combomania_TableExplained = "Event_Combomania_TableExplained";
    public const string Event_HorseRace_Cache = "Event_HorseRace_Cache";

    /// <summary>Event id, "/" and the player's horse, from 0 to 4.</summary>
    public const string Event_HorseRace_HorseId_Cache = "Event_HorseRaceId_Cache";

    /// <summary>When the battle pass last showed itself.</summary>
    public const string Battle_Pass_AutoshowData = "Battle_Pass_AutoshowData";
    public const string Redesign_Info_Shown = "Redesign_Info_Shown";

    /// <summary>How many times the player was asked to allow notifications.</summary>
    public const string PromptForPushNotifications = "PromptForPushNotifications";

    /// <summary>1 once the host has told what gold does to a chest.</summary>
    public const string ChestTutorialSeen = "ChestTutorialSeen";

    /// <summary>The tutorial's name: the player has sent the host away.</summary>
    public const string TutorialLeft = "Tutorial_Left_{0}";

    /// <summary>The feature's name and the player's id: its unlocking was seen.</summary>
    public const string TutorialSeen = "Tutorial_{0}_{1}";

    /// <summary>The table's bet number and "risk" or "duel": its unlocking was seen.</summary>
    public const string BetSeen = "Bet_{0}_{1}";

    /// <summary>The last address of the remote assets.</summary>
    public const string Assets = "LastAssets";
}

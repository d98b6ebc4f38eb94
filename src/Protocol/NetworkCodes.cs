namespace Protocol;

/// <summary>Every code, token and room property that client and server agree on.</summary>
public static class NetworkCodes
{
    /// <summary>The lobby, the rules by which rooms play, and the game itself where the web back end asks for it.</summary>
    public const string GameName = "dobrix";

    /// <summary>
    /// Requests (custom operations) and events outside a match. One number may mean two things: a request 171
    /// subscribes to the tournaments, an event 171 describes them.
    /// </summary>
    public static class Master
    {
        public const byte EventPiggyBankInfo = 0;
        public const byte CollectionInfo = 63;
        public const byte EnableCollectionItem = 64;
        public const byte MarkAsSeenCollectionItem = 65;
        public const byte Info = 130;
        public const byte ResponseFriendRequest = 134;
        public const byte SendFriendRequest = 135;
        public const byte RemoveFriend = 136;
        public const byte MarkAsReadFriendRequest = 138;
        public const byte ImportFriends = 141;
        public const byte LoadMoreItems = 142;
        public const byte BattlePassRewardsSetup = 143;
        public const byte RiskAndDuelSetup = 145;
        public const byte BannersSetup = 146;
        public const byte StoreSetup = 147;
        public const byte ChatSetup = 148;
        public const byte AvatarsSettings = 149;
        public const byte ClaimMailReward = 150;
        public const byte OpenFreeChest = 152;
        public const byte SetNewAvatar = 153;
        public const byte BattlePassInfo = 154;
        public const byte ClaimBattlePassReward = 155;
        public const byte SkipBattlePass = 156;
        public const byte EventWelcomeChallenge = 157;
        public const byte ClaimWelcomeChallengeReward = 158;
        public const byte ShowEventWelcomeChallenge = 159;
        public const byte LockersSettings = 164;
        public const byte ProcessRateUsResponse = 165;
        public const byte TutorialCompletion = 166;
        public const byte TournamentsOutlook = 170;
        public const byte TournamentsInfo = 171;
        public const byte SubscribeToTournaments = 171;
        public const byte UnsubscribeFromTournaments = 172;
        public const byte TournamentReward = 173;
        public const byte TournamentLeaderboard = 174;
        public const byte LeagueReward = 175;
        public const byte FreeVip = 176;
        public const byte EventElevatorInfo = 177;
        public const byte EventElevatorAdLevelReward = 178;
        public const byte ActivateChest = 180;
        public const byte OpenChest = 181;
        public const byte EventRollingOfferInfo = 182;
        public const byte EventRollingOfferConfig = 183;
        public const byte EventRollingOfferClaimFreeReward = 184;
        public const byte ConfirmDiceDerbyGameOverWatched = 186;
        public const byte DiceDerbyInfo = 187;
        public const byte ClaimDiceDerbyReward = 188;
        public const byte TopRankPlayersInfo = 189;
        public const byte PurchaseFromShop = 190;
        public const byte UpdateLots = 191;
        public const byte ShopRewards = 192;
        public const byte GetActiveEvents = 193;
        public const byte CombomaniaInfo = 194;
        public const byte CombomaniaLeaderboard = 195;
        public const byte ClaimCombomaniaReward = 196;
        public const byte ClaimSecondStageReward = 197;
        public const byte LevelUp = 198;
        public const byte ClaimLevelUpRewards = 199;
        public const byte AccountDamaged = 200;
        public const byte MatchWaits = 202;
        public const byte MatchOver = 203;
        public const byte GiftComes = 205;
        public const byte GiftClosed = 205;
        public const byte FriendsChanged = 206;
        public const byte ServerName = 207;
        public const byte DeclineInvitation = 208;
    }

    /// <summary>Room event 10 and what key 0 of its table may say.</summary>
    public static class Game
    {
        public const byte EventCode = 10;

        public const short RollRequest = 11;
        public const short RollResponse = 11;
        public const short ValidateTurnRequest = 12;
        public const short ValidateTurnResponse = 12;
        public const short ValidatePickRequest = 13;
        public const short ValidatePickResponse = 13;
        public const short UsePowerDiceRequest = 14;
        public const short UsePowerDiceResponse = 14;
        public const short EndRoundRequest = 15;
        public const short EndRoundResponse = 15;
        public const short ComposedRequest = 16;
        public const short LastReceivedIdRequest = 17;
        public const short AfterAction = 20;
        public const short ComposedResponse = 26;
        public const short LastReceivedIdResponse = 27;
        public const short StartGameResponse = 30;
        public const short EndGameResponse = 50;

        /// <summary>A request outside the match: it invites a friend to one.</summary>
        public const short InviteFriend = 137;

        public const byte HorseRaceProgress = 138;
        public const byte SendChatMessage = 111;
        public const byte ReceiveChatMessage = 121;
    }

    /// <summary>The state of the running match, asked for with an empty table and answered under the same code.</summary>
    public static class Sync
    {
        public const byte EventCode = 12;
    }

    public static class OpponentKicked
    {
        public const byte EventCode = 191;
    }

    /// <summary>Raised in a room: asks the opponent to become a friend.</summary>
    public static class Friends
    {
        public const byte EventCode = 15;
    }

    public static class ActionToken
    {
        public const string Collect = "collect";
        public const string Dobrix = "dobrix";
        public const string UnDobrix = "-F";
        public const string X2 = "X2";
        public const string AdditionalRoll = "AR";
    }

    /// <summary>Keys of a room's properties.</summary>
    public static class RoomCreation
    {
        public const string Bet = "C0";
        public const string VsFriend = "C1";
        public const string UsePowerDice = "C2";
        public const string Coefficient = "C3";
        public const string Tournament = "C5";
        public const string LogicName = "logicName";
        public const string Bank = "bank";
        public const string Goal = "goal";
        public const string MaxRounds = "maxRounds";
        public const string ActionTimeout = "action_timeout";
        public const string Currency = "currency";
    }

    /// <summary>Messages with which the server refuses to create a room.</summary>
    public static class CustomErrors
    {
        public const string NOT_ENOUGH_MONEY = "NOT_ENOUGH_MONEY";
        public const string GAME_NOT_STARTED = "GAME_NOT_STARTED";
        public const string LEVEL_TOO_LOW = "LEVEL_TOO_LOW";
    }
}

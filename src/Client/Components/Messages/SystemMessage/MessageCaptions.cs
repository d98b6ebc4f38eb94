namespace Kit;

public static partial class Captions
{
    /// <summary>What the message box says by itself.</summary>
    public static class Message
    {
        public const string AccountFromCopy = "ui/message/account_copy";
        public const string AccountLost = "ui/message/account_lost";
        public const string BetTooHigh = "ui/message/bet_too_high";
        public const string ChipsAtHome = "ui/message/chips_at_home";
        public const string ToGiftChest = "ui/message/to_gift_chest";
        public const string CheaperTable = "ui/message/cheaper_table";
        public const string CloseGame = "ui/message/close_game";
        public const string GameEnded = "ui/message/game_ended";
        public const string KeepPlaying = "sysmes/leavem_gbtxt";
        public const string KeyTitle = "ui/message/key_title";
        public const string KeyChanged = "ui/message/key_changed";
        public const string MatchLost = "ui/message/match_lost";
        public const string MatchWaits = "ui/message/match_waits";
        public const string MatchWon = "ui/message/match_won";
        public const string PlayHere = "ui/message/play_here";
        public const string ServerTitle = "ui/message/server_title";
        public const string ServerFailed = "ui/message/server_failed";
        public const string ServerFull = "ui/message/server_full";
        public const string ServerCannotWrite = "ui/message/server_disk";
        public const string ServerTooOld = "ui/message/server_newer";
        public const string ServerOlder = "ui/message/server_older";
        public const string ServerSilent = "ui/message/server_silent";
        public const string SearchEnded = "ui/message/search_ended";
        public const string StakeBack = "ui/message/stake_back";
        public const string Understood = "sysmes/warn_gbtxt";
        public const string UpdateByHand = "ui/message/update_by_hand";
    }
}

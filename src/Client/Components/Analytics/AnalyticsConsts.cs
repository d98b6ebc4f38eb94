namespace Components.Analytics;

/// <summary>Names of events and of what they carry.</summary>
public static class AnalyticsConsts
{
    public const string LoginSuccessful = "login_successful";
    public const string LoginFailed = "login_failed";
    public const string RegistrationMethod = "registration_method";

    public const string InGameDisconnect = "in_game_disconnect";
    public const string OutOfGameDisconnect = "out_of_game_disconnect";

    public const string InterstitialShow = "interstitial_show";
    public const string InterstitialFailed = "interstitial_failed";
    public const string RewardedVideoShow = "rewarded_video_show";
    public const string AdProvider = "ad_provider";
    public const string AdPlacement = "ad_placement";
    public const string FailureReason = "failure_reason";

    public const string ClaimBonus = "claim_bonus";
    public const string QueueChest = "queue_chest";
    public const string OpenChest = "open_chest";
    public const string ChestType = "chest_type";

    public const string PurchaseSuccessful = "purchase_successful";
    public const string PurchaseFailed = "purchase_failed";
    public const string PurchaseLot = "purchase_lot";
    public const string ProductId = "product_id";
    public const string ProductType = "product_type";
    public const string Amount = "amount";
    public const string Price = "price";

    public const string Revenue = "revenue";

    public const string ScreenView = "screen_view";
    public const string ScreenClass = "screen_class";
    public const string ScreenName = "screen_name";

    public const string GameStart = "game_start";
    public const string Bet = "bet";
    public const string Currency = "currency";
    public const string PowerDice = "power_dice";
    public const string GameMode = "game_mode";
    public const string RiskMultiplier = "risk_coeff";

    public const string DuelComplete = "duel_complete";
    public const string Reason = "reason";
    public const string FinalScore = "final_score";
    public const string BoostersUsed = "boosters_used";

    public const string AdEventOpen = "adevent_open";
    public const string AdEventPackOpen = "adevent_pack_open";
    public const string AdEventPackPurchase = "adevent_pack_purchase";
    public const string AdEventAdWatch = "adevent_adwatch";
    public const string AdEventStepLevel = "adevent_step_level";
    public const string PlayerId = "player_id";

    public const string ChainEventOpen = "chainevent_open";
    public const string ChainEventPurchase = "chainevent_purchase";
    public const string ChainEventClaim = "chainevent_claim";
    public const string RewardIndex = "reward_index";

    public const string BattlePassOpen = "bp_open";
    public const string BattlePassLevel = "bp_level_reached";
    public const string BattlePassOfferOpen = "bp_pack_open";
    public const string BattlePassPurchase = "purchase_bp_pack";
    public const string BattlePassExpAdWatch = "ad_watch_bpexp";
    public const string BattlePassLevelKey = "bp_level";
    public const string BattlePassPurchaseKey = "purchase_id";

    public const string OpenWelcomeChallengeEventScreen = "firstevent_open";
    public const string CompleteWelcomeChallengeStep = "firstevent_step_reached";
    public const string WelcomeChallengeStep = "firstevent_step";
    public const string WelcomeChallengeGamesStats = "games_record";

    public const string TutorialStep = "ftue_tutor_step";
    public const string TutorialStepKey = "tutor_step";
    public const string FirstTimeLobby = "first_time_lobby";
    public const string TutorialEntryShow = "game_tutorial_offer_shown";
    public const string TutorialEntryBegin = "game_tutorial_begin";
    public const string TutorialEntrySkipped = "game_tutorial_skip";
    public const string TutorialEntryEnd = "game_tutorial_end";
    public const string TutorialFirstOnlineDuel = "game_first_duel_start";
    public const string TutorialFirstOnlineDuelEnd = "game_first_duel_end";
    public const string TutorialSecondOnlineDuel = "game_second_duel_start";
    public const string TutorialSecondOnlineDuelEnd = "game_second_duel_end";

    public static class DuelEndReasons
    {
        public const string Win = "win";
        public const string Lose = "lose";
        public const string Exited = "exit";
    }
}

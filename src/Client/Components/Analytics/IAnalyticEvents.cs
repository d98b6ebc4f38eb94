namespace Components.Analytics;

/// <summary>What features report about how the game is played.</summary>
public interface IAnalyticEvents
{
    void Login(string authProvider, bool isSuccessful);
    void RewardedVideoShow(string provider, string placement);

    /// <summary>The free chest was claimed.</summary>
    void ClaimBonus();

    /// <summary>A chest began to open.</summary>
    void QueueChest(string type);

    void OpenChest(string type);
    void InterstitialShow(string provider);
    void InterstitialShowFailed(string reason);
    void PurchaseSuccessful(string productId);
    void PurchaseFailed(string productId, string reason);
    void GameStart(int bet, string currency, bool powerDiceEnabled, string mode, float riskMultiplier);

    /// <param name="reason">One of <see cref="AnalyticsConsts.DuelEndReasons"/>.</param>
    void DuelEnd(string reason, int bet, int finalScore, int boostersUsed);

    void InGameDisconnect();
    void OutOfGameDisconnect();
    void PurchaseLot(string productId, int productType, int amount, double price);

    // The elevator.
    void AdEventOpen(string playerId);
    void AdEventPackOpen(string playerId, int stepLevel);
    void AdEventPackPurchase(string playerId, int stepLevel, string productId);
    void AdEventAdWatch(string playerId, int stepLevel);

    // The endless rewards.
    void ChainEventOpen(string playerId);
    void ChainEventPurchase(string playerId, int rewardIndex, string productId);
    void ChainEventClaim(string playerId, int rewardIndex);

    // The battle pass.
    void BpOpen();
    void BpLevelReached(int level);
    void BpPackOpen(int level);
    void BpPurchase(int level, string productId);
    void BpWatchExpAd(int level);

    void TutorialStageStarted(string tutorialName, int stageIndex);

    /// <summary>For the first steps of a new player, which have names of their own in <see cref="AnalyticsConsts"/>.</summary>
    void TutorialStageStarted(string? tutorialName);

    void Custom(string eventName, IReadOnlyDictionary<string, object?>? data);
}

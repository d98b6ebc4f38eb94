using static Components.Analytics.AnalyticsConsts;

namespace Components.Analytics;

/// <summary>Gives every report its name and the names of its parts.</summary>
public sealed class AnalyticEvents(IAnalyticsSink sink) : IAnalyticEvents
{
    public void Login(string authProvider, bool isSuccessful) =>
        Report(isSuccessful ? LoginSuccessful : LoginFailed, (RegistrationMethod, authProvider));

    public void RewardedVideoShow(string provider, string placement) => Report(AnalyticsConsts.RewardedVideoShow, (AdProvider, provider), (AdPlacement, placement));
    public void ClaimBonus() => Report(AnalyticsConsts.ClaimBonus);
    public void QueueChest(string type) => Report(AnalyticsConsts.QueueChest, (ChestType, type));
    public void OpenChest(string type) => Report(AnalyticsConsts.OpenChest, (ChestType, type));
    public void InterstitialShow(string provider) => Report(AnalyticsConsts.InterstitialShow, (AdProvider, provider));
    public void InterstitialShowFailed(string reason) => Report(InterstitialFailed, (AnalyticsConsts.FailureReason, reason));
    public void PurchaseSuccessful(string productId) => Report(AnalyticsConsts.PurchaseSuccessful, (ProductId, productId));

    public void PurchaseFailed(string productId, string reason) =>
        Report(AnalyticsConsts.PurchaseFailed, (ProductId, productId), (AnalyticsConsts.FailureReason, reason));

    public void GameStart(int bet, string currency, bool powerDiceEnabled, string mode, float riskMultiplier) => Report(
        AnalyticsConsts.GameStart,
        (Bet, $"{bet}"), (Currency, currency), (PowerDice, $"{powerDiceEnabled}"), (AnalyticsConsts.GameMode, mode), (RiskMultiplier, $"{riskMultiplier}"));

    public void DuelEnd(string reason, int bet, int finalScore, int boostersUsed) => Report(
        DuelComplete,
        (Reason, reason), (Bet, $"{bet}"), (FinalScore, $"{finalScore}"), (BoostersUsed, $"{boostersUsed}"));

    public void InGameDisconnect() => Report(AnalyticsConsts.InGameDisconnect);
    public void OutOfGameDisconnect() => Report(AnalyticsConsts.OutOfGameDisconnect);

    public void PurchaseLot(string productId, int productType, int amount, double price) =>
        Report(AnalyticsConsts.PurchaseLot, (ProductId, productId), (ProductType, productType), (Amount, amount), (Price, price));

    public void AdEventOpen(string playerId) => Report(AnalyticsConsts.AdEventOpen, (PlayerId, playerId));

    public void AdEventPackOpen(string playerId, int stepLevel) =>
        Report(AnalyticsConsts.AdEventPackOpen, (PlayerId, playerId), (AdEventStepLevel, stepLevel));

    public void AdEventPackPurchase(string playerId, int stepLevel, string productId) =>
        Report(AnalyticsConsts.AdEventPackPurchase, (PlayerId, playerId), (AdEventStepLevel, stepLevel), (ProductId, productId));

    public void AdEventAdWatch(string playerId, int stepLevel) =>
        Report(AnalyticsConsts.AdEventAdWatch, (PlayerId, playerId), (AdEventStepLevel, stepLevel));

    public void ChainEventOpen(string playerId) => Report(AnalyticsConsts.ChainEventOpen, (PlayerId, playerId));

    public void ChainEventPurchase(string playerId, int rewardIndex, string productId) =>
        Report(AnalyticsConsts.ChainEventPurchase, (PlayerId, playerId), (RewardIndex, rewardIndex), (ProductId, productId));

    public void ChainEventClaim(string playerId, int rewardIndex) =>
        Report(AnalyticsConsts.ChainEventClaim, (PlayerId, playerId), (RewardIndex, rewardIndex));

    public void BpOpen() => Report(BattlePassOpen);
    public void BpLevelReached(int level) => Report(BattlePassLevel, (BattlePassLevelKey, level));
    public void BpPackOpen(int level) => Report(BattlePassOfferOpen, (BattlePassLevelKey, level));

    public void BpPurchase(int level, string productId) =>
        Report(BattlePassPurchase, (BattlePassLevelKey, level), (BattlePassPurchaseKey, productId));

    public void BpWatchExpAd(int level) => Report(BattlePassExpAdWatch, (BattlePassLevelKey, level));

    public void TutorialStageStarted(string tutorialName, int stageIndex) => TutorialStageStarted($"{tutorialName}_{stageIndex}");
    public void TutorialStageStarted(string? tutorialName) => Report(TutorialStep, (TutorialStepKey, tutorialName ?? ""));

    public void Custom(string eventName, IReadOnlyDictionary<string, object?>? data) => sink.Report(eventName, data ?? new Dictionary<string, object?>());

    private void Report(string eventName, params (string Key, object? Value)[] data) =>
        sink.Report(eventName, data.ToDictionary(part => part.Key, part => part.Value));
}

namespace Components.AdsManagement;

/// <summary>Tells the features what has become of an advert.</summary>
public sealed class AdsCallbackListener(IInterstitialAds interstitials, IRewardedVideoAds rewarded, Signals signalBus) : IInitialize
{
    public void Initialize()
    {
        interstitials.OnInterstitialResult += HandleInterstitialResult;
        rewarded.OnRewardedVideoResult += HandleRewardedVideoResult;
    }

    /// <summary>An advert that has only appeared still covers the game, which goes on when it is closed.</summary>
    private void HandleInterstitialResult(InterstitialResult result)
    {
        if (result != InterstitialResult.Finished)
            signalBus.Fire<InterstitialResultSignal>();
    }

    private void HandleRewardedVideoResult(RewardedAdArgs ad)
    {
        switch (ad.ResultType)
        {
            case RewardedVideoResult.Finished when ad.AdPlacementCode == AdPlacementCodes.FREE_REWARDS:
                signalBus.Fire<RewardedAdFinishedSignal>();
                break;
            case RewardedVideoResult.Skipped:
                signalBus.Fire<RewardedAdSkippedSignal>();
                break;
            case RewardedVideoResult.Failed:
                signalBus.Fire<RewardedAdFailedSignal>();
                signalBus.Fire(SystemMessageConfigurationSignal.Warning);
                break;
        }
    }
}

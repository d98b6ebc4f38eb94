namespace Components.AdsManagement;

/// <summary>Adverts of one kind, whichever service has them.</summary>
public interface IAdManager
{
    bool Load();

    /// <returns>Whether one is shown.</returns>
    bool Show(string adPlacementCode);
}

public sealed class InterstitialManager(IInterstitialAds ads) : IAdManager
{
    private readonly InterstitialStrategyBase _strategy = new InterstitialStrategy(ads);

    public bool Load() => _strategy.LoadInterstitial();
    public bool Show(string adPlacementCode) => _strategy.ShowInterstitial();
}

/// <summary>A player who asks for an advert where there is none is told so.</summary>
public sealed class RewardedAdManager(IRewardedVideoAds ads, Signals signalBus) : IAdManager
{
    private static readonly SystemMessageConfigurationSignal _nothingToShow =
        SystemMessageConfigurationSignal.GetWarning(Captions.Advert.None, SystemMessageConfigurationSignal.Type.Warning);

    private readonly RewardedAdStrategyBase _strategy = new RewardedAdStrategy(ads);

    public bool Load() => _strategy.LoadRewardedAd();

    public bool Show(string adPlacementCode)
    {
        var isShown = _strategy.ShowRewardedAd(adPlacementCode);
        if (!isShown)
            signalBus.Fire(_nothingToShow);
        return isShown;
    }
}

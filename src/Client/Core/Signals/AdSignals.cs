namespace Core;

/// <summary>Asks for an advert for which the player gets something.</summary>
public sealed class ShowRewardedAdSignal
{
    /// <summary>What the advert is for: one of <see cref="AdPlacementCodes"/>.</summary>
    public string adPlacementCode = "";
}

public sealed class RewardedAdFinishedSignal;

public sealed class RewardedAdSkippedSignal;

public sealed class RewardedAdFailedSignal;

/// <summary>An advert between two matches is over.</summary>
public sealed class InterstitialResultSignal;

// Nobody fires what follows, nor hears it: adverts load by themselves, and whoever shows one hands in what was watched.

public sealed class LoadInterstitialSignal;

public sealed class ShowInterstitialSignal;

public sealed class LoadRewardedAdSignal;

public sealed class RewardedAdIsNotLoadedSignal;

public sealed class RewardedAdIsLoadedSignal
{
    public bool isLoaded;
}

public sealed class RewardedAdReceiptResponseSignal
{
    /// <summary>What the web back end answered.</summary>
    public string response = "";
}

public sealed class RewardedAdProviderFinishedSignal
{
    public string adPlacementCode = "";
}

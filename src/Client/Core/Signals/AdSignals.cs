namespace Core;

/// <summary>Asks for an advert for which the player gets something.</summary>
public sealed class ShowRewardedAdSignal
{
    /// <summary>What the advert is for: one of <see cref="AdPlacementCodes"/>.</summary>
    public string adPlacementCode = "";
}

/// <summary>The advert for a free reward was watched. No other advert is told of in this way.</summary>
public sealed class RewardedAdFinishedSignal;

/// <summary>An advert for a reward was closed, which the player can do only once he has watched it.</summary>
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

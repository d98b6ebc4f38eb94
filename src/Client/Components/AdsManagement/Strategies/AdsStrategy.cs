namespace Components.AdsManagement;

/// <summary>A link in a chain of advert services that are asked one after the other, until one has an advert.</summary>
public abstract class AdsStrategy<T> where T : AdsStrategy<T>
{
    private T? _next;

    /// <returns>The given link, so that the next can be added to it.</returns>
    public T SetNext(T next) => _next = next;

    /// <returns>The answer of the last link that was asked.</returns>
    protected bool Ask(Func<T, IAdsStrategyContext, bool> question)
    {
        var (context, answer) = (new AdsStrategyContext(), false);
        for (var link = (T?)this; link != null && !context.IsDone; link = link._next)
            answer = question(link, context);
        return answer;
    }
}

public abstract class InterstitialStrategyBase : AdsStrategy<InterstitialStrategyBase>
{
    /// <returns>True, also where nobody has one yet.</returns>
    public bool LoadInterstitial()
    {
        Ask((link, context) => link.LoadInterstitial(context));
        return true;
    }

    public bool ShowInterstitial() => Ask((link, context) => link.ShowInterstitial(context));

    protected abstract bool LoadInterstitial(IAdsStrategyContext context);
    protected abstract bool ShowInterstitial(IAdsStrategyContext context);
}

public sealed class InterstitialStrategy(IInterstitialAds ads) : InterstitialStrategyBase
{
    protected override bool LoadInterstitial(IAdsStrategyContext context) => context.IsDone = ads.LoadInterstitial();
    protected override bool ShowInterstitial(IAdsStrategyContext context) => context.IsDone = ads.ShowInterstitial();
}

public abstract class RewardedAdStrategyBase : AdsStrategy<RewardedAdStrategyBase>
{
    public bool LoadRewardedAd() => Ask((link, context) => link.LoadRewardedAd(context));
    public bool ShowRewardedAd(string adPlacementCode) => Ask((link, context) => link.ShowRewardedAd(adPlacementCode, context));

    protected abstract bool LoadRewardedAd(IAdsStrategyContext context);
    protected abstract bool ShowRewardedAd(string adPlacementCode, IAdsStrategyContext context);
}

public sealed class RewardedAdStrategy(IRewardedVideoAds ads) : RewardedAdStrategyBase
{
    protected override bool LoadRewardedAd(IAdsStrategyContext context) => context.IsDone = ads.LoadRewardedVideo();
    protected override bool ShowRewardedAd(string adPlacementCode, IAdsStrategyContext context) => context.IsDone = ads.ShowRewardedVideo(adPlacementCode);
}

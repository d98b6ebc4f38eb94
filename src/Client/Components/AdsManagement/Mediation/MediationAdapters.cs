using Protocol.Web;

namespace Components.AdsManagement;

public enum InterstitialResult
{
    /// <summary>It has appeared, and covers the game.</summary>
    Finished = 0,

    /// <summary>It was closed.</summary>
    Skipped = 1,
    Failed = 2,
}

public enum RewardedVideoResult
{
    /// <summary>The reward is earned.</summary>
    Finished = 0,

    /// <summary>It was closed, which the player can do only once he has watched it.</summary>
    Skipped = 1,
    Failed = 2,

    /// <summary>There is one to show.</summary>
    Ready = 3,
}

/// <param name="AdPlacementCode">What the advert is for: one of <see cref="AdPlacementCodes"/>.</param>
public readonly record struct RewardedAdArgs(RewardedVideoResult ResultType, string AdPlacementCode);

public interface IInterstitialAds
{
    event Action<InterstitialResult>? OnInterstitialResult;

    /// <returns>Whether there is one to show; if not, it is fetched now.</returns>
    bool LoadInterstitial();

    /// <returns>Whether there was one.</returns>
    bool ShowInterstitial();
}

public interface IRewardedVideoAds
{
    event Action<RewardedAdArgs>? OnRewardedVideoResult;

    /// <inheritdoc cref="IInterstitialAds.LoadInterstitial"/>
    bool LoadRewardedVideo();

    /// <inheritdoc cref="IInterstitialAds.ShowInterstitial"/>
    bool ShowRewardedVideo(string adPlacementCode);
}

/// <summary>
/// Has an advert of one kind ready all the time: after each one, and after each failure, it fetches the next, waiting
/// longer from failure to failure.
/// </summary>
public abstract class MediationAdapter(TestAdvertService service, AdvertKind kind, Clock clock) : IInitialize
{
    private const int LongestWait = 6;

    /// <summary>An advert that was asked for and hasn't appeared by then won't.</summary>
    private const double Patience = 10;

    private int _retryAttempt;
    private IDisposable? _appears;

    public void Initialize()
    {
        service.Told += Hear;
        Load();
    }

    protected virtual void Load() => service.Load(kind);

    protected bool IsReadyOrLoads()
    {
        var isReady = service.IsReady(kind);
        if (!isReady)
            Load();
        return isReady;
    }

    protected bool Show()
    {
        if (!service.IsReady(kind))
            return false;
        service.Show(kind);
        _appears = clock.After(Patience, () => Hear(kind, AdvertNews.DisplayFailed));
        return true;
    }

    protected abstract void Report(AdvertNews news);

    private void Hear(AdvertKind about, AdvertNews news)
    {
        if (about != kind)
            return;
        if (news is AdvertNews.Displayed or AdvertNews.DisplayFailed)
            _appears?.Dispose();
        _retryAttempt = news switch { AdvertNews.Loaded => 0, AdvertNews.LoadFailed => _retryAttempt + 1, _ => _retryAttempt };
        Report(news);
        if (news == AdvertNews.LoadFailed)
            clock.After(Math.Pow(2, Math.Min(LongestWait, _retryAttempt)), Load);
        else if (news is AdvertNews.DisplayFailed or AdvertNews.Hidden)
            Load();
    }
}

/// <summary>Adverts between matches.</summary>
public sealed class MediationInterstitialAdapter(TestAdvertService service, Clock clock)
    : MediationAdapter(service, AdvertKind.Interstitial, clock), IInterstitialAds
{
    public event Action<InterstitialResult>? OnInterstitialResult;

    public bool LoadInterstitial() => IsReadyOrLoads();
    public bool ShowInterstitial() => Show();

    protected override void Report(AdvertNews news)
    {
        InterstitialResult? result = news switch
        {
            AdvertNews.Displayed => InterstitialResult.Finished,
            AdvertNews.Hidden => InterstitialResult.Skipped,
            AdvertNews.DisplayFailed => InterstitialResult.Failed,
            _ => null,
        };
        if (result != null)
            OnInterstitialResult?.Invoke(result.Value);
    }
}

/// <summary>Adverts that the player chooses to watch for a reward.</summary>
public sealed class MediationRewardedAdapter(TestAdvertService service, Clock clock)
    : MediationAdapter(service, AdvertKind.Rewarded, clock), IRewardedVideoAds
{
    private readonly TestAdvertService _service = service;
    private string _placement = "";

    public event Action<RewardedAdArgs>? OnRewardedVideoResult;

    public bool LoadRewardedVideo() => IsReadyOrLoads();

    public bool ShowRewardedVideo(string adPlacementCode)
    {
        _placement = adPlacementCode;
        _service.UserId = $"{new AdvertViewer(ClientInfo.GetUserId(), adPlacementCode)}";
        return Show();
    }

    protected override void Load()
    {
        _service.UserId = ClientInfo.GetUserId();
        base.Load();
    }

    protected override void Report(AdvertNews news)
    {
        RewardedVideoResult? result = news switch
        {
            AdvertNews.Loaded => RewardedVideoResult.Ready,
            AdvertNews.RewardEarned => RewardedVideoResult.Finished,
            AdvertNews.Hidden => RewardedVideoResult.Skipped,
            AdvertNews.DisplayFailed => RewardedVideoResult.Failed,
            _ => null,
        };
        if (result != null)
            OnRewardedVideoResult?.Invoke(new RewardedAdArgs(result.Value, _placement));
    }
}

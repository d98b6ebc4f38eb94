namespace Components.AdsManagement;

/// <summary>Shows an advert for a reward and waits until it is over. Only <see cref="AdStatus.Ended"/> brings the reward.</summary>
public sealed class ShowRewardedAdAsyncCommand : ICommandAsync<string, ShowRewardedAdAsyncCommand.AdStatus>
{
    private readonly RewardedAdManager _manager;
    private readonly Clock _clock;
    private AdStatus _adStatus;

    public ShowRewardedAdAsyncCommand(RewardedAdManager manager, Signals signalBus, Clock clock)
    {
        (_manager, _clock) = (manager, clock);
        signalBus.On<RewardedAdSkippedSignal>(_ => _adStatus = _adStatus == AdStatus.Showing ? AdStatus.Ended : _adStatus);
        signalBus.On<RewardedAdFailedSignal>(_ => _adStatus = AdStatus.Failed);
    }

    public enum AdStatus
    {
        None = 0,

        /// <summary>Another one is on screen.</summary>
        Showing = 1,

        /// <summary>There was none.</summary>
        Skipped = 2,
        Ended = 3,
        Failed = 4,
    }

    /// <param name="adPlacementCode">What it is watched for: one of <see cref="AdPlacementCodes"/>.</param>
    public async Task<AdStatus> Execute(string adPlacementCode, CancellationToken token)
    {
        if (_adStatus == AdStatus.Showing)
            return AdStatus.Showing;
        _adStatus = _manager.Show(adPlacementCode) ? AdStatus.Showing : AdStatus.Skipped;
        if (_adStatus == AdStatus.Showing)
            await _clock.Until(() => _adStatus != AdStatus.Showing, token);
        return _adStatus;
    }
}

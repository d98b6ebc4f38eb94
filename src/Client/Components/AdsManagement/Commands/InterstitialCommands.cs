using Components.Analytics;

namespace Components.AdsManagement;

/// <summary>Has an advert ready for the end of the match.</summary>
public sealed class LoadInterstitialCommand(InterstitialManager manager, IPlayerGlobalData player) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        if (!player.SeesInterstitials())
            return ExecutionResult.Failure(FailureReason.Unspecified);
        manager.Load();
        return ExecutionResult.Success;
    }
}

/// <summary>After a match, and a moment of rest, shows an advert to those whom the server doesn't spare it. The way on is free when it ends.</summary>
public sealed class ShowInterstitialCommand : RunnableAsyncCommand
{
    private const double Rest = 1;

    private readonly InterstitialManager _manager;
    private readonly IPlayerGlobalData _player;
    private readonly ISoundPlayer _soundPlayer;
    private readonly IAnalyticEvents _analytics;
    private readonly Clock _clock;
    private bool _showingAd;

    public ShowInterstitialCommand(
        InterstitialManager manager, IPlayerGlobalData player, Signals signalBus, ISoundPlayer soundPlayer, IAnalyticEvents analytics, Clock clock)
    {
        (_manager, _player, _soundPlayer, _analytics, _clock) = (manager, player, soundPlayer, analytics, clock);
        signalBus.On<InterstitialResultSignal>(_ => _showingAd = false);
    }

    public override ExecutionContext GetAllowedContext() => ExecutionContext.PostGame;

    public override async Task<ExecutionResult> Execute()
    {
        _soundPlayer.Stop(Sounds.MusicGame);
        await _clock.Seconds(Rest);
        if (!_player.SeesInterstitials())
            return ExecutionResult.Failure(FailureReason.Unspecified);
        if (!_manager.Show(""))
        {
            _analytics.InterstitialShowFailed("not loaded");
            return ExecutionResult.Failure(FailureReason.Unspecified);
        }
        _showingAd = true;
        await _clock.Until(() => !_showingAd);
        return ExecutionResult.Success;
    }
}

file static class Interstitials
{
    public static bool SeesInterstitials(this IPlayerGlobalData player) => player is { MembershipTimeLeft: <= 0, ShowInterstitialAd: true };
}

using Components.Profile;

namespace Components.Events.WelcomeChallenge;

/// <summary>The popup shows itself as soon as there is a prize to collect.</summary>
public sealed class AutoShowPopupByCustomTriggerEventAction(EventDataService data, ShowEventPopupCommand showPopup, Clock clock) : IEventAction
{
    public LobbyTurn Turn => LobbyTurn.WelcomeChallengeByTrigger;

    public bool IsReady() => data is { Initialized: true, AutoShowCustomTrigger: true };
    public Task WaitUntilReady(CancellationToken token) => clock.Until(IsReady, token);
    public Task Execute(CancellationToken token) => IsReady() ? showPopup.Execute(token) : Task.CompletedTask;
}

/// <summary>The popup shows itself when it hasn't been seen for hours, or when another feature asks for it.</summary>
public sealed class AutoShowPopupByCooldownEventAction(
    EventDataService data, ShowEventPopupCommand showPopup, IPlayerStatisticsData statistics, ApplicationState applicationState, Clock clock) : IEventAction
{
    public LobbyTurn Turn => LobbyTurn.WelcomeChallenge;

    public bool IsReady() => data is { Initialized: true, AutoShowCooldownReady: true };
    public Task WaitUntilReady(CancellationToken token) => clock.Until(IsReady, token);
    public Task Execute(CancellationToken token) => IsReady() ? showPopup.Execute(token) : Task.CompletedTask;

    /// <summary>The popup is due at once.</summary>
    public void InvokeManualTrigger() => data.ResetTimer();

    /// <summary>The same for players who have seen little yet, as soon as the lobby has time for popups.</summary>
    public void InvokeAfterFirstDuel()
    {
        if (statistics.CountDuels() is null or <= 1)
            Invoke().Detach();

        async Task Invoke()
        {
            await clock.Until(() => applicationState.LobbyQueuedEventsRunning);
            InvokeManualTrigger();
        }
    }
}

using Components.Analytics;
using Components.Profile;
using Protocol.Realtime;

namespace Components.ConnectionManagement;

/// <summary>
/// Tells the player of a lost connection: at once where a room waits for him, elsewhere by the login screen if it
/// doesn't come back soon. There he also ends when his room can't be waiting any more.
/// </summary>
public sealed class HandleConnectionLossCommand(
    ApplicationState applicationState,
    SceneTransitionController scenes,
    INetworkStateAdapter networkState,
    RealtimeClient client,
    IAnalyticEvents analytics,
    IPlayerStatisticsData statistics,
    Signals signalBus,
    Clock clock) : RunnableAsyncCommand
{
    private const double ReconnectTimeout = 10;

    /// <summary>The server keeps a seat for a minute, and may notice a quarter of a minute later that its player is gone.</summary>
    private const double SeatTimeout = 75;

    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    private bool IsExpected => applicationState.IsGameRunning || applicationState.IsWaitingForFriend;

    public override async Task<ExecutionResult> Execute()
    {
        // The login screen tells it in its own way, and the first lesson needs no server.
        if (scenes.Stays(SceneNames.LoginScreen) || applicationState.IsTutorialGame)
            return ExecutionResult.Success;

        if (IsExpected)
        {
            scenes.LoadAndActivate(SceneNames.Reconnect);
            analytics.InGameDisconnect();
            // A server that says goodbye takes his seat with it.
            var patience = client.DisconnectCause == DisconnectCause.ByServer ? ReconnectTimeout : SeatTimeout;
            if (!await clock.Comes(() => !IsExpected || networkState.State == ConnectionInternalState.InRoom, within: patience))
                GoToLogin();
        }
        else if (!await clock.Comes(() => networkState.State.IsConnected() || applicationState.IsTutorialGame, within: ReconnectTimeout))
        {
            analytics.OutOfGameDisconnect();
            GoToLogin();
        }
        return ExecutionResult.Success;
    }

    /// <summary>What the player was in the middle of is over, and he is told so.</summary>
    private void GoToLogin()
    {
        var loss = applicationState.IsGameRunning ? SystemMessageConfigurationSignal.GameEnded
            : scenes.IsInSight(SceneNames.FindOpponent) ? SystemMessageConfigurationSignal.SearchEnded
            : null;
        if (applicationState.IsGameRunning)
            statistics.UncountDuel();
        applicationState.IsGameRunning = applicationState.IsWaitingForFriend = false;
        scenes.DeactivateAllActiveScenes();
        scenes.LoadAndActivate(SceneNames.Lobby_Background);
        scenes.LoadAndActivate(SceneNames.LoginScreen);
        if (loss != null)
            signalBus.Fire(loss);
    }
}

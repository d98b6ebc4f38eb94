using Components.Analytics;

namespace Components.ConnectionManagement;

/// <summary>
/// Tells the player of a lost connection: at once where a room waits for him, elsewhere by the login screen if it
/// doesn't come back soon.
/// </summary>
public sealed class HandleConnectionLossCommand(
    ApplicationState applicationState,
    SceneTransitionController scenes,
    INetworkStateAdapter networkState,
    IAnalyticEvents analytics,
    Clock clock) : RunnableAsyncCommand
{
    private const double ReconnectTimeout = 10;

    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override async Task<ExecutionResult> Execute()
    {
        // The login screen tells it in its own way.
        if (scenes.IsActive(SceneNames.LoginScreen))
            return ExecutionResult.Success;

        if (applicationState.IsGameRunning || applicationState.IsWaitingForFriend)
        {
            scenes.LoadAndActivate(SceneNames.Reconnect);
            analytics.InGameDisconnect();
            return ExecutionResult.Success;
        }

        if (!await clock.Comes(() => networkState.State.IsConnected(), within: ReconnectTimeout))
        {
            analytics.OutOfGameDisconnect();
            scenes.DeactivateAllActiveScenes();
            scenes.LoadAndActivate(SceneNames.Lobby_Background);
            scenes.LoadAndActivate(SceneNames.LoginScreen);
        }
        return ExecutionResult.Success;
    }
}

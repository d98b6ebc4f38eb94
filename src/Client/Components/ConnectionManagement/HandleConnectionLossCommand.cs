using Components.Analytics;

namespace Components.ConnectionManagement;

/// <summary>
/// Tells the player of a lost connection: at once where a room waits for him, elsewhere by the login screen if it
/// doesn't come back soon.
/// </summary>
public sealed class HandleConnectionLossCommand(
    ApplicationState applicationState,
    SceneTransitionController sceneTransition,
    INetworkStateAdapter networkState,
    IAnalyticEvents analytics,
    Clock clock) : RunnableAsyncCommand
{
    private const double ReconnectTimeout = 10;

    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override async Task<ExecutionResult> Execute()
    {
        // The login screen tells it in its own way.
        if (sceneTransition.IsActive(SceneNames.LoginScreen))
            return ExecutionResult.Success;

        if (applicationState.IsGameRunning || applicationState.IsWaitingForFriend)
        {
            sceneTransition.LoadAndActivate(SceneNames.Reconnect);
            analytics.InGameDisconnect();
            return ExecutionResult.Success;
        }

        if (!await clock.Comes(() => networkState.State.IsConnected(), within: ReconnectTimeout))
        {
            analytics.OutOfGameDisconnect();
            sceneTransition.DeactivateAllActiveScenes();
            sceneTransition.LoadAndActivate(SceneNames.Lobby_Background);
            sceneTransition.LoadAndActivate(SceneNames.LoginScreen);
        }
        return ExecutionResult.Success;
    }
}

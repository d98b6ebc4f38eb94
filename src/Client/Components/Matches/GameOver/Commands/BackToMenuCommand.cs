namespace Components.GameOver;

/// <summary>From the result to the lobby, with the balances that the match has left. Pressed twice it goes once.</summary>
/// <param name="oldScene">The result screen.</param>
/// <param name="allowed">Its context.</param>
public sealed class BackToMenuCommand(
    SceneTransitionController scenes,
    INetworkStateAdapter networkState,
    WaitForInfoCommand waitForInfo,
    RequestInfoCommand requestInfo,
    IConnectionTasks connection,
    Clock clock,
    string oldScene,
    ExecutionContext allowed) : RunnableAsyncCommand, ISingleSimultaneousExecute
{
    /// <summary>Seconds after which the lobby is shown with what is known.</summary>
    private const double Patience = 10;

    public object ID => this;

    public override ExecutionContext GetAllowedContext() => allowed;

    public override async Task<ExecutionResult> Execute()
    {
        using var wait = new CancellationTokenSource();
        var info = waitForInfo.Execute(wait.Token);
        // The server describes players as they enter the lobby; one who is there already has to ask.
        if (IsInLobby)
            requestInfo.Execute();
        connection.JoinLobby();
        scenes.LoadAndActivate(SceneNames.Reconnect);
        await clock.Comes(() => IsInLobby && info.IsCompleted, within: Patience);
        wait.Cancel();

        scenes.Deactivate(SceneNames.Reconnect, immediately: false);
        // After a lost connection the player is at the login screen by now, or on the way there.
        if (scenes.IsInSight(SceneNames.LoginScreen) || !scenes.IsActive(oldScene))
            return ExecutionResult.Failure(FailureReason.ContextRestriction);
        scenes.MakeTransition(SceneNames.Lobby_Main, oldScene);
        return ExecutionResult.Success;
    }

    private bool IsInLobby => networkState.State == ConnectionInternalState.InLobby;
}

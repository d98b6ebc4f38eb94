namespace Components.LoginScreen;

/// <summary>
/// Waits until the server has told everything without which the lobby can't open. What it doesn't answer is asked for
/// again; if that doesn't help, the player is told like after a lost connection, and may try once more.
/// </summary>
public sealed class WaitForSetupCommand(
    IResponseCache responses,
    ISender sender,
    INetworkStateAdapter networkState,
    IConnectionTasks connection,
    LoginScreenModel loginScreenModel,
    TellNoConnection noConnection,
    Clock clock) : RunnableAsyncCommand, ISingleSimultaneousExecute
{
    private const double SecondsBetweenRequests = 5;
    private const int MostRequests = 3;

    private static readonly ResponseKey[] _answers =
    [
        ResponseKey.ForOpCustom(NetworkCodes.Master.LockersSettings),
        ResponseKey.ForEvent(NetworkCodes.Master.RiskAndDuelSetup),
        ResponseKey.ForEvent(NetworkCodes.Master.BannersSetup),
        ResponseKey.ForEvent(NetworkCodes.Master.StoreSetup),
        ResponseKey.ForEvent(NetworkCodes.Master.Info),
    ];

    /// <summary>The server may describe the player twice on the way; the lobby opens once.</summary>
    public object ID => this;

    public override ExecutionContext GetAllowedContext() => ExecutionContext.LoginScreen;

    public override async Task<ExecutionResult> Execute()
    {
        for (var requests = 1; !await clock.Comes(() => _answers.All(IsThere), within: SecondsBetweenRequests); requests++)
        {
            // Without a connection there is nobody to ask; the new one begins with all requests.
            if (networkState.State != ConnectionInternalState.InLobby)
                requests = 0;
            else if (requests == MostRequests)
                return GiveUp();
            else
                foreach (var answer in _answers.Where(answer => !IsThere(answer)))
                    sender.OpCustomCommand(answer.groupCode, NetworkRequestFactory.Empty);
        }
        return ExecutionResult.Success;
    }

    private ExecutionResult GiveUp()
    {
        loginScreenModel.LostConnection = true;
        connection.Disconnect();
        noConnection.Tell();
        return ExecutionResult.Failure(FailureReason.Unspecified);
    }

    private bool IsThere(ResponseKey answer) => responses.GetEventResponse(answer) != null;
}

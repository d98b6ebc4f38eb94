using Components.LoginScreen;

namespace Components.ConnectionManagement;

/// <summary>
/// On the login screen, tries once more to get a lost connection back; then tells the player that there is none. While
/// one attempt runs, nobody else begins or ends another.
/// </summary>
public sealed class TryReconnectingCommand(LoginScreenModel loginScreenModel, TellNoConnection noConnection, IConnectionTasks connection, Clock clock)
    : RunnableAsyncCommand, ISingleSimultaneousExecute
{
    private const double WaitingInSeconds = 10;

    public object ID => this;

    public override ExecutionContext GetAllowedContext() => ExecutionContext.LoginScreen;

    public override async Task<ExecutionResult> Execute()
    {
        if (!loginScreenModel.LostConnection)
            return ExecutionResult.Success;
        connection.JoinLobby();
        await clock.Comes(() => !loginScreenModel.LostConnection || noConnection.HasReason, within: WaitingInSeconds);
        if (loginScreenModel.LostConnection)
        {
            noConnection.Tell();
            connection.Disconnect();
        }
        return ExecutionResult.Success;
    }
}

using Components.LoginScreen;

namespace Components.ConnectionManagement;

/// <summary>On the login screen, tries once more to get a lost connection back; then tells the player that there is none.</summary>
public sealed class TryReconnectingCommand(ILoginScreenModel loginScreenModel, Signals signalBus, IConnectionTasks connection, Clock clock)
    : RunnableAsyncCommand
{
    private const double WaitingInSeconds = 10;

    public override ExecutionContext GetAllowedContext() => ExecutionContext.LoginScreen;

    public override async Task<ExecutionResult> Execute()
    {
        if (!loginScreenModel.LostConnection)
            return ExecutionResult.Success;
        connection.JoinLobby();
        await clock.Seconds(WaitingInSeconds);
        if (loginScreenModel.LostConnection)
        {
            connection.Disconnect();
            signalBus.Fire(SystemMessageConfigurationSignal.NoInternetConnection);
        }
        return ExecutionResult.Success;
    }
}

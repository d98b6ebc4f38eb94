namespace Components.LoginScreen;

public sealed class ConnectToLobbyAfterLoginCommand(IConnectionTasks connection, LoginScreenModel loginScreenModel) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        loginScreenModel.LoginScreenState.Value = LoginScreenState.Connecting;
        connection.JoinLobby();
        return ExecutionResult.Success;
    }
}

public sealed class ConnectToLobbyAfterCheckIfUserLoggedInChain(CheckIfUserLoggedInCommand check, ConnectToLobbyAfterLoginCommand connect)
    : CommandChain(check, new OnSuccessRunner(connect));

namespace Components.LoginScreen;

/// <summary>Shows whether a sign-in is running.</summary>
public sealed class LoginScreenAuthenticationCommand(ILoginScreenModel loginScreenModel) : RunnableCommand
{
    private bool _authProcess;

    public void Run(bool authProcess)
    {
        _authProcess = authProcess;
        Run();
    }

    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        loginScreenModel.LoginScreenState = _authProcess ? LoginScreenState.Authentication : LoginScreenState.Default;
        return ExecutionResult.Success;
    }
}

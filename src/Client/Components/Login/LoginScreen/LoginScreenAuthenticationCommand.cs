namespace Components.LoginScreen;

/// <summary>Shows whether a sign-in is running.</summary>
public sealed class LoginScreenAuthenticationCommand(LoginScreenModel loginScreenModel) : RunnableCommand<bool>
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    protected override ExecutionResult Execute(bool authProcess)
    {
        loginScreenModel.LoginScreenState.Value = authProcess ? LoginScreenState.Authentication : LoginScreenState.Default;
        return ExecutionResult.Success;
    }
}

namespace Components.SocialManagement;

/// <summary>Signs the player out; from now on he is a guest.</summary>
public sealed class UnbindUserInfoCommand(UserInfo userInfo, IRepository repository, ISocialManager socialManager) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        if (!userInfo.IsGuest)
            socialManager.Logout();
        userInfo.BecomeGuest();
        userInfo.Save(repository);
        return ExecutionResult.Success;
    }
}

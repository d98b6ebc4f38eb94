using Components.SocialManagement;

namespace Components.LoginScreen;

/// <summary>Succeeds when the client may connect without asking the player how he wants to play.</summary>
public sealed class CheckIfUserLoggedInCommand(UserInfo userInfo, LoginScreenModel loginScreenModel, Prefs prefs, IRepository repository) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        var hasPlayed = prefs.Int(PersistentStorageKeys.UserLaunchedTheGame) == 1;
        if (loginScreenModel.LostConnection || !userInfo.IsGuest || !hasPlayed)
            return ExecutionResult.Success;
        loginScreenModel.Guest.Value = repository.TryGet<KnownGuest>(PersistentStorageKeys.KnownGuest, out var guest) ? guest : null;
        loginScreenModel.LoginScreenState.Value = LoginScreenState.Default;
        return ExecutionResult.Failure(FailureReason.Unspecified);
    }
}

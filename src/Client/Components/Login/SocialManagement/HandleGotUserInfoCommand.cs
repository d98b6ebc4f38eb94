using Components.Analytics;

namespace Components.SocialManagement;

/// <summary>The player has signed in: from now on he plays with this account, also after the next start.</summary>
public sealed class HandleGotUserInfoCommand(UserInfo userInfo, IRepository repository, Signals signalBus, IAnalyticEvents analytics) : RunnableCommand<GotUserInfoSignal>
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    protected override ExecutionResult Execute(GotUserInfoSignal got)
    {
        var type = (AuthType)got.accType;
        userInfo.Become(got.id, got.name, got.url, type);
        userInfo.Save(repository);
        signalBus.Fire<LoginCompletedSignal>();
        analytics.Login(type.ToString(), true);
        return ExecutionResult.Success;
    }
}

using Components.Analytics;

namespace Components.SocialManagement;

/// <summary>The player has signed in: from now on he plays with this account, also after the next start.</summary>
public sealed class HandleGotUserInfoCommand(UserInfo userInfo, IRepository repository, Signals signalBus, IAnalyticEvents analytics) : RunnableCommand
{
    private GotUserInfoSignal _got = new();

    public void Run(GotUserInfoSignal got)
    {
        _got = got;
        Run();
    }

    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        var type = (AuthType)_got.accType;
        userInfo.Become(_got.id, _got.name, _got.url, type);
        userInfo.Save(repository);
        signalBus.Fire<LoginCompletedSignal>();
        analytics.Login(type.ToString(), true);
        return ExecutionResult.Success;
    }
}

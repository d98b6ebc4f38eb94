using Protocol.Lobby;

namespace Components.ConnectionManagement;

/// <summary>Tells a player what some trouble has done to his account or his match, before he wonders about his balance.</summary>
public abstract class TellServerTrouble<T>(IResponseCache responses, IContextManager contexts, Signals signalBus, Clock clock) : IEventAction
    where T : class
{
    /// <summary>Nothing of the login screen is seen behind the message by then.</summary>
    private const double Calm = 0.4;

    protected ResponseWrapper? News => responses.GetEventResponse(MessageKey.Of<T>());

    public abstract LobbyTurn Turn { get; }

    public bool IsReady() => News is { DidProcess: false };

    public Task WaitUntilReady(CancellationToken token) => clock.Until(IsReady, token);

    public virtual async Task Execute(CancellationToken token)
    {
        await clock.Seconds(Calm, token);
        if (News is not { DidProcess: false } news)
            return;
        news.DidProcess = true;
        if (news.Read<T>() is not { } trouble)
            return;
        signalBus.Fire(MessageOf(trouble));
        // It is there at once, and a quick player may have closed it by the next frame.
        await clock.Until(() => !contexts.IsActive(ExecutionContext.SystemMessage), token);
    }

    protected abstract SystemMessageConfigurationSignal MessageOf(T trouble);
}

/// <summary>A damaged disk has cost him something.</summary>
public sealed class TellDamagedAccount(IResponseCache responses, IContextManager contexts, Signals signalBus, Clock clock)
    : TellServerTrouble<AccountDamaged>(responses, contexts, signalBus, clock)
{
    public override LobbyTurn Turn => LobbyTurn.DamagedAccount;

    protected override SystemMessageConfigurationSignal MessageOf(AccountDamaged trouble) => SystemMessageConfigurationSignal.GetWarning(
        trouble.IsLost ? Captions.Message.AccountLost : Captions.Message.AccountFromCopy, SystemMessageConfigurationSignal.Type.Warning);
}

using Protocol.Lobby;

namespace Components.ConnectionManagement;

/// <summary>Tells a player what a damaged disk has cost him, before he wonders about his balance.</summary>
public sealed class TellDamagedAccount(IResponseCache responses, IContextManager contexts, Signals signalBus, Clock clock) : IEventAction
{
    private ResponseWrapper? News => responses.GetEventResponse(MessageKey.Of<AccountDamaged>());

    public LobbyTurn Turn => LobbyTurn.DamagedAccount;

    public bool IsReady() => News is { DidProcess: false };

    public Task WaitUntilReady(CancellationToken token) => clock.Until(IsReady, token);

    public async Task Execute(CancellationToken token)
    {
        var news = News!;
        news.DidProcess = true;
        if (news.Read<AccountDamaged>() is not { } damage)
            return;
        signalBus.Fire(SystemMessageConfigurationSignal.GetWarning(
            damage.IsLost ? Captions.Message.AccountLost : Captions.Message.AccountFromCopy, SystemMessageConfigurationSignal.Type.Warning));
        await clock.Until(() => contexts.IsActive(ExecutionContext.SystemMessage), token);
        await clock.Until(() => !contexts.IsActive(ExecutionContext.SystemMessage), token);
    }
}

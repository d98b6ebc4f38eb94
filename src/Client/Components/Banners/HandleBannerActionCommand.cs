using Components.Lobby;
using Components.Shop;

namespace Components.Banners;

/// <summary>Asks for the day in the VIP club that costs nothing.</summary>
public sealed class FreeVipSignal;

/// <summary>Does what a banner offers: one of <see cref="StoreActions"/>.</summary>
public sealed class HandleBannerActionCommand(Signals signals, ApplicationState applicationState) : RunnableCommand<BannerActionSignal>
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    protected override ExecutionResult Execute(BannerActionSignal signal)
    {
        if (applicationState.LobbyInputBlocked)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        object? wish = signal.ActionName switch
        {
            StoreActions.ForMoney => new PressBuySignal(signal.Params["ProductId"].GetString()!),
            StoreActions.TryVip => new FreeVipSignal(),
            StoreActions.PlayDuel => new QuickPlayDuelSignal(),
            StoreActions.LogIn => new LogoutSignal(),
            StoreActions.Tutorial => new StartTutorialSignal(),
            _ => null,
        };
        if (wish != null)
            signals.Fire(wish);
        return ExecutionResult.Success;
    }
}

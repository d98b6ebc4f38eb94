using Components.Lobby;
using Components.Shop;

namespace Components.Banners;

/// <summary>Asks for the day in the VIP club that costs nothing.</summary>
public sealed class FreeVipSignal;

/// <summary>Does what a banner offers. A name that isn't known does nothing: the server may be newer.</summary>
public sealed class HandleBannerActionCommand(Signals signals, ApplicationState applicationState) : RunnableCommand<BannerActionSignal>
{
    public const string Buy = "buy";

    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    protected override ExecutionResult Execute(BannerActionSignal signal)
    {
        if (applicationState.LobbyInputBlocked)
            return ExecutionResult.Failure(FailureReason.Unspecified);
        object? wish = signal.ActionName switch
        {
            Buy => new PressBuySignal(signal.Params["ProductId"].GetString()!),
            "tryVip" => new FreeVipSignal(),
            "playDuel" => new QuickPlayDuelSignal(),
            "login" => new LogoutSignal(),
            "tutorial" => new StartTutorialSignal(),
            _ => null,
        };
        if (wish != null)
            signals.Fire(wish);
        return ExecutionResult.Success;
    }
}

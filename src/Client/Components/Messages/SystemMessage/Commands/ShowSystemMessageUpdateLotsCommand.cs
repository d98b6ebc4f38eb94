using Components.Shop;

namespace Components.SystemMessage;

/// <summary>Asks whether the player pays for new lots in the shop.</summary>
public sealed class ShowSystemMessageUpdateLotsCommand(ShopModel shop, Signals signalBus) : RunnableCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Any;

    public override ExecutionResult Execute()
    {
        signalBus.Fire(shop.HasGaps ? SystemMessageConfigurationSignal.GetUpdateLots(shop.CostForUpdateLots) : PurchaseMessages.NothingToRenew);
        return ExecutionResult.Success;
    }
}

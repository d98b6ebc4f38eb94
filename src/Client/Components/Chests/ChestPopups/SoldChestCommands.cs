using Components.Chest;
using Components.Shop;
using Protocol.Lobby;

namespace Components.ChestPopups;

/// <summary>Shows what is in a chest that the shop sells, and lets the player buy it there.</summary>
public sealed class OpenChestInfoCommand(
    ChestSettings settings, ChestPopupModel popup, IResponseCache responses, StoreCatalogue catalogue, SceneTransitionController scenes, IContextManager contexts, Signals signalBus)
    : RunnableCommand<string>
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Shop;

    /// <param name="chest">Its kind.</param>
    protected override ExecutionResult Execute(string chest)
    {
        var product = responses.Last<StoreNews>()?.Store.Products.FirstOrDefault(product => product.Name == chest);
        if (product == null || catalogue.Find(product.ProductId) is not { } item || !settings.Settings.TryGetValue(chest, out var kind))
        {
            signalBus.Fire(PurchaseMessages.Unavailable);
            return ExecutionResult.Failure(FailureReason.Unspecified);
        }
        popup.ShowForSale(kind, item);
        contexts.PreviousContext = ExecutionContext.Shop;
        contexts.DeactivateContext(ExecutionContext.Shop);
        scenes.LoadAndActivate(SceneNames.Popup_Chest);
        return ExecutionResult.Success;
    }
}

/// <summary>Buys the chest that is shown. It opens as soon as the server has heard of the payment, which closes the popup.</summary>
public sealed class ClickBuyChestCommand(ChestPopupModel popup, IBuyProductCommand buy) : RunnableAsyncCommand
{
    public override ExecutionContext GetAllowedContext() => ExecutionContext.Popup_Chest;

    public override async Task<ExecutionResult> Execute()
    {
        if (popup.IsRequesting.Value)
            return ExecutionResult.Failure(FailureReason.OnlyOneRunningInstanceAllowed);
        popup.IsRequesting.Value = true;
        if (await buy.Execute(popup.ProductId, CancellationToken.None))
            return ExecutionResult.Success;
        popup.IsRequesting.Value = false;
        return ExecutionResult.Failure(FailureReason.Unspecified);
    }
}

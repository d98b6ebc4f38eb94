using Components.Analytics;

namespace Components.Shop;

/// <summary>Stands between the game and the store. Every press to buy ends in one signal: it is paid, or it failed.</summary>
public sealed class StorePurchaseManager(
    IPlatformStore store, StoreCatalogue catalogue, ReceiptsData receipts, IAnalyticEvents analytics, PurchaseRevenueReporter revenue, Signals signals, Clock clock) : IStoreListener
{
    private bool _isInitialized;

    public void Initialize() => store.Initialize(this);

    public void Buy(string productId)
    {
        if (!_isInitialized)
            Fail(productId, PurchaseFailureReason.PurchasingUnavailable);
        else if (catalogue.Find(productId) is { } item)
            store.InitiatePurchase(item);
        else
            Fail(productId, PurchaseFailureReason.ProductUnavailable);
    }

    public void OnInitialized() => _isInitialized = true;

    public bool ProcessPurchase(StoreItem item, Receipt receipt)
    {
        receipts.Add(receipt);
        revenue.ReportRevenue((float)item.Price, item.Currency);
        analytics.PurchaseSuccessful(item.Id);
        signals.Fire(new PurchaseCompletedSignal(item.Id));
        return true;
    }

    public void OnPurchaseFailed(StoreItem item, PurchaseFailureReason reason)
    {
        analytics.PurchaseFailed(item.Id, reason.ToString());
        signals.Fire(new PurchaseFailedSignal(item.Id, reason));
        signals.Fire(new SetProductLoaderStateSignal { productId = item.Id, isPurchasing = false });
        if (reason is PurchaseFailureReason.PurchasingUnavailable or PurchaseFailureReason.ProductUnavailable)
            signals.Fire(PurchaseMessages.Unavailable);
        else if (reason != PurchaseFailureReason.UserCancelled)
            signals.Fire(PurchaseMessages.Failed);
    }

    /// <summary>When the press has returned, so that whoever pressed can begin to wait.</summary>
    private void Fail(string productId, PurchaseFailureReason reason) =>
        clock.After(0, () => OnPurchaseFailed(new StoreItem(productId, 0, ""), reason));
}

/// <summary>What a player is told of a purchase that isn't simply done.</summary>
public static class PurchaseMessages
{
    public static readonly SystemMessageConfigurationSignal Unavailable = Of(Captions.Purchase.Unavailable);
    public static readonly SystemMessageConfigurationSignal Failed = Of(Captions.Purchase.Failed);
    public static readonly SystemMessageConfigurationSignal SoldOut = Of(Captions.Shop.SoldOut);
    public static readonly SystemMessageConfigurationSignal NothingToRenew = Of(Captions.Shop.AllThere) with { TitleText = "sysmes/upd_shop_title" };
    public static readonly SystemMessageConfigurationSignal Waiting = Of(Captions.Purchase.Waiting);

    private static SystemMessageConfigurationSignal Of(string text) => SystemMessageConfigurationSignal.GetWarning(text, SystemMessageConfigurationSignal.Type.Warning);
}

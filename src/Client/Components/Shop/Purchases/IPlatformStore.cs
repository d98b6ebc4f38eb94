namespace Components.Shop;

/// <summary>Why a store didn't sell. The order is that of the stores.</summary>
public enum PurchaseFailureReason
{
    PurchasingUnavailable,
    ExistingPurchasePending,
    ProductUnavailable,
    SignatureInvalid,
    UserCancelled,
    PaymentDeclined,
    DuplicateTransaction,
    Unknown,
}

/// <summary>Something that a platform's store sells.</summary>
/// <param name="Price">In the player's currency.</param>
public sealed record StoreItem(string Id, decimal Price, string Currency)
{
    public string PriceText => string.Format(ClientInfo.GetCurrencyFormat(), Price);
}

/// <summary>The store of the platform on which the game runs. It tells its listener what happens, and never inside a call.</summary>
public interface IPlatformStore
{
    /// <summary>Begins, each time the game hears what is sold. What was paid and not handed over is delivered again.</summary>
    void Initialize(IStoreListener listener);

    /// <summary>Lets the player buy; the store asks him by itself.</summary>
    void InitiatePurchase(StoreItem item);
}

public interface IStoreListener
{
    void OnInitialized();

    /// <returns>Whether the receipt is safe. Until it is, the store delivers the purchase again at each start.</returns>
    bool ProcessPurchase(StoreItem item, Receipt receipt);

    void OnPurchaseFailed(StoreItem item, PurchaseFailureReason reason);
}

/// <summary>Proves a purchase. What it covers is read by the server alone.</summary>
/// <param name="Store">The store's name for itself.</param>
public sealed record Receipt(string Store, string Payload, string TransactionID);

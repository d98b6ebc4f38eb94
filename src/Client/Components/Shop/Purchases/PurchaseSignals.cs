namespace Components.Shop;

/// <summary>Sells something of the store. Whoever waits for the outcome runs <see cref="IBuyProductCommand"/> instead.</summary>
public sealed record PressBuySignal(string ProductId);

/// <summary>It is paid, and the receipt is safe. What was bought comes as <see cref="Protocol.Lobby.ShopRewards"/>.</summary>
public sealed record PurchaseCompletedSignal(string ProductId);

public sealed record PurchaseFailedSignal(string ProductId, PurchaseFailureReason Reason);

namespace Protocol.Lobby;

/// <summary>Buys a lot of the store for gold.</summary>
[Request(NetworkCodes.Master.PurchaseFromShop)]
public sealed record BuyLot(string ProductId);

/// <summary>What became of it, and how the lot stands now, whether it was sold or not.</summary>
/// <param name="AdsWatched">-1 for one that needs no adverts; the same for <paramref name="AdsNeeded"/>.</param>
[Answer(NetworkCodes.Master.PurchaseFromShop)]
public sealed record LotBought(bool IsBought, string ProductId, int AdsWatched, int AdsNeeded, LotStateType State);

public enum LotStateType { Active = 0, NotActive = 1, WaitForAd = 2 }

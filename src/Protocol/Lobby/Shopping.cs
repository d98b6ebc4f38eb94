namespace Protocol.Lobby;

/// <summary>Whether something can be bought.</summary>
public enum ProductState
{
    Active = 0,

    /// <summary>It was bought, and comes back later.</summary>
    NotActive = 1,

    /// <summary>Adverts must be watched for it first.</summary>
    WaitForAd = 2,
}

/// <summary>Buys something that costs gold, or nothing.</summary>
[Request(NetworkCodes.Master.PurchaseFromShop)]
public sealed record BuyLot(string Id);

/// <param name="AdvertsWatched">-1 for a lot without adverts; the same for those it needs.</param>
[Answer(NetworkCodes.Master.PurchaseFromShop)]
public sealed record LotBought(bool IsBought, string Id, int AdvertsWatched, int AdvertsNeeded, ProductState State);

/// <summary>An advert was watched for a lot.</summary>
[Event(NetworkCodes.Master.PurchaseFromShop)]
public sealed record LotChanged(bool IsGranted, string Id, int AdvertsWatched, int AdvertsNeeded, ProductState State);

/// <summary>Pays for new lots; <see cref="StoreNews"/> follow.</summary>
[Request(NetworkCodes.Master.UpdateLots)]
public sealed record RenewLots;

[Answer(NetworkCodes.Master.UpdateLots)]
public sealed record LotsRenewed(bool IsDone);

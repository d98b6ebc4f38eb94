using Server.Accounts;

namespace Server.Shop;

/// <summary>
/// A feature that sells something in the store which is more than rewards: a pass, a step in an event. What brings rewards
/// alone stands in the settings. The class is found by itself.
/// </summary>
public interface IProductOwner
{
    /// <summary>Dollars, by which a purchase also brings VIP points; null for a product of somebody else.</summary>
    decimal? PriceOf(string productId);

    /// <summary>What the purchase changes, and what the player sees that he got. It was paid, so it must always be delivered.</summary>
    (Account Player, IReadOnlyList<Reward> Rewards) Deliver(Account player, string productId);

    /// <summary>The banner of a product of this feature as this player sees it now; null for none.</summary>
    StoreOffer? OfferFor(Account player, StoreOffer offer) => null;
}

internal static class ProductOwners
{
    /// <summary>Who delivers a product; null when nobody sells it.</summary>
    public static IProductOwner? Of(this IReadOnlyList<IProductOwner> owners, string productId) =>
        owners.FirstOrDefault(owner => owner.PriceOf(productId) is not null);
}

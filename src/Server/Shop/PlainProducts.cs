using Server.Accounts;
using Server.Settings;

namespace Server.Shop;

/// <summary>Products that bring nothing but rewards.</summary>
internal sealed class PlainProducts(ServerSettings settings) : IProductOwner
{
    public decimal? PriceOf(string productId) =>
        settings.Shop.ContentOf(productId).Count > 0 ? settings.Shop.DollarsFor(productId) : null;

    public (Account Player, IReadOnlyList<Reward> Rewards) Deliver(Account player, string productId) => (player, settings.Shop.ContentOf(productId));
}

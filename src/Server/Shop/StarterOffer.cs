using Protocol;
using Server.Accounts;
using Server.Loop;
using Server.Settings;

namespace Server.Shop;

/// <summary>A good beginning at a low price, for a few days and once for each player.</summary>
internal sealed class StarterOffer(ServerSettings settings, ServerLoop loop) : IProductOwner
{
    private const int FromLevel = 2;

    private readonly StoreOffer? _offer = settings.Shop.Offers.FirstOrDefault(offer => offer.ProductId.EndsWith(".starter", StringComparison.Ordinal));

    /// <summary>The time begins when the player first can see it.</summary>
    public Account Begin(Account player) => _offer is null || player.Shopping.StarterUntil is not null || player.Level < FromLevel
        ? player
        : player with { Shopping = player.Shopping with { StarterUntil = loop.Today.AddSeconds(_offer.Seconds) } };

    public decimal? PriceOf(string productId) => productId == _offer?.ProductId ? _offer.Price(CurrencyCodes.USD) : null;

    public (Account Player, IReadOnlyList<Reward> Rewards) Deliver(Account player, string productId) =>
        (player with { Shopping = player.Shopping with { StarterUntil = loop.Today } }, settings.Shop.ContentOf(productId));

    public StoreOffer? OfferFor(Account player, StoreOffer offer) =>
        player.Shopping.StarterUntil is { } end && end > loop.Today ? offer.Lasting(end - loop.Today) : null;
}

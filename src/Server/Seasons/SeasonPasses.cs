using Protocol;
using Protocol.Lobby;
using Server.Accounts;
using Server.Loop;
using Server.Settings;
using Server.Shop;

namespace Server.Seasons;

/// <summary>The golden and the elite pass. They count for the season the buyer is in, and end with it.</summary>
internal sealed class SeasonPasses(ServerSettings settings, SeasonTrack track, AccountBook accounts, ServerLoop loop) : IProductOwner
{
    private SeasonPass First => settings.Season.Season;

    public decimal? PriceOf(string productId) =>
        productId == First.BundleId ? First.Prices[CurrencyCodes.USD] : productId == First.EliteBundleId ? First.ElitePrices[CurrencyCodes.USD] : null;

    public (Account Player, IReadOnlyList<Reward> Rewards) Deliver(Account player, string productId)
    {
        var pass = productId == First.EliteBundleId ? PremiumPassTypes.ExtendedPremium : PremiumPassTypes.Premium;
        return player.Season.Pass < pass
            ? (player with { Season = player.Season with { Pass = pass } }, [new Reward(RewardType.Perk, pass == PremiumPassTypes.Premium ? "goldenpass" : "elitepass", 1)])
            : (player, [new Reward(RewardType.Gold, "Gold", settings.Season.SeasonRules.PassAgainGold[pass])]);
    }

    public StoreOffer? OfferFor(Account player, StoreOffer offer) =>
        player.Season is { Pass: PremiumPassTypes.None, IsOver: false } && track.IsOpenTo(player)
            ? offer.Lasting(accounts.PassSeasons.End(loop.Today) - loop.Today) with { BannerUrl = settings.Season.BannerOf(track.TurnOf(player)) ?? offer.BannerUrl }
            : null;
}

using Protocol;
using Protocol.Lobby;
using Server.Accounts;
using Server.Lobby;
using Server.Loop;
using Server.Settings;

namespace Server.Shop;

/// <summary>What the shop has for one player: some lots are gone until they are renewed, and some offers aren't for everybody.</summary>
internal sealed class Shelves(ServerSettings settings, AccountBook accounts, IReadOnlyList<IProductOwner> owners, StarterOffer starter, ServerLoop loop)
{
    private const string FreeDie = "power_die_free";

    private ShopSettings Shop => settings.Shop;

    public StoreNews For(Account player) => new(
        Shop.Store with
        {
            Lots = [.. Shop.Store.Lots.Select(lot => lot with
            {
                State = (int)StateOf(player, lot),
                AdProgress = lot.AdProgress is [_, var needed] ? [WatchedFor(player, lot), needed] : null,
            })],
        },
        [.. Shop.Offers.Select(offer => OfferFor(player, offer)).OfType<StoreOffer>()],
        Shop.Country);

    /// <summary>Tells a player what there is, and remembers it.</summary>
    /// <param name="onlyNews">Not if it is what he knows already.</param>
    public void Show(Session session, bool onlyNews = false)
    {
        var player = accounts.Get(session.PlayerId);
        if (starter.Begin(player) is var now && now != player)
            player = accounts.Change(player.Id, _ => now);
        var news = For(player);
        var content = ContentOf(news);
        if (onlyNews && (session.KnownShop is null || session.KnownShop == content))
            return;
        session.KnownShop = content;
        session.Tell(news);
    }

    /// <summary>The player's client has changed a lot by itself.</summary>
    public void Note(Session? session)
    {
        if (session?.KnownShop is not null)
            session.KnownShop = ContentOf(For(accounts.Get(session.PlayerId)));
    }

    public StoreProduct? Find(string lot) => Shop.Store.Lots.FirstOrDefault(one => one.ProductId == lot);

    public ProductState StateOf(Account player, StoreProduct lot)
    {
        var id = lot.ProductId;
        if (id == FreeDie)
            return player.FreeDieAt > loop.Today ? ProductState.NotActive : ProductState.Active;
        if (id == StoreProduct.Membership)
            return player.VipOfferAt > loop.Today ? ProductState.NotActive : ProductState.Active;
        if (id.Contains(StoreProduct.VipPoints, StringComparison.Ordinal))
            return player.VipLevel < settings.Vip.Levels.Count ? ProductState.Active : ProductState.NotActive;
        if (Now(player).BoughtLots.Contains(id))
            return ProductState.NotActive;
        return lot.AdProgress is [_, var needed] && WatchedFor(player, lot) < needed ? ProductState.WaitForAd : ProductState.Active;
    }

    public int WatchedFor(Account player, StoreProduct lot) => lot.AdProgress is null ? -1 : Now(player).LotAdverts.GetValueOrDefault(lot.ProductId);

    /// <summary>The player after he took the lot; what it costs and brings is another matter.</summary>
    public Account Take(Account player, StoreProduct lot) => lot.ProductId switch
    {
        FreeDie => player with { FreeDieAt = loop.Today.AddHours(Shop.StoreRules.FreeDieHours) },
        StoreProduct.Membership => player with { VipOfferAt = loop.Today.AddDays(lot.Amount) },
        var id when id.Contains(StoreProduct.VipPoints, StringComparison.Ordinal) => player,
        var id => player with { Shopping = Now(player) with { BoughtLots = [.. Now(player).BoughtLots, id] } },
    };

    /// <summary>One more advert was watched for a lot.</summary>
    public Account Watch(Account player, StoreProduct lot)
    {
        var shopping = Now(player);
        return player with { Shopping = shopping with { LotAdverts = new Dictionary<string, int>(shopping.LotAdverts) { [lot.ProductId] = WatchedFor(player, lot) + 1 } } };
    }

    /// <summary>Whether new lots would bring anything back: something was bought, or adverts were watched for it.</summary>
    public bool HasGaps(Account player) => Now(player) is var shopping && shopping.BoughtLots.Count + shopping.LotAdverts.Count > 0;

    public Account Renew(Account player) => player with { Shopping = Now(player).Renewed() };

    private static string ContentOf(StoreNews news) =>
        string.Join(' ', [.. news.Store.Lots.Select(lot => $"{lot.State}{lot.AdProgress?[0]}"), .. news.Offers.Select(offer => offer.BannerUrl)]);

    private Shopping Now(Account player) => player.Shopping.In(accounts.ShopLots.Season(loop.Today));

    /// <summary>What sells nothing has no owner, and is for everybody.</summary>
    private StoreOffer? OfferFor(Account player, StoreOffer offer) =>
        owners.Of(offer.ProductId) is { } owner ? owner.OfferFor(player, offer) : offer.Action == StoreActions.ForMoney ? null : offer;
}

using Protocol.Lobby;

namespace Components.Shop;

/// <summary>What the platform's store sells, as the server last said it.</summary>
public sealed class StoreCatalogue(IResponseCache responses)
{
    private const string Gift = "Shop/default_icon";

    /// <summary>Null for something that isn't sold.</summary>
    public StoreItem? Find(string productId)
    {
        var currency = ClientInfo.GetCurrencyCode();
        return responses.Last<StoreNews>() is { Store: var store } news
            && (store.Products.Concat(store.EventProducts).Any(product => product.ProductId == productId) || store.Offers.Contains(productId))
                ? new StoreItem(productId, PriceOf(news, productId, currency) ?? 0, currency)
                : null;
    }

    /// <summary>What a product of an event adds to its worth, in percent.</summary>
    public int ExtraOf(string productId) =>
        responses.Last<StoreNews>()?.Store.EventProducts.FirstOrDefault(product => product.ProductId == productId)?.Extra ?? 0;

    /// <summary>The key of its name and the address of its picture.</summary>
    public (string Name, string Picture) Describe(string productId)
    {
        var news = responses.Last<StoreNews>();
        if (news?.Store.Products.Concat(news.Store.EventProducts).FirstOrDefault(product => product.ProductId == productId) is { } product)
            return (product.Action == StoreActions.ShowChest ? $"{product.Name} chest" : product.Name, product.Preview);
        var name = productId[(productId.LastIndexOf('.') + 1)..];
        var isPass = responses.Last<SeasonNews>()?.Season is { } season && (productId == season.BundleId || productId == season.EliteBundleId);
        return (GameLoop.Current.Terms.Find($"offers/{name}_title") == null ? "shop/offers" : $"offers/{name}_title", isPass ? $"Perk/{name}" : Gift);
    }

    private decimal? PriceOf(StoreNews news, string productId, string currency)
    {
        if (news.Store.Products.Concat(news.Store.EventProducts).FirstOrDefault(product => product.ProductId == productId) is { } product)
            return product.Prices.TryGetValue(currency, out var price) ? price : null;
        if (news.Offers.FirstOrDefault(offer => offer.ProductId == productId)?.Price(currency) is { } offered)
            return offered;
        var season = responses.Last<SeasonNews>()?.Season;
        var prices = productId == season?.BundleId ? season.Prices : productId == season?.EliteBundleId ? season.ElitePrices : null;
        return prices?.TryGetValue(currency, out var pass) == true ? pass : null;
    }
}

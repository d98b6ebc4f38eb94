using Protocol.Lobby;
using Protocol.Settings;
using Section = Core.SetShopSectionSignal.Type;

namespace Components.Shop;

/// <summary>
/// Fills the shop with what the server sells. What is still there stays as it is, with its running purchase, so that a
/// player who looks at it isn't disturbed.
/// </summary>
public sealed class HandleStoreSetupCommand(ShopModel shop, OffersFeaturingRepository featured, SceneTransitionController scenes, Clock clock) : MessageCommand<StoreNews>
{
    public override void Hear(StoreNews news)
    {
        var items = news.Offers.Select(Of)
            .Concat(news.Store.Products.Select(product => Of(product, ItemType.Product)))
            .Concat(news.Store.Lots.Where(lot => lot.ProductId != StoreProduct.Membership).Select(lot => Of(lot, ItemType.Lot)))
            .Where(one => one.Item.Action != StoreActions.ShowChest || scenes.Exists(SceneNames.Popup_Chest))
            .ToLookup(one => one.Category, one => one.Item);
        var categories = news.Store.Categories.Select(category =>
            new Category(category.Id, category.Name, category.CountInRow, (Section)category.SectionIndex, [.. items[category.Id]])).ToList();

        var purchasing = shop.Categories.SelectMany(category => category.Items).Where(item => item.IsPurchasing.Value).Select(item => item.ProductId).ToHashSet();
        foreach (var item in categories.SelectMany(category => category.Items))
            item.IsPurchasing.Value = purchasing.Contains(item.ProductId);
        if (!shop.Categories.Select(category => category.Id).SequenceEqual(categories.Select(category => category.Id)))
            shop.Categories.Clear();
        foreach (var (index, category) in categories.Index())
            Show(index, category);

        featured.RefreshOffers(news.Offers.Where(offer => offer is { ShowInLobby: true, OpensPerDay: not 0 }).ToDictionary(offer => offer.ProductId, offer => offer.OpensPerDay ?? int.MaxValue));
    }

    private void Show(int index, Category category)
    {
        var known = index < shop.Categories.Count ? shop.Categories[index] : null;
        if (known?.Items.Count == category.Items.Count && known.Items.Zip(category.Items).All(items => items.First.IsSameAs(items.Second)))
        {
            foreach (var (item, news) in known.Items.Zip(category.Items))
                item.TakeOver(news);
            return;
        }
        if (known != null)
            shop.Categories.RemoveAt(index);
        shop.Categories.Insert(index, category);
    }

    private (int Category, ShopItem Item) Of(StoreProduct product, ItemType type)
    {
        var currency = type == ItemType.Lot ? CurrencyCodes.GOLD : ClientInfo.GetCurrencyCode();
        var item = new ShopItem(clock)
        {
            ProductId = product.ProductId,
            Type = type,
            Name = product.Name,
            Preview = product.Preview,
            Amount = product.Amount,
            Extra = product.Extra,
            Promo = (PromoType)product.Promo,
            Price = (double)product.Prices.GetValueOrDefault(currency),
            Action = product.Action,
        };
        item.State.Value = (ProductState)product.State;
        if (product.AdProgress is [var watched, var needed])
            item.Adverts.Value = new Progress(watched, needed);
        return (product.ProductType, item);
    }

    private (int Category, ShopItem Item) Of(StoreOffer offer) => (offer.CategoryId, new ShopItem(clock)
    {
        ProductId = offer.ProductId,
        Type = ItemType.Offer,
        Preview = offer.BannerUrl,
        Action = offer.Action,
        ShowInLobby = offer.ShowInLobby,
        OpensLarge = offer.OpensPerDay != 0,
        Config = offer.Params,
        SecondsLeft = offer.Seconds,
    });
}

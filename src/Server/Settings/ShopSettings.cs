using System.Text.Json;
using Protocol;

namespace Server.Settings;

/// <summary>What the shop sells for money, gold and adverts, as the client reads it, and the rules around it.</summary>
public sealed record ShopSettings(Store Store, string Country, IReadOnlyList<StoreOffer> Offers, ShopSettings.LotRules StoreRules)
{
    /// <param name="Brings">What the products of a category are, by its number; their amount stands with them.</param>
    /// <param name="Grants">What single products bring.</param>
    public sealed record LotRules(
        int LotsHours,
        int LotsRefreshGold,
        int FreeDieHours,
        IReadOnlyDictionary<int, RewardType> Brings,
        IReadOnlyDictionary<string, IReadOnlyList<Reward>> Grants);

    public StoreProduct? Find(string productId) =>
        Store.Products.Concat(Store.EventProducts).Concat(Store.Lots).FirstOrDefault(product => product.ProductId == productId);

    /// <summary>Null for what isn't sold for money.</summary>
    public decimal? DollarsFor(string productId) => Find(productId) is { } product && product.Prices.TryGetValue(CurrencyCodes.USD, out var dollars) ? dollars : null;

    /// <summary>What a product or a lot brings; nothing for one that a feature delivers.</summary>
    public IReadOnlyList<Reward> ContentOf(string productId) =>
        StoreRules.Grants.TryGetValue(productId, out var grants) ? grants
        : Find(productId) is { } product && StoreRules.Brings.TryGetValue(product.ProductType, out var type) ? [new Reward(type, product.Name, product.Amount)]
        : [];

    internal void Check(SettingsCheck check)
    {
        check.Unique("store.Categories", Store.Categories, category => category.Id);
        check.Unique("store.Products", [.. Store.Products, .. Store.EventProducts, .. Store.Lots], product => product.ProductId);
        foreach (var product in Store.Products.Concat(Store.EventProducts))
            check.BothCurrencies($"store {product.ProductId}.Prices", product.Prices);
        foreach (var lot in Store.Lots)
        {
            check.That(lot.Prices.TryGetValue(CurrencyCodes.GOLD, out var gold) && gold >= 0, $"store {lot.ProductId}.Prices", "needs \"GOLD\", not below 0");
            check.That(ContentOf(lot.ProductId).Count > 0, $"storeRules.grants", $"lacks \"{lot.ProductId}\"");
            check.That(lot.AdProgress is null or [_, > 0], $"store {lot.ProductId}.AdProgress", "must be [watched, needed]");
        }

        for (var index = 0; index < Offers.Count; index++)
        {
            var parameters = Offers[index].Params;
            check.That(parameters.TryGetValue("ProductId", out var id) && id.ValueKind == JsonValueKind.String, $"offers[{index}].Params.ProductId", "must be a text");
            check.That(parameters.TryGetValue("Timer", out var timer) && timer.ValueKind == JsonValueKind.Number && timer.TryGetInt32(out _), $"offers[{index}].Params.Timer", "must be a number of seconds");
        }

        check.Unique("offers", Offers, offer => offer.Params["ProductId"].GetString());
        check.Count("storeRules.freeDieHours", StoreRules.FreeDieHours, 10_000);
        check.Lasts("storeRules.lotsHours", StoreRules.LotsHours / 24.0);
    }
}

using System.Text.Json;
namespace Server.Settings;

/// <summary>What the shop sells for money, gold and adverts, as the client reads it, and the rules around it.</summary>
public sealed record ShopSettings(Store Store, string Country, IReadOnlyList<StoreOffer> Offers, ShopSettings.LotRules StoreRules)
{
    public sealed record LotRules(
        int LotsHours,
        int LotsRefreshGold,
        int FreeDieHours,
        IReadOnlyDictionary<string, IReadOnlyList<Reward>> Grants);

    internal void Check(SettingsCheck check)
    {
        check.Unique("store.Categories", Store.Categories, category => category.Id);
        check.Unique("store.Products", [.. Store.Products, .. Store.EventProducts, .. Store.Lots], product => product.ProductId);
        foreach (var product in Store.Products.Concat(Store.EventProducts))
            check.BothCurrencies($"store {product.ProductId}.Prices", product.Prices);
        foreach (var lot in Store.Lots)
        {
            check.That(lot.Prices.ContainsKey("GOLD"), $"store {lot.ProductId}.Prices", "needs \"GOLD\"");
            check.That(lot.AdProgress is null or [_, > 0], $"store {lot.ProductId}.AdProgress", "must be [watched, needed]");
        }

        for (var index = 0; index < Offers.Count; index++)
        {
            var parameters = Offers[index].Params;
            check.That(parameters.TryGetValue("ProductId", out var id) && id.ValueKind == JsonValueKind.String, $"offers[{index}].Params.ProductId", "must be a text");
            check.That(parameters.TryGetValue("Timer", out var timer) && timer.ValueKind == JsonValueKind.Number, $"offers[{index}].Params.Timer", "must be a number of seconds");
        }

        check.That(StoreRules.LotsHours > 0, "storeRules.lotsHours", "must be above 0");
    }
}

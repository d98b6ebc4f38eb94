using System.Text.Json;
using System.Text.Json.Serialization;

namespace Protocol.Settings;

/// <summary>What the shop sells for money, gold and adverts.</summary>
/// <param name="Offers">Ids of the products that are sold on banners.</param>
public sealed record Store(
    float VipRate,
    IReadOnlyList<StoreCategory> Categories,
    IReadOnlyList<StoreProduct> Products,
    IReadOnlyList<StoreProduct> EventProducts,
    IReadOnlyList<StoreProduct> Lots,
    IReadOnlyList<string> Offers);

public sealed record StoreCategory(int Id, string Name, int CountInRow, int SectionIndex);

/// <summary>A product of the platform store, or a lot for gold; <paramref name="ProductType"/> is its category.</summary>
/// <param name="AdProgress">Adverts watched and needed.</param>
public sealed record StoreProduct(
    string ProductId,
    string Name,
    string Preview,
    int Amount,
    int Extra,
    int Promo,
    int ProductType,
    IReadOnlyDictionary<string, decimal> Prices,
    string Action,
    int State,
    [property: JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)] IReadOnlyList<int>? AdProgress = null)
{
    /// <summary>What the VIP club sells in its own window.</summary>
    public const string Membership = "vip_30d";

    /// <summary>Stands in the id of each lot that brings points of the club.</summary>
    public const string VipPoints = "vip_points";
}

/// <summary>A banner; what stands in <paramref name="Params"/> is between the banner's texts and its layout.</summary>
/// <param name="OpensPerDay">
/// How often a day it may open large by itself; without it, whenever its turn comes. With 0 it stands in the lobby's carousel
/// alone, and a click there does at once what it offers.
/// </param>
public sealed record StoreOffer(
    string BannerUrl,
    int CategoryId,
    string Action,
    bool ShowInLobby,
    IReadOnlyDictionary<string, JsonElement> Params,
    [property: JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)] int? OpensPerDay = null)
{
    [JsonIgnore]
    public string ProductId => Params["ProductId"].GetString()!;

    /// <summary>How long it stands.</summary>
    [JsonIgnore]
    public int Seconds => Params["Timer"].GetInt32();

    public decimal? Price(string currency) =>
        Params.TryGetValue("Prices", out var prices) && prices.TryGetProperty(currency, out var price) ? price.GetDecimal() : null;

    public StoreOffer Lasting(TimeSpan time) =>
        this with { Params = new Dictionary<string, JsonElement>(Params) { ["Timer"] = JsonElement.Parse($"{Math.Ceiling(time.TotalSeconds)}") } };
}

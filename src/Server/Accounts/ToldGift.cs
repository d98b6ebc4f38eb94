using System.Text.Json.Serialization;
using Protocol;
using Protocol.Lobby;

namespace Server.Accounts;

/// <param name="Id">Nothing else ever has it, in no account.</param>
public sealed record ToldGift(string Id, ShopRewards Rewards)
{
    public static string NewId() => Guid.NewGuid().ToString("N");
}

/// <param name="Id">As that of a gift.</param>
/// <param name="Amounts">The cards that are dealt first.</param>
public sealed record OpenedChest(string Id, string Kind, IReadOnlyList<CurrencyPrize> Amounts, IReadOnlyList<PartsPrize> Parts)
{
    [JsonIgnore]
    public IReadOnlyList<Table> Prizes => ChestPrize.ToTables([.. Amounts, .. Parts]);
}

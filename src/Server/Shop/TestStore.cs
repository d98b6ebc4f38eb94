using System.Buffers.Text;
using System.Text.Json;
using System.Text.Json.Serialization;
using Server.Accounts;
using Server.Loop;

namespace Server.Shop;

/// <summary>
/// Stands in for a platform's store: nobody pays, but a receipt is as good as a real one. Only this server can sign it, and
/// it says who has bought what.
/// </summary>
internal sealed partial class TestStore(AccountBook accounts, ServerLoop loop)
{
    /// <summary>Nobody pays here, and each purchase is kept in the account for good: with ten thousands of them every change would hold up the server.</summary>
    private const int MostInADay = 100;

    private const string Purpose = "receipt";

    private static readonly TimeSpan _day = TimeSpan.FromDays(1);

    /// <summary>The transactions of the day by player.</summary>
    private readonly Dictionary<int, HashSet<string>> _sold = [];
    private TimeSpan _dayFrom = loop.Now;

    /// <summary>The same transaction always gives the same receipt, so whoever lost the answer asks again.</summary>
    /// <returns>Null when the player has bought enough for a day.</returns>
    public string? Sell(int playerId, string productId, string transaction)
    {
        if (loop.Now - _dayFrom >= _day)
        {
            _sold.Clear();
            _dayFrom = loop.Now;
        }

        if (!_sold.TryGetValue(playerId, out var today))
            _sold[playerId] = today = [];
        if (today.Count >= MostInADay && !today.Contains(transaction))
            return null;
        today.Add(transaction);
        var sold = Base64Url.EncodeToString(JsonSerializer.SerializeToUtf8Bytes(new Sale(playerId, productId, transaction), SaleJson.Default.Sale));
        return SignedText.Of(sold, Purpose, accounts.SigningKey);
    }

    /// <summary>Null for a receipt that isn't ours.</summary>
    public Sale? Read(string receipt) =>
        SignedText.Read(receipt, Purpose, accounts.SigningKey) is { } sold ? JsonSerializer.Deserialize(Base64Url.DecodeFromChars(sold), SaleJson.Default.Sale) : null;

    public sealed record Sale(int PlayerId, string ProductId, string Transaction);

    [JsonSerializable(typeof(Sale))]
    private sealed partial class SaleJson : JsonSerializerContext;
}

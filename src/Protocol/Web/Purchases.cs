using System.Text.Json.Serialization;

namespace Protocol.Web;

/// <summary>Something that was paid for in the test store.</summary>
/// <param name="Buyer">An earlier client doesn't say it: 0.</param>
public sealed record TestOrder(
    [property: JsonPropertyName("uid")] string Device,
    [property: JsonPropertyName("productId")] string ProductId,
    [property: JsonPropertyName("transactionId")] string Transaction,
    [property: JsonPropertyName("buyer")] int Buyer = 0);

public sealed record TestReceipt([property: JsonPropertyName("receipt")] string Receipt);

/// <summary>The receipt of any store, to be credited.</summary>
public sealed record ShownReceipt(
    [property: JsonPropertyName("uid")] string Device,
    [property: JsonPropertyName("game")] string Game,
    [property: JsonPropertyName("transactionId")] string Transaction,
    [property: JsonPropertyName("store")] string Store,
    [property: JsonPropertyName("receipt")] string Receipt);

/// <param name="Kind">"receipt".</param>
/// <param name="Status"><see cref="Good"/> or <see cref="Refused"/>.</param>
/// <param name="Reason">Why it was refused. Only <see cref="NotValid"/> and <see cref="WrongSignature"/> are for good.</param>
/// <param name="Products">What it has brought.</param>
public sealed record ReceiptAnswer(
    [property: JsonPropertyName("cmd")] string Kind,
    [property: JsonPropertyName("status")] string Status,
    [property: JsonPropertyName("transactionId")] string Transaction,
    [property: JsonPropertyName("msg")] string Reason,
    [property: JsonPropertyName("productIds")] IReadOnlyList<string> Products)
{
    public const string Receipt = "receipt";
    public const string Good = "OK";
    public const string Refused = "ERR";
    public const string NotValid = "Not valid receipt";
    public const string WrongSignature = "Invalid signature";

    /// <summary>It needn't be shown again.</summary>
    [JsonIgnore]
    public bool IsFinal => Status == Good || Status == Refused && Reason is NotValid or WrongSignature;
}

using System.Text.Json;

namespace Components.Common;

/// <summary>A part of an offer's text.</summary>
public abstract class FormatArg : DynamicContent
{
    public string? Value { get; protected set; }
}

public sealed class ArgFromParameter(string key) : FormatArg
{
    public override void Setup(IReadOnlyDictionary<string, JsonElement> parameters) =>
        Value = !parameters.TryGetValue(key, out var value) ? null
            : value.ValueKind == JsonValueKind.Number && value.TryGetInt32(out var amount) ? amount.Written() : value.ToString();
}

/// <summary>A price in the player's currency; an unknown one stays as it was.</summary>
public sealed class CurrencyArg(string pricesKey) : FormatArg
{
    public override void Setup(IReadOnlyDictionary<string, JsonElement> parameters)
    {
        if (Extract<Dictionary<string, JsonElement>>(parameters, pricesKey)?.TryGetValue(ClientInfo.GetCurrencyCode(), out var price) == true)
            Value = string.Format(ClientInfo.GetCurrencyFormat(), price);
    }
}

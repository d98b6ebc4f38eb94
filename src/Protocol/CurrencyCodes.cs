namespace Protocol;

/// <summary>Keys of a product's prices.</summary>
public static class CurrencyCodes
{
    public const string RUB = "RUB";
    public const string USD = "USD";
    public const string EUR = "EUR";
    public const string GOLD = "GOLD";
}

namespace Core;

/// <summary>Who and where this client is.</summary>
public static class ClientInfo
{
    /// <summary>32 hex digits, the same at every start of this player. It opens the account: never log it.</summary>
    public static string GetUserId() => GetMD5(GameLoop.Current.Profile.DeviceId);

    public static string GetMD5(string text) => text.GetMd5Hash();

    /// <summary>The phone system's code; empty on a desktop.</summary>
    public static string GetPlatformString() => OperatingSystem.IsAndroid() ? "and" : OperatingSystem.IsIOS() ? "ios" : "";

    public static string GetCurrencyCode() => GameLoop.Current.App.Language == "ru" ? CurrencyCodes.RUB : CurrencyCodes.USD;

    /// <summary>How a price is written.</summary>
    public static string GetCurrencyFormat() => GetCurrencyCode() switch
    {
        CurrencyCodes.USD => "${0}",
        CurrencyCodes.RUB => "{0}₽",
        _ => throw new InvalidOperationException("Unknown currency"),
    };
}

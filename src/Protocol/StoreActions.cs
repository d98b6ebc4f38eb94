namespace Protocol;

/// <summary>What a press on a product or a banner does. A client passes over those it doesn't know: the server may be newer.</summary>
public static class StoreActions
{
    /// <summary>Buys it for money, in the platform's store.</summary>
    public const string ForMoney = "buy";

    /// <summary>Buys it for gold.</summary>
    public const string ForGold = "purchase";

    /// <summary>Shows what may be in the chest of this name, and sells it there.</summary>
    public const string ShowChest = "show";

    /// <summary>Gives the one free day in the VIP club.</summary>
    public const string TryVip = "tryVip";

    public const string PlayDuel = "playDuel";

    public const string LogIn = "login";

    public const string Tutorial = "tutorial";
}

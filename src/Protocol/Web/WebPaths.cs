namespace Protocol.Web;

/// <summary>What the server has beside the game. To each of the lower ones a record of this namespace is posted.</summary>
public static class WebPaths
{
    public const string Terms = "/dobrix/tos.html";
    public const string Policy = "/dobrix/policy.html";

    /// <summary>Takes an <see cref="Web.AccountDeletion"/>.</summary>
    public const string AccountDeletion = "/accounts/delete/dobrix/";

    /// <summary>Takes a <see cref="TestAccountRequest"/> and answers with a <see cref="TestAccount"/>.</summary>
    public const string SignIn = "/accounts/sign-in/dobrix/";

    /// <summary>Takes a <see cref="TestAccountRequest"/> and answers with <see cref="TestAccountFriends"/>.</summary>
    public const string Friends = "/accounts/friends/dobrix/";

    /// <summary>Takes a <see cref="TestOrder"/> and answers with a <see cref="TestReceipt"/>.</summary>
    public const string TestStore = "/store/test/dobrix/";

    /// <summary>Takes a <see cref="ShownReceipt"/> and answers with a <see cref="ReceiptAnswer"/>.</summary>
    public const string Receipts = "/store/receipt/dobrix/";

    /// <summary>Takes a <see cref="Web.FollowedLink"/> and answers with a <see cref="LinkAnswer"/>.</summary>
    public const string FollowedLink = "/billing/dobrix/";

    /// <summary>Takes a <see cref="BegunAdvert"/> and answers with an <see cref="AdvertTicket"/>.</summary>
    public const string BegunAdvert = "/ads/begun/";

    /// <summary>Takes a <see cref="Web.WatchedAdvert"/>.</summary>
    public const string WatchedAdvert = "/ads/watched/";
}

using System.Reflection;
using Protocol.Web;
using Server.Accounts;
using Server.Loop;
using Server.Shop;
using Server.Social;

namespace Server.Web;

/// <summary>What the server answers beside the game: pictures, legal pages, sign-in, the test store, receipts, watched adverts and the deletion of accounts.</summary>
public sealed class WebBackEnd
{
    /// <summary>Where the assets lie below the address of the server.</summary>
    public const string Assets = "/assets";

    private static readonly WebAnswer _nothing = WebAnswer.Text(404, "There is nothing here.");
    private static readonly WebAnswer _senseless = WebAnswer.Text(400, "This is not what is asked here.");

    private readonly AssetFiles _files;
    private readonly AccountBook _accounts;
    private readonly TestSignIn _signIn;
    private readonly ServerLoop _loop;
    private readonly Action<Account> _delete;
    private readonly WatchedAdverts _adverts;
    private readonly TestStore _store;
    private readonly Purchases _purchases;
    private readonly InvitationLinks _links;
    private readonly Acquaintances _acquaintances;

    internal WebBackEnd(
        AssetFiles files, AccountBook accounts, TestSignIn signIn, WatchedAdverts adverts, TestStore store, Purchases purchases, InvitationLinks links, Acquaintances acquaintances, ServerLoop loop, Action<Account> delete)
    {
        _files = files;
        _accounts = accounts;
        _signIn = signIn;
        _adverts = adverts;
        _store = store;
        _purchases = purchases;
        _links = links;
        _acquaintances = acquaintances;
        _loop = loop;
        _delete = delete;
    }

    /// <summary>May be called on any thread. What concerns accounts is answered when the server's loop gets to it.</summary>
    public async Task<WebAnswer> Answer(WebCall call) => (call.Method, call.Path) switch
    {
        ("GET", WebPaths.Terms) => Page("tos.html"),
        ("GET", WebPaths.Policy) => Page("policy.html"),
        ("GET", var path) when path.StartsWith($"{Assets}/", StringComparison.Ordinal) =>
            _files.Find(path[(Assets.Length + 1)..]) ?? _nothing,
        ("POST", WebPaths.AccountDeletion) => await Ask<AccountDeletion>(call, Delete),
        ("POST", WebPaths.SignIn) => await Ask<TestAccountRequest>(call, SignIn),
        ("POST", WebPaths.Friends) => await Ask<TestAccountRequest>(call, FindFriends),
        ("POST", WebPaths.TestStore) => await Ask<TestOrder>(call, Sell),
        ("POST", WebPaths.Receipts) => await Ask<ShownReceipt>(call, Credit),
        ("POST", WebPaths.FollowedLink) => await Ask<FollowedLink>(call, Follow),
        ("POST", WebPaths.BegunAdvert) => await Ask<BegunAdvert>(call, BeginAdvert),
        ("POST", WebPaths.WatchedAdvert) => await Ask<WatchedAdvert>(call, Reward),
        _ => _nothing,
    };

    private static WebAnswer Page(string name)
    {
        using var page = Assembly.GetExecutingAssembly().GetManifestResourceStream(name)!;
        using var content = new MemoryStream();
        page.CopyTo(content);
        return new WebAnswer(200, "text/html; charset=utf-8", content.ToArray());
    }

    private async Task<WebAnswer> Ask<T>(WebCall call, Func<T, WebAnswer> answer) where T : class =>
        WebMessage.Read<T>(call.Body) is { } asked ? await Saved(() => answer(asked)) : _senseless;

    /// <summary>The answer of the server's loop, as soon as what it changed is safe on the disk.</summary>
    private async Task<T> Saved<T>(Func<T> answer)
    {
        var saved = new TaskCompletionSource();
        var result = await _loop.Ask(() =>
        {
            var given = answer();
            _accounts.WhenSaved(saved.SetResult);
            return given;
        });
        await saved.Task;
        return result;
    }

    /// <summary>The device's id is all that a guest has to prove himself, here as at the login.</summary>
    private WebAnswer Delete(AccountDeletion asked)
    {
        if (!IsPlayer(asked.Device, asked.AccountType))
            return _senseless;
        if (_accounts.OnDevice(Identity.Digest(asked.Device), (AccountType)asked.AccountType) is not { } account)
            return WebAnswer.Text(404, "There is no such account.");
        _delete(account);
        return WebAnswer.Text(200, "The account is deleted.");
    }

    /// <summary>In place of a real service: the device's test account there.</summary>
    private WebAnswer SignIn(TestAccountRequest asked) =>
        IsPlayer(asked.Device, asked.AccountType) && (AccountType)asked.AccountType is not AccountType.Guest and var service
            ? WebAnswer.Json(new TestAccount(_signIn.Issue(service, asked.Device)))
            : _senseless;

    /// <summary>In place of a real service, which would know. Only who has signed in by it is told.</summary>
    private WebAnswer FindFriends(TestAccountRequest asked)
    {
        if (!IsPlayer(asked.Device, asked.AccountType))
            return _senseless;
        var service = (AccountType)asked.AccountType;
        return WebAnswer.Json(new TestAccountFriends(_accounts.OnDevice(Identity.Digest(asked.Device), service) is null ? [] : _acquaintances.By(service)));
    }

    private static bool IsPlayer(string device, int accountType) => Identity.IsDeviceId(device) && Enum.IsDefined((AccountType)accountType);

    private WebAnswer BeginAdvert(BegunAdvert advert) =>
        _adverts.Begin(advert.Viewer) is { } ticket ? WebAnswer.Json(new AdvertTicket(ticket)) : WebAnswer.Text(400, "There is nothing to give for it.");

    private WebAnswer Reward(WatchedAdvert advert) =>
        _adverts.Reward(advert)
            ? WebAnswer.Text(200, "The reward is given.")
            : WebAnswer.Text(400, "There is nothing to give for it.");

    /// <summary>In place of a real store: whoever asks has bought.</summary>
    private WebAnswer Sell(TestOrder order)
    {
        if (!Identity.IsDeviceId(order.Device) || order.Transaction.Length is 0 or > 64 || !_purchases.IsSold(order.ProductId)
            || _accounts.OnDevice(Identity.Digest(order.Device)) is not { } account)
            return WebAnswer.Text(400, "This is not for sale.");
        // He may have paid while the server was away. Whoever uses the device now gets nothing of it.
        if (order.Buyer != 0 && order.Buyer != account.Id)
            return WebAnswer.Text(503, "This waits until its buyer is back.");
        return _store.Sell(account.Id, order.ProductId, order.Transaction) is { } receipt
            ? WebAnswer.Json(new TestReceipt(receipt))
            : WebAnswer.Text(400, "This is enough for a day.");
    }

    private WebAnswer Credit(ShownReceipt shown)
    {
        var (products, refusal) = _purchases.Credit(shown.Transaction, shown.Receipt);
        return WebAnswer.Json(new ReceiptAnswer(ReceiptAnswer.Receipt, refusal.Length == 0 ? ReceiptAnswer.Good : ReceiptAnswer.Refused, shown.Transaction, refusal, products));
    }

    /// <summary>A link that brings nothing is answered like any other, or the client would send it for ever.</summary>
    private WebAnswer Follow(FollowedLink link)
    {
        if (link.Kind != FollowedLink.Invitation)
            return _senseless;
        var (outcome, name) = Identity.IsDeviceId(link.Device) && _accounts.OnDevice(Identity.Digest(link.Device)) is { } account
            ? _links.Follow(account, link.Link)
            : default;
        return WebAnswer.Json(new LinkAnswer("OK", outcome, name ?? ""));
    }
}

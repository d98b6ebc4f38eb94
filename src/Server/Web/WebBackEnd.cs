using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using Protocol.Lobby;
using Server.Accounts;
using Server.Loop;
using Server.Shop;
using Server.Social;

namespace Server.Web;

/// <summary>What the server answers beside the game: pictures, legal pages, sign-in, the test store, receipts, watched adverts and the deletion of accounts.</summary>
public sealed partial class WebBackEnd
{
    /// <summary>Where the assets lie below the address of the server.</summary>
    public const string Assets = "/assets";

    private static readonly WebAnswer _nothing = WebAnswer.Text(404, "There is nothing here.");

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
        ("GET", "/dobrix/tos.html") => Page("tos.html"),
        ("GET", "/dobrix/policy.html") => Page("policy.html"),
        ("GET", "/dobrix/update.html") => Page("update.html"),
        ("GET", var path) when path.StartsWith($"{Assets}/", StringComparison.Ordinal) =>
            _files.Find(path[(Assets.Length + 1)..]) ?? _nothing,
        ("POST", "/accounts/delete/dobrix/") => await OfPlayer(call.Body, Delete),
        ("POST", "/accounts/sign-in/dobrix/") => await OfPlayer(call.Body, SignIn),
        ("POST", "/accounts/friends/dobrix/") => await OfPlayer(call.Body, FindFriends),
        ("POST", "/store/test/dobrix/") => await Ask(call.Body, WebJson.Default.Order, Sell),
        ("POST", "/store/receipt/dobrix/") => await Ask(call.Body, WebJson.Default.Receipt, Credit),
        ("POST", "/billing/dobrix/") => await Ask(call.Body, WebJson.Default.FollowedLink, Follow),
        ("POST", "/ads/begun/") => await Ask(call.Body, WebJson.Default.BegunAdvert, BeginAdvert),
        ("POST", "/ads/watched/") => await Ask(call.Body, WebJson.Default.WatchedAdvert, Reward),
        _ => _nothing,
    };

    private static WebAnswer Page(string name)
    {
        using var page = Assembly.GetExecutingAssembly().GetManifestResourceStream(name)!;
        using var content = new MemoryStream();
        page.CopyTo(content);
        return new WebAnswer(200, "text/html; charset=utf-8", content.ToArray());
    }

    private async Task<WebAnswer> Ask<T>(string body, JsonTypeInfo<T> type, Func<T, WebAnswer> answer) where T : class =>
        Read(body, type) is { } asked ? await Saved(() => answer(asked)) : WebAnswer.Text(400, "This is not what is asked here.");

    private WebAnswer BeginAdvert(BegunAdvert advert) =>
        _adverts.Begin(advert.User) is { } ticket
            ? WebAnswer.Json(JsonSerializer.Serialize(new AdvertTicket(ticket), WebJson.Default.AdvertTicket))
            : WebAnswer.Text(400, "There is nothing to give for it.");

    private WebAnswer Reward(WatchedAdvert advert) =>
        _adverts.Reward(advert.User, advert.Ticket, advert.Player)
            ? WebAnswer.Text(200, "The reward is given.")
            : WebAnswer.Text(400, "There is nothing to give for it.");

    /// <summary>In place of a real store: whoever asks has bought.</summary>
    private WebAnswer Sell(Order order)
    {
        if (!Identity.IsDeviceId(order.Uid) || order.TransactionId.Length is 0 or > 64 || !_purchases.IsSold(order.ProductId)
            || _accounts.OnDevice(Identity.Digest(order.Uid)) is not { } account)
            return WebAnswer.Text(400, "This is not for sale.");
        // He may have paid while the server was away. Whoever uses the device now gets nothing of it.
        if (order.Buyer != 0 && order.Buyer != account.Id)
            return WebAnswer.Text(503, "This waits until its buyer is back.");
        return WebAnswer.Json(JsonSerializer.Serialize(new Sold(_store.Sell(account.Id, order.ProductId, order.TransactionId)), WebJson.Default.Sold));
    }

    private WebAnswer Credit(Receipt receipt)
    {
        var (products, refusal) = _purchases.Credit(receipt.TransactionId, receipt.Payload);
        var answer = new ReceiptAnswer("receipt", refusal.Length == 0 ? "OK" : "ERR", receipt.TransactionId, refusal, products);
        return WebAnswer.Json(JsonSerializer.Serialize(answer, WebJson.Default.ReceiptAnswer));
    }

    /// <summary>A link that brings nothing is answered like any other, or the client would send it for ever.</summary>
    private WebAnswer Follow(FollowedLink link)
    {
        if (link.Command != InvitationLinks.Command)
            return WebAnswer.Text(400, "This is not what is asked here.");
        var (outcome, name) = Identity.IsDeviceId(link.Uid) && _accounts.OnDevice(Identity.Digest(link.Uid)) is { } account
            ? _links.Follow(account, link.Address)
            : default;
        return WebAnswer.Json(JsonSerializer.Serialize(new LinkAnswer("OK", outcome, name ?? ""), WebJson.Default.LinkAnswer));
    }

    private async Task<WebAnswer> OfPlayer(string body, Func<PlayerRequest, WebAnswer> answer)
    {
        var player = Read(body, WebJson.Default.PlayerRequest);
        return player is null || !Identity.IsDeviceId(player.Uid) || !Enum.IsDefined(player.Type)
            ? WebAnswer.Text(400, "This is not a request of a player.")
            : await Saved(() => answer(player));
    }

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

    /// <returns>Null for anything else than what was expected.</returns>
    private static T? Read<T>(string body, JsonTypeInfo<T> type) where T : class
    {
        try
        {
            return JsonSerializer.Deserialize(body, type);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>The device's id is all that a guest has to prove himself, here as at the login.</summary>
    private WebAnswer Delete(PlayerRequest player)
    {
        if (_accounts.OnDevice(Identity.Digest(player.Uid), player.Type) is not { } account)
            return WebAnswer.Text(404, "There is no such account.");
        _delete(account);
        return WebAnswer.Text(200, "The account is deleted.");
    }

    /// <summary>In place of a real service: the device's test account there.</summary>
    private WebAnswer SignIn(PlayerRequest player)
    {
        if (player.Type == AccountType.Guest)
            return WebAnswer.Text(400, "A guest does not sign in.");
        var id = _signIn.Issue(player.Type, player.Uid);
        return WebAnswer.Json(JsonSerializer.Serialize(new SignedIn(id), WebJson.Default.SignedIn));
    }

    /// <summary>In place of a real service, which would know. Only who has signed in by it is told.</summary>
    private WebAnswer FindFriends(PlayerRequest player) => WebAnswer.Json(JsonSerializer.Serialize(
        new KnownPeople(_accounts.OnDevice(Identity.Digest(player.Uid), player.Type) is null ? [] : _acquaintances.By(player.Type)), WebJson.Default.KnownPeople));

    internal sealed record KnownPeople([property: JsonPropertyName("friends")] IReadOnlyList<string> Ids);

    internal sealed record PlayerRequest(
        [property: JsonPropertyName("uid")] string Uid,
        [property: JsonPropertyName("acc_type")] AccountType Type);

    internal sealed record BegunAdvert([property: JsonPropertyName("user")] string User);

    internal sealed record AdvertTicket([property: JsonPropertyName("ticket")] string Ticket);

    internal sealed record WatchedAdvert(
        [property: JsonPropertyName("user")] string User,
        [property: JsonPropertyName("ticket")] string Ticket,
        [property: JsonPropertyName("player")] int Player = 0);

    internal sealed record Order(
        [property: JsonPropertyName("uid")] string Uid,
        [property: JsonPropertyName("productId")] string ProductId,
        [property: JsonPropertyName("transactionId")] string TransactionId,
        [property: JsonPropertyName("buyer")] int Buyer = 0);

    internal sealed record Sold([property: JsonPropertyName("receipt")] string Receipt);

    internal sealed record Receipt(
        [property: JsonPropertyName("uid")] string Uid,
        [property: JsonPropertyName("transactionId")] string TransactionId,
        [property: JsonPropertyName("receipt")] string Payload);

    internal sealed record ReceiptAnswer(
        [property: JsonPropertyName("cmd")] string Command,
        [property: JsonPropertyName("status")] string Status,
        [property: JsonPropertyName("transactionId")] string TransactionId,
        [property: JsonPropertyName("msg")] string Message,
        [property: JsonPropertyName("productIds")] IReadOnlyList<string> ProductIds);

    internal sealed record FollowedLink(
        [property: JsonPropertyName("uid")] string Uid,
        [property: JsonPropertyName("cmd")] string Command,
        [property: JsonPropertyName("dynamic_link")] string Address);

    internal sealed record LinkAnswer(
        [property: JsonPropertyName("status")] string Status,
        [property: JsonPropertyName("outcome")] LinkOutcome Outcome,
        [property: JsonPropertyName("name")] string Name);

    internal sealed record SignedIn([property: JsonPropertyName("acc_id")] string AccountId);

    [JsonSourceGenerationOptions(RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true)]
    [JsonSerializable(typeof(PlayerRequest))]
    [JsonSerializable(typeof(SignedIn))]
    [JsonSerializable(typeof(KnownPeople))]
    [JsonSerializable(typeof(FollowedLink))]
    [JsonSerializable(typeof(LinkAnswer))]
    [JsonSerializable(typeof(BegunAdvert))]
    [JsonSerializable(typeof(AdvertTicket))]
    [JsonSerializable(typeof(WatchedAdvert))]
    [JsonSerializable(typeof(Order))]
    [JsonSerializable(typeof(Sold))]
    [JsonSerializable(typeof(Receipt))]
    [JsonSerializable(typeof(ReceiptAnswer))]
    internal sealed partial class WebJson : JsonSerializerContext;
}

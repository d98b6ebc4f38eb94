using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using Server.Accounts;
using Server.Loop;

namespace Server.Web;

/// <summary>What the server answers beside the game: pictures, legal pages, sign-in, watched adverts and the deletion of accounts.</summary>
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

    internal WebBackEnd(AssetFiles files, AccountBook accounts, TestSignIn signIn, WatchedAdverts adverts, ServerLoop loop, Action<Account> delete)
    {
        _files = files;
        _accounts = accounts;
        _signIn = signIn;
        _adverts = adverts;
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
        ("POST", "/ads/watched/") => await Reward(call.Body),
        _ => _nothing,
    };

    private static WebAnswer Page(string name)
    {
        using var page = Assembly.GetExecutingAssembly().GetManifestResourceStream(name)!;
        using var content = new MemoryStream();
        page.CopyTo(content);
        return new WebAnswer(200, "text/html; charset=utf-8", content.ToArray());
    }

    private async Task<WebAnswer> Reward(string body)
    {
        var viewer = Read(body, WebJson.Default.WatchedAdvert)?.User;
        return viewer is not null && await Saved(() => _adverts.Reward(viewer))
            ? WebAnswer.Text(200, "The reward is given.")
            : WebAnswer.Text(400, "There is nothing to give for it.");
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

    internal sealed record PlayerRequest(
        [property: JsonPropertyName("uid")] string Uid,
        [property: JsonPropertyName("acc_type")] AccountType Type);

    internal sealed record WatchedAdvert([property: JsonPropertyName("user")] string User);

    internal sealed record SignedIn([property: JsonPropertyName("acc_id")] string AccountId);

    [JsonSourceGenerationOptions(RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true)]
    [JsonSerializable(typeof(PlayerRequest))]
    [JsonSerializable(typeof(SignedIn))]
    [JsonSerializable(typeof(WatchedAdvert))]
    internal sealed partial class WebJson : JsonSerializerContext;
}

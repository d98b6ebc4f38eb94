using System.Text;
using System.Text.Json;
using Protocol;
using Protocol.Web;
using Server.Web;

namespace Server.Tests;

/// <summary>Somebody who posts to the web back end whatever he likes, with the id of his own device.</summary>
public sealed class HarmfulVisitorTests
{
    private static readonly string _device = new('a', 32);

    /// <summary>What a field may hold in place of what it should, as it travels.</summary>
    private static readonly string[] _values =
    [
        "null", "true", "-1", "0", "2", "2147483647", "-2147483648", "2147483648", "1e99", "1.5", "\"\"", "\"1\"", "[]", "{}", "\"\\ud800\"", "\"a\\u0000\\r\\n\\u001b[2J\"",
        $"\"{new string('W', 9000)}\"", new string('[', 2000), "\"' OR 1=1 --\"", "\"_\"", "\"..\"", "\"?invitedBy=-1\"", "\"?invitedBy=99999999999&invitedBy=\"",
    ];

    private static readonly (string Path, string[] Fields)[] _calls =
    [
        (WebPaths.AccountDeletion, ["game", "acc_type"]),
        (WebPaths.SignIn, ["acc_type"]),
        (WebPaths.Friends, ["acc_type"]),
        (WebPaths.TestStore, ["productId", "transactionId", "buyer"]),
        (WebPaths.Receipts, ["game", "transactionId", "store", "receipt"]),
        (WebPaths.FollowedLink, ["cmd", "dynamic_link"]),
        (WebPaths.BegunAdvert, ["user"]),
        (WebPaths.WatchedAdvert, ["user", "ticket", "player"]),
    ];

    [Fact]
    public void Whatever_is_posted_is_answered_and_changes_nothing()
    {
        using var server = new TestServer();
        var (client, other) = (server.Player(), server.Player('b'));
        server.Pass(10);
        var before = Accounts();

        var chance = new Random(5);
        foreach (var (path, fields) in _calls)
        {
            for (var i = 0; i < 400; i++)
            {
                var body = $"{{\"uid\":\"{_device}\",{string.Join(',', fields.Select(field => $"\"{field}\":{Value(path, field)}"))}}}";
                var answer = server.Game.Web.Answer(new WebCall("POST", path, body));
                server.Pass();
                Assert.True(answer.IsCompletedSuccessfully, $"{path} {body}: {answer.Exception?.InnerException}");
                Assert.True(answer.Result.Status is 200 or 400 or 404 or 503);
                Assert.DoesNotContain("Exception", Encoding.UTF8.GetString(answer.Result.Body.Span), StringComparison.Ordinal);
            }
        }

        Assert.Equal(before, Accounts());

        // A ticket alone brings nothing.
        string[] Accounts() => [.. new[] { client.Id, other.Id }.Select(id => JsonSerializer.Serialize(server.Game.Accounts.Get(id) with { Advert = null }))];

        string Value(string path, string field) => (path, field, chance.Next(3)) switch
        {
            // A guest may delete his account.
            (WebPaths.AccountDeletion, "acc_type", _) => "1",
            (WebPaths.FollowedLink, "cmd", > 0) => $"\"{FollowedLink.Invitation}\"",
            (WebPaths.TestStore, "productId", 0) => "\"net.morvanta.dobrix.chestgolden\"",
            (_, "user", 0) => $"\"{_device}{AdPlacementCodes.FREE_REWARDS}\"",
            (_, "user", 1) => $"\"{_device}_chest-1\"",
            _ => _values[chance.Next(_values.Length)],
        };
    }

    [Fact]
    public void An_account_doesnt_grow_by_what_an_advert_is_said_to_be_for()
    {
        using var server = new TestServer();
        var client = server.Player();
        var web = new WebVisitor(server);
        foreach (var placement in new[] { $"_free{new string('W', 60_000)}", $"_chest{new string('0', 60_000)}1" })
            Assert.Null(web.Begin(placement));
        Assert.True(JsonSerializer.Serialize(server.Game.Accounts.Get(client.Id)).Length < 10_000);
    }

    [Fact]
    public void Who_buys_without_end_is_sold_no_more_until_the_next_day()
    {
        using var server = new TestServer();
        server.Player();
        server.Player('b');
        var (web, other) = (new WebVisitor(server), new WebVisitor(server, 'b'));
        const string product = "net.morvanta.dobrix.chestgolden";
        Assert.Equal(100, Enumerable.Range(0, 150).Count(number => web.Receipt(product, $"t{number}") != null));
        // Whoever lost an answer still gets it, and others buy as before.
        Assert.NotNull(web.Receipt(product, "t7"));
        Assert.NotNull(other.Receipt(product, "t7"));
        server.Pass(86_401);
        Assert.NotNull(web.Receipt(product, "t150"));
    }

    [Fact]
    public void Nobody_gets_anything_by_the_ticket_or_the_receipt_of_another_one()
    {
        using var server = new TestServer();
        var (ada, eve) = (server.Player(), server.Player('e'));
        var (hers, evil) = (new WebVisitor(server), new WebVisitor(server, 'e'));
        var before = JsonSerializer.Serialize(server.Game.Accounts.Get(eve.Id));
        var ticket = hers.Begin(AdPlacementCodes.FREE_REWARDS)!;
        server.Pass(5);
        Assert.Equal(400, evil.Watched(AdPlacementCodes.FREE_REWARDS, ticket));

        var receipt = hers.Receipt("net.morvanta.dobrix.chestgolden", "t1")!;
        Assert.Equal("OK", evil.Post("t1", receipt));
        server.Pass(5);
        Assert.Equal(before, JsonSerializer.Serialize(server.Game.Accounts.Get(eve.Id)));
        Assert.Contains("t1", server.Game.Accounts.Get(ada.Id).Shopping.Transactions);
        Assert.Equal(200, hers.Watched(AdPlacementCodes.FREE_REWARDS, ticket));
    }

    [Fact]
    public void What_is_posted_a_hundred_times_at_once_counts_once()
    {
        using var server = new TestServer(hasEvents: false);
        var (ada, bob) = (server.Player(), server.Player('b'));
        var web = new WebVisitor(server);
        var (ticket, receipt) = (web.Begin(AdPlacementCodes.FREE_REWARDS)!, web.Receipt("net.morvanta.dobrix.chestgolden", "t1")!);
        server.Pass(5);
        var answers = Enumerable.Range(0, 100).SelectMany(_ => new[]
        {
            Post(WebPaths.WatchedAdvert, new WatchedAdvert(_device + AdPlacementCodes.FREE_REWARDS, ticket)),
            Post(WebPaths.Receipts, new ShownReceipt(_device, NetworkCodes.GameName, "t1", "gp", receipt)),
            Post(WebPaths.FollowedLink, new FollowedLink(_device, FollowedLink.Invitation, $"http://here/?{FollowedLink.InvitedBy}={bob.Id}")),
        }).ToArray();
        server.Pass(5);

        Assert.All(answers, answer => Assert.Equal(200, answer.Result.Status));
        var (player, inviter) = (server.Game.Accounts.Get(ada.Id), server.Game.Accounts.Get(bob.Id));
        Assert.Equal((1, 1, 1), (player.FreeRewardStep, player.Shopping.Transactions.Count, player.OpenedChests.Count));
        Assert.Equal((ada.Id, 1, 0), (Assert.Single(inviter.Friends.All), inviter.Friends.ByLink.Count, inviter.Friends.Newcomers));

        Task<WebAnswer> Post<T>(string path, T message) => server.Game.Web.Answer(new WebCall("POST", path, WebMessage.Write(message)));
    }
}

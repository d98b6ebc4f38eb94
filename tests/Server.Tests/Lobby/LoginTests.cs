using Protocol.Realtime;
using Server.Accounts;
using static Protocol.NetworkCodes;

namespace Server.Tests.Lobby;

public sealed class LoginTests
{
    [Fact]
    public void A_guest_is_known_again_by_his_device()
    {
        using var server = new TestServer();
        var first = server.Player('a');
        var other = server.Player('b');

        Assert.Equal(1001, first.Id);
        Assert.Equal(1002, other.Id);
        Assert.Equal("Player 1001", first.Info[4]);

        first.Line.Disconnect();
        server.Pass();
        Assert.Equal(1001, server.Player('a').Id);
    }

    [Theory]
    [InlineData("uid", null, "\"uid\" is missing")]
    [InlineData("version", "", "\"version\" is missing")]
    [InlineData("acc_type", null, "\"acc_type\" is missing")]
    [InlineData("uid", "aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa", "the user id is damaged")]
    [InlineData("uid", "' OR 1=1 --:aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa", "the user id is damaged")]
    [InlineData("acc_type", "4", "the account type is unknown")]
    [InlineData("acc_type", "guest", "the account type is unknown")]
    [InlineData("version", "1.1.9", "Version not allowed")]
    [InlineData("version", "1.x", "Version not allowed")]
    public void A_login_that_makes_no_sense_is_refused(string parameter, string? value, string told)
    {
        using var server = new TestServer(options => options with { LowestVersion = new Version(1, 2) });
        var client = server.Client();

        client.LogIn(parameter == "version" ? [(parameter, value)] : [("version", "1.2"), (parameter, value)]);

        Assert.Equal([$"login refused: {told}", "disconnected: LoginRefused"], client.Told);
        Assert.Single(server.Log.Warnings);
        Assert.Contains(told, server.Log.Warnings.Single(), StringComparison.Ordinal);
    }

    [Fact]
    public void A_test_account_opens_only_with_the_signature_of_this_server()
    {
        using var server = new TestServer();
        var signIn = new TestSignIn(server.Game.Accounts.SigningKey);
        var signed = signIn.Issue(AccountType.Vk, "some device");
        var id = signed.Split('.')[0];

        TestClient Enter(char device, string accountId, string type = "2")
        {
            var client = server.Client(device);
            client.LogIn(("acc_type", type), ("acc_id", accountId), ("username", "A\u202Ed\u2028a\n"), ("avatar", "https://pictures.example/ada.png"));
            client.JoinLobby();
            return client;
        }

        var owner = Enter('a', signed);
        Assert.Equal("Ada", owner.Info[4]);
        // Whoever meets him fetches his picture: from this server, and from nowhere that he could name.
        Assert.Contains("/avatars/", (string)owner.Info[5]!, StringComparison.Ordinal);
        Assert.Equal(2, owner.Info[6]);

        // The id is no secret: others see it. Without the signature, or at another service, it opens a guest's account.
        foreach (var (accountId, type) in new[] { (id, "2"), ($"{id}.AAAA", "2"), (signed, "3") })
        {
            var other = Enter('b', accountId, type);
            Assert.NotEqual(owner.Id, other.Id);
            Assert.Equal(0, other.Info[6]);
        }

        Assert.Equal(owner.Id, Enter('c', signed).Id);
    }

    [Fact]
    public void The_second_login_of_a_player_ends_the_first()
    {
        using var server = new TestServer();
        var first = server.Player();

        var second = server.Player();

        Assert.Equal(ClientState.Disconnected, first.Line.State);
        Assert.Equal(ClientState.JoinedLobby, second.Line.State);
        Assert.Equal(first.Id, second.Id);
    }

    [Fact]
    public void No_secret_of_a_player_reaches_the_log()
    {
        using var server = new TestServer();
        var signed = new TestSignIn(server.Game.Accounts.SigningKey).Issue(AccountType.Vk, "some device");
        var client = server.Client('d');
        client.LogIn(("acc_type", "2"), ("acc_id", signed), ("one_signal", "push-id"));
        client.JoinLobby();
        client.Ask(250);
        client.Ask(Master.SetNewAvatar);
        client.Line.Disconnect();
        server.Pass();
        server.Client('e').LogIn(("acc_type", "x"));

        var text = string.Join('\n', server.Log.Lines.Select(line => line.Text));
        Assert.NotEmpty(text);
        foreach (var secret in new[] { new string('d', 32), new string('e', 32), signed, signed.Split('.')[1], "push-id" })
            Assert.DoesNotContain(secret, text, StringComparison.Ordinal);
    }
}

using Components.InviteFriends;
using Protocol.Lobby;
using Protocol.Messages;
using Protocol.Serving;
using Protocol.Wire;

namespace Client.Tests.Components.Social;

/// <summary>Links come from anywhere, so nothing in them may do more than lead to a question.</summary>
public sealed class InvitationLinksTests
{
    [Theory]
    [InlineData("dobrix://invite/192.168.0.7:4530/deeplink?invitedBy=5&inviteCampaign=ordinary", "192.168.0.7")]
    [InlineData("Dobrix://Invite/Dice.Example.org:5000/deeplink/?invitedBy=5", "dice.example.org:5000")]
    [InlineData("dobrix://invite/my_pc:4530/deeplink?invitedBy=5", "my_pc")]
    [InlineData("dobrix://invite/%5B2001:db8::1%5D:4530/deeplink?invitedBy=5", "[2001:db8::1]")]
    [InlineData("dobrix://invite/deeplink?invitedBy=5", null)]
    public void A_link_names_a_server(string link, string? name)
    {
        Assert.True(InvitationLinks.IsInvitation(link));
        Assert.Equal(name, InvitationLinks.ServerOf(link)?.Name);
    }

    [Theory]
    [InlineData("a")]
    [InlineData(":4530")]
    [InlineData("a:0")]
    [InlineData("a:65535")]
    [InlineData("a:-1")]
    [InlineData("a:4530:1")]
    [InlineData("user@a:4530")]
    [InlineData("a/b:4530")]
    [InlineData("-a:4530")]
    [InlineData("--serve:4530")]
    [InlineData("a b:4530")]
    [InlineData("a\" --serve \":4530")]
    [InlineData("a%0aExec=x:4530")]
    [InlineData("<b>a</b>:4530")]
    [InlineData("{0}:4530")]
    [InlineData("\u0430pple.com:4530")]
    [InlineData("a..b:4530")]
    [InlineData("localhost:4530")]
    [InlineData("127.0.0.1:4530")]
    [InlineData("127.1:4530")]
    [InlineData("2130706433:4530")]
    [InlineData("0x7f.1:4530")]
    [InlineData("0.0.0.0:4530")]
    [InlineData("[::1]:4530")]
    [InlineData("[::ffff:127.0.0.1]:4530")]
    [InlineData("[fe80::1%25eth0]:4530")]
    public void What_is_no_plain_name_of_another_machine_makes_no_invitation(string server) =>
        Assert.False(InvitationLinks.IsInvitation($"dobrix://invite/{server}/deeplink?invitedBy=5"));

    [Fact]
    public void The_link_of_whoever_plays_on_the_serving_machine_names_it()
    {
        using var client = new WholeClient();
        var links = client.Get<InvitationLinks>();
        Assert.Equal("dobrix://invite/deeplink?invitedBy=7&inviteCampaign=ordinary&from=", client.Run(() => links.Of(7)));
        client.Hears(ServerEvent.Of(new ServerName("192.168.0.7", 4530, "5eed")));
        var link = client.Run(() => links.Of(7));
        Assert.Equal("dobrix://invite/192.168.0.7:4530/deeplink?invitedBy=7&inviteCampaign=ordinary&from=5eed", link);
        Assert.True(client.Run(() => links.LeadsHere(link)));
        // By another name it is still the same server, and by another mark another one.
        var renamed = link.Replace("0.7", "0.8", StringComparison.Ordinal);
        Assert.Equal((true, false), client.Run(() => (links.LeadsHere(renamed), client.Game.App.Follow(renamed.Replace("5eed", "0dd", StringComparison.Ordinal)))));
        // The player pastes it somewhere, and knows what he sends.
        client.Hears(ServerEvent.Of(new ServerName("192.168.0.7", 4530, "5eed\nrm -rf ~ &invitedBy=8")));
        Assert.Equal(link, client.Run(() => links.Of(7))[..link.Length]);
        Assert.DoesNotContain(client.Run(() => links.Of(7))[link.Length..], c => char.IsWhiteSpace(c) || c is '&' or '=');
    }

    [Theory]
    [InlineData("Green", true)]
    [InlineData("Orange", false)]
    [InlineData("Escape", false)]
    public void A_strange_server_hears_of_the_player_when_he_agrees(string answer, bool goes)
    {
        using var client = new AskingClient();
        client.Passes(2);
        Assert.Contains("dice.example.org:5000", client.Text);
        if (answer == "Escape")
            client.Game.Input.KeyDown(Key.Escape);
        else
            client.Run(() => client.Game.Scenes.Root(SceneNames.SystemMessage)!.Find(answer)!.Need<Button>().Press());
        client.Passes(0.5);
        Assert.Equal((goes, true), (client.Answer, client.Game.App.IsQuitting));
    }

    /// <summary>His friends' server has another address today, and only he who leaves the old one is the same player at the new one.</summary>
    [Fact]
    public void Who_waits_for_a_server_at_its_old_address_makes_room_for_the_link_to_the_new_one()
    {
        using var client = new WaitingClient();
        client.Passes(2);
        Assert.False(client.Run(() => client.Game.App.Follow("dobrix://invite/deeplink?invitedBy=5")));
        Assert.False(client.Game.App.IsQuitting);
        Assert.False(client.Run(() => client.Game.App.Follow("dobrix://invite/192.168.0.8:4530/deeplink?invitedBy=5")));
        Assert.True(client.Game.App.IsQuitting);
    }

    private sealed class WaitingClient : SteppedClient
    {
        public WaitingClient() => ClientApp.Start(Game, new ClientOptions
        {
            Host = "192.168.0.7",
            IsEncrypted = true,
            Dialer = new LocalNetwork(null!) { IsDown = true },
        });
    }

    private sealed class AskingClient : SteppedClient, IDialer
    {
        public AskingClient() => ClientApp.Start(Game, new ClientOptions
        {
            Dialer = this,
            Elsewhere = ServerAddress.Read("dice.example.org:5000"),
            GoesElsewhere = answer => Answer = answer,
        });

        public bool? Answer { get; private set; }

        public string Text => Run(() => Game.Scenes.Root(SceneNames.SystemMessage)!.Find("Message")!.Need<Label>().Text);

        public ILink Dial(string host, int port) => throw new InvalidOperationException("Nobody has agreed to that.");
    }
}

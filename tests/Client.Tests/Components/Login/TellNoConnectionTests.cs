using Protocol.Messages;
using Protocol.Serving;

namespace Client.Tests.Components.Login;

public sealed class TellNoConnectionTests
{
    [Fact]
    public void This_machine_s_own_server_gets_the_time_to_be_renewed()
    {
        var asked = 0;
        using var client = new Player(new ClientOptions { RenewServer = () => asked++ });
        client.Passes(9);
        Assert.True(asked > 0);
        Assert.Null(client.Message);
        client.Passes(8);
        Assert.Contains("older version", client.Message!.Find("Message")!.Need<Label>().Text);
    }

    [Fact]
    public void Elsewhere_the_player_reads_at_once_who_has_to_update_it_and_may_try_again_or_go_home()
    {
        var goesHome = false;
        using var client = new Player(new ClientOptions { GoesHome = () => goesHome = true });
        client.Passes(3);
        Assert.Contains("older version", client.Message!.Find("Message")!.Need<Label>().Text);
        for (var i = 0; i < 3; i++)
        {
            var before = client.Logins;
            client.Presses("Green");
            Assert.Equal(before + 1, client.Logins);
        }
        client.Presses("Orange");
        Assert.True(goesHome);
    }

    /// <summary>This machine's own server isn't reached by the internet.</summary>
    [Theory]
    [InlineData(true, "server on this computer doesn’t answer")]
    [InlineData(false, "Check your internet")]
    public void A_server_that_stays_silent_is_looked_for_where_it_is(bool isOwn, string told)
    {
        using var client = new Player(new ClientOptions { RenewServer = isOwn ? () => { } : null }, isSilent: true);
        client.Passes(40);
        Assert.Contains(told, client.Message!.Find("Message")!.Need<Label>().Text);
    }

    private sealed class Player : SteppedClient, IPeerHandler
    {
        public Player(ClientOptions options, bool isSilent = false)
        {
            var server = new PeerListener(this, TimeProvider.System);
            server.Stirred += () => Game.Post(server.Service);
            ClientApp.Start(Game, options with { Dialer = new LocalNetwork(server) { IsSilent = isSilent } });
        }

        public int Logins { get; private set; }

        public Node? Message => Run(() => Director.IsActive(SceneNames.SystemMessage) ? Game.Scenes.Root(SceneNames.SystemMessage) : null);

        public void Presses(string button)
        {
            Run(() => Message!.Find(button)!.Need<Button>().Press());
            Passes(2);
        }

        void IPeerHandler.Received(Peer peer, Request request)
        {
            Logins++;
            peer.Send(new LoginRefused(LoginRefused.ServerIsOlder));
        }

        void IPeerHandler.Closed(Peer peer, string reason) { }
    }
}

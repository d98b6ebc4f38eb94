using Protocol.Messages;
using Protocol.Serving;

namespace Client.Tests.Components.Login;

public sealed class OlderServerTests
{
    [Fact]
    public void Who_is_newer_than_his_server_gets_a_new_one_or_reads_who_has_to_update_it()
    {
        var asked = 0;
        using var client = new Player();
        using var server = new PeerListener(new Refusing(), TimeProvider.System);
        server.Stirred += () => client.Game.Post(server.Service);
        ClientApp.Start(client.Game, new ClientOptions { Dialer = new LocalNetwork(server), RenewServer = () => asked++ });
        client.Passes(2);
        Assert.Equal(1, asked);
        client.Passes(15);
        Assert.Contains("older version", client.Run(() => client.Game.Scenes.Root(SceneNames.SystemMessage)!.Find("Message")!.Need<Label>().Text));
    }

    private sealed class Player : SteppedClient;

    private sealed class Refusing : IPeerHandler
    {
        public void Received(Peer peer, Request request) => peer.Send(new LoginRefused(LoginRefused.ServerIsOlder));

        public void Closed(Peer peer, string reason) { }
    }
}

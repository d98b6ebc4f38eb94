using Protocol;
using Protocol.Lobby;

namespace Server.Tests.Social;

public sealed class NamedServerTests
{
    [Fact]
    public void Who_is_there_hears_of_the_server_s_new_address_and_invites_nobody_to_the_old_one()
    {
        var host = "192.168.0.7";
        using var server = new TestServer(options => options with { ReachedAs = () => (host, 4530) });
        var player = server.Player();
        server.Pass(60);
        Assert.Equal(1, player.Count(NetworkCodes.Master.ServerName));
        host = "192.168.0.8";
        // Somebody who comes meanwhile is told at once, and by that alone the others know nothing.
        server.Player('b');
        server.Pass(60);
        Assert.Equal(2, player.Count(NetworkCodes.Master.ServerName));
        Assert.Equal(host, TableRecord.Read<ServerName>(player.Events.Last(one => one.Code == NetworkCodes.Master.ServerName).Content).Host);
    }
}

using Protocol;
using Protocol.Messages;

namespace Server.Tests.Matches;

/// <summary>Both players lose the network in the middle of a turn, come back, and go on where they were.</summary>
public sealed class ReturnTests
{
    [Fact]
    public void A_match_goes_on_after_the_network_was_down()
    {
        using var server = new TestServer(options => options with { Seed = 4 }, isJudged: true);
        var (ada, bob) = (server.Player('a'), server.Player('b'));
        ada.Do(line => line.CreateRoom(new RoomOptions { MaxPlayers = 2, Plugins = ["dobrix"], CustomProperties = new Table { ["C0"] = 100 } }));
        bob.Do(line => line.JoinRoom(ada.Line.CurrentRoom!.Name));
        foreach (var client in new[] { ada, bob })
            client.Do(line => line.SetPlayerProperties(new Table { ["ready"] = true }));
        var (mover, other) = Game(ada)[2] is 1 ? (ada, bob) : (bob, ada);

        mover.Do(line => line.RaiseEvent(10, new Table
        {
            [0] = (short)16,
            [1] = new Table { [0] = 1, [1] = new short[] { 11 }, [2] = new[] { Table.Empty } },
        }));
        var roll = Game(mover).Get<Table[]>(2)[0].Get<string>(2);
        server.Network.Break();
        server.Pass(20);
        mover.Do(line => line.ReconnectAndRejoin());
        other.Do(line => line.ReconnectAndRejoin());

        foreach (var (client, lastId) in new[] { (mover, 1), (other, 0) })
        {
            var snapshot = client.Events.Last(one => one.Code == NetworkCodes.Sync.EventCode).Content;
            Assert.Equal((mover.Line.LocalPlayer!.ActorNumber, lastId, 10), (snapshot[0], snapshot[1], snapshot[2]));
            Assert.Equal(roll, string.Concat(snapshot.Get<byte[]>(5)));
        }

        server.Pass(700);
        Assert.Equal(5990, server.Game.Accounts.Get(ada.Id).Chips + server.Game.Accounts.Get(bob.Id).Chips);
        Assert.NotEqual(Game(ada).Get<Table>(1)[3], Game(bob).Get<Table>(1)[3]);
    }

    private static Table Game(TestClient client) => client.Events.Last(one => one.Code == NetworkCodes.Game.EventCode).Content;
}

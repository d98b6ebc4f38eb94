using Components.ConnectionManagement;
using Protocol;
using Protocol.Messages;
using Protocol.Realtime;

namespace Play;

/// <summary>Two players on their way into one room, back into it, and out of one that is gone.</summary>
public sealed class RoomTests : IDisposable
{
    private const string Filter = "C0=100 AND C1=0";

    private readonly World _world = new(options: options => options with { ComputerJoinsAfter = null });

    public void Dispose() => _world.Dispose();

    [Fact]
    public void One_opens_a_room_and_the_other_finds_it()
    {
        var (one, other) = PlayersInRoom();

        Assert.Equal(RoomOf(one), RoomOf(other));
        Assert.Equal([1, 2], new[] { one, other }.Select(player => player.Get<RealtimeClient>().LocalPlayer!.ActorNumber));
    }

    [Fact]
    public void Who_drops_out_of_a_match_finds_his_seat_again()
    {
        var (one, other) = PlayersInMatch();
        var room = RoomOf(one);

        _world.IsDown = true;
        _world.Breaks();
        one.Sees("Reconnecting");
        one.Passes(5);
        _world.IsDown = false;
        one.Leaves(SceneNames.Reconnect);

        Assert.Equal((room, room), (RoomOf(one), RoomOf(other)));
        Assert.Equal(1, one.Get<RealtimeClient>().LocalPlayer!.ActorNumber);

        _world.Breaks();
        one.Passes(3);
        Assert.Equal(room, RoomOf(one));
    }

    [Fact]
    public void A_room_that_is_gone_is_told_to_the_match_which_goes_back_to_the_lobby()
    {
        var (one, _) = PlayersInMatch();
        var told = 0;
        one.Game.Run(() => one.Get<Signals>().On<FailedNetworkTaskSignal>(_ =>
        {
            told++;
            one.Get<IConnectionTasks>().JoinLobby();
        }));

        _world.RestartsServer();
        one.Passes(3);

        Assert.Equal((1, ConnectionInternalState.InLobby), (told, one.Get<INetworkStateAdapter>().State));
    }

    private (TestPlayer, TestPlayer) PlayersInMatch()
    {
        var (one, other) = PlayersInRoom();
        foreach (var player in new[] { one, other })
        {
            player.Get<ApplicationState>().IsGameRunning = true;
            player.Get<RealtimeClient>().SetPlayerProperties(new Table { { PlayerCustomPropertyNames.Ready, true } });
        }
        one.Passes(2);
        return (one, other);
    }

    private (TestPlayer, TestPlayer) PlayersInRoom() => (PlayerInRoom("one"), PlayerInRoom("other"));

    private TestPlayer PlayerInRoom(string name)
    {
        var player = _world.Player(name);
        player.Waits(SceneNames.Lobby_Main);
        player.Game.Run(() =>
        {
            var client = player.Get<RealtimeClient>();
            player.Get<Signals>().On<CreateOrJoinRandomRoomSignal>(wish => Ask(client, wish.Create));
            player.Get<Signals>().Fire(StartCreatingRoomSignal.Duel);
        });
        player.Passes(1);
        Assert.Equal(ConnectionInternalState.InRoom, player.Get<INetworkStateAdapter>().State);
        return player;
    }

    /// <summary>As the creation of matches does.</summary>
    private static void Ask(RealtimeClient client, bool create)
    {
        var properties = new Table { { "C0", 100 }, { "C1", false }, { "logicName", "dobrix" } };
        if (create)
            client.CreateRoom(new RoomOptions { MaxPlayers = 2, Plugins = ["dobrix"], CustomProperties = properties, LobbyProperties = ["C0", "C1"] });
        else
            client.JoinRandomRoom(properties, 2, Filter);
    }

    private static string? RoomOf(TestPlayer player) => player.Get<RealtimeClient>().CurrentRoom?.Name;
}

using Components.ConnectionManagement;
using Components.Profile;
using Protocol.Realtime;

namespace Play;

/// <summary>Two players on their way into one room, back into it, and out of one that is gone.</summary>
public sealed class RoomTests : IDisposable
{
    private readonly World _world = new(options: options => options with { ComputerJoinsAfter = null });

    public void Dispose() => _world.Dispose();

    [Fact]
    public void One_opens_a_room_and_the_other_finds_it()
    {
        var (one, other) = (_world.Player("one").Enters(SceneNames.FindOpponent), _world.Player("other").Enters(SceneNames.FindOpponent));

        Assert.All([one, other], player => Assert.Equal(ConnectionInternalState.InRoom, player.Get<INetworkStateAdapter>().State));
        Assert.Equal(RoomOf(one), RoomOf(other));
        Assert.Equal([1, 2], new[] { one, other }.Select(player => player.Get<RealtimeClient>().LocalPlayer!.ActorNumber));
    }

    [Fact]
    public void Who_drops_out_of_a_match_finds_his_seat_again()
    {
        var (one, other) = _world.Player("one").Meets(_world.Player("other"));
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
    public void A_match_that_is_gone_leads_back_to_the_lobby()
    {
        var (one, _) = _world.Player("one").Meets(_world.Player("other"));

        _world.RestartsServer();
        one.Waits(SceneNames.Lobby_Main);
        // The server says more.
        Assert.DoesNotContain(one.Texts(), text => text.Contains("came to an end", StringComparison.Ordinal));
        one.Passes(3);

        Assert.Equal(ConnectionInternalState.InLobby, one.Get<INetworkStateAdapter>().State);
        one.Sees("You have your bet back");
        Assert.Equal(0, one.Get<IPlayerStatisticsData>().CountDuels());
        one.Presses(Key.Enter);
        one.Passes(1);
        Assert.True(one.CanTap("Lobby_Main/Play"));
    }

    [Fact]
    public void A_player_whose_seat_is_gone_is_told_so_also_without_a_server()
    {
        var (one, _) = _world.Player("one").Meets(_world.Player("other"));
        _world.IsDown = true;
        _world.Breaks();
        one.Passes(70);
        one.Sees("Reconnecting");
        one.Sees("came to an end");
        one.Passes(3);
        Assert.False(one.IsSeen("Reconnect/Spinner"));

        _world.IsDown = false;
        one.Waits(SceneNames.Lobby_Main, atMost: 15);
        one.Taps("System_Message/Green");
        one.Taps("Lobby_Main/Play");
    }

    [Fact]
    public void A_player_whose_seat_the_server_takes_away_does_not_stay_at_the_table()
    {
        var (one, _) = _world.Player("one").Meets(_world.Player("other"));
        _world.Server.Rooms.GiveUpSeat(one.Id);
        one.Sees("came to an end");
        one.Waits(SceneNames.Lobby_Main);
        one.Taps("System_Message/Green");
        one.Taps("Lobby_Main/Play");
    }

    private static string? RoomOf(TestPlayer player) => player.Get<RealtimeClient>().CurrentRoom?.Name;
}

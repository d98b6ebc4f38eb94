using Protocol;
using Protocol.Messages;
using Protocol.Realtime;

namespace Server.Tests.Rooms;

public sealed class RoomTests
{
    private static readonly Table _duel = new() { { "C0", 100 }, { "C1", false }, { "logicName", "dobrix" } };

    [Fact]
    public void Two_players_meet_over_the_same_bet()
    {
        using var server = new TestServer();
        var (ada, bob) = (server.Player('a'), server.Player('b'));

        ada.Do(line => line.JoinRandomRoom(_duel, 2, "C0=100 AND C1=0"));
        Assert.Equal(["no random room: 1"], ada.Told);
        Assert.Equal(ClientState.JoinedLobby, ada.Line.State);
        Create(ada);
        bob.Do(line => line.JoinRandomRoom(new Table { { "C0", 250 }, { "C1", false }, { "logicName", "dobrix" } }, 2, "C0=250 AND C1=0"));
        Assert.False(bob.Line.InRoom);
        bob.Do(line => line.JoinRandomRoom(_duel, 2, "C0=100 AND C1=0"));

        var room = bob.Line.CurrentRoom!;
        Assert.Equal(ada.Line.CurrentRoom!.Name, room.Name);
        Assert.Equal("{\"C0\": 100, \"C1\": False, \"logicName\": \"dobrix\", \"bank\": 190}", room.CustomProperties.ToString());
        Assert.Equal((1, 2), (ada.Line.LocalPlayer!.ActorNumber, bob.Line.LocalPlayer!.ActorNumber));
        var seen = room.Players[0].CustomProperties;
        Assert.Equal(("Player 1001", 3000, 5, 0), (seen["username"], seen["balance1"], seen["balance2"], seen["ladderStars"]));
        Assert.Equal("{\"dice\": \"DiceSkin/dice_01\", \"cup\": \"CupSkin/cup_01\", \"cup_preview\": \"Cup/cup_01\"}", seen["bonuses"]!.ToString());

        // Each hears who the other is from a change alone.
        Assert.Contains("2 entered", ada.Told);
        Assert.Contains("2 changed {\"id\": 1002, \"relations\": False}", ada.Told);
        Assert.Contains("1 changed {\"id\": 1001, \"relations\": False}", bob.Told);
        Assert.Equal(["1 joined", "2 joined"], server.Referees.All.Single().Heard);
    }

    [Fact]
    public void Two_who_look_at_the_same_moment_meet_all_the_same()
    {
        using var server = new TestServer();
        var players = new[] { server.Player('a'), server.Player('b'), server.Player('c') };

        foreach (var player in players)
            player.Do(line => line.JoinRandomRoom(_duel, 2, "C0=100 AND C1=0"));
        foreach (var player in players)
            Create(player);

        var rooms = players.Select(player => player.Line.CurrentRoom!.Name).ToArray();
        Assert.Equal(rooms[0], rooms[1]);
        Assert.NotEqual(rooms[0], rooms[2]);
    }

    [Fact]
    public void Who_comes_and_goes_does_not_keep_a_waiting_player_from_others()
    {
        using var server = new TestServer();
        var (ada, bob, eve) = (server.Player('a'), server.Player('b'), server.Player('e'));
        Create(ada);
        for (var visit = 0; visit < 3; visit++)
        {
            eve.Do(line => line.JoinRandomRoom(_duel, 2));
            Assert.True(eve.Line.InRoom);
            eve.Do(line => line.LeaveRoom(becomeInactive: false));
            eve.Do(line => line.JoinLobby("dobrix", LobbyType.Sql));
        }

        var room = ada.Line.CurrentRoom!.Name;
        eve.Do(line => line.JoinRandomRoom(_duel, 2));
        eve.Do(line => line.JoinRoom(room));
        Assert.False(eve.Line.InRoom);
        Create(eve);
        Assert.NotEqual(room, eve.Line.CurrentRoom!.Name);
        bob.Do(line => line.JoinRandomRoom(_duel, 2));
        Assert.Equal(room, bob.Line.CurrentRoom!.Name);
    }

    [Fact]
    public void A_player_says_of_himself_only_that_he_is_ready()
    {
        using var server = new TestServer();
        var (ada, bob) = Pair(server);
        var referee = server.Referees.All.Single();

        ada.Do(line => line.SetPlayerProperties(new Table { { "ready", true }, { "balance1", 1_000_000 } }));
        Assert.Equal("1 changed {\"ready\": True}", bob.Told[^1]);
        Assert.Equal("1 ready: True", referee.Heard[^1]);

        // The referee takes it back, and the whole player is told anew.
        server.Game.Accounts.Change(ada.Id, one => one with { Chips = 2900 });
        referee.Room.Seats[0].Announce(new Table { { "ready", null } });
        server.Pass();
        Assert.Contains("\"balance1\": 2900", bob.Told[^1], StringComparison.Ordinal);
        Assert.EndsWith("\"ready\": null}", bob.Told[^1], StringComparison.Ordinal);
        Assert.False(referee.Room.Seats[0].IsReady);

        ada.Do(line => line.RaiseEvent(10, new Table { { 0, (short)16 } }));
        ada.Do(line => line.RaiseEvent(12, Table.Empty, 0));
        Assert.Equal(["1 raised 10 {0: 16}", "1 raised 12 {}"], referee.Heard[^2..]);
        Assert.DoesNotContain(bob.Events, one => one.Code is 10 or 12);
    }

    [Fact]
    public void A_dropped_player_finds_his_seat_again_until_it_is_freed()
    {
        using var server = new TestServer();
        var (ada, bob) = Pair(server);
        var referee = server.Referees.All.Single();
        referee.TakesPlayers = false;
        var name = ada.Line.CurrentRoom!.Name;

        ada.Line.Disconnect();
        server.Pass();
        Assert.Equal("1 dropped out", bob.Told[^1]);
        Assert.False(referee.Room.Seats[0].IsConnected);

        ada.Do(line => line.ReconnectAndRejoin());
        Assert.Equal((name, 1), (ada.Line.CurrentRoom!.Name, ada.Line.LocalPlayer!.ActorNumber));
        Assert.Contains("1 entered", bob.Told);
        Assert.Equal(["1 dropped out", "1 returned"], referee.Heard[^2..]);

        ada.Line.Disconnect();
        server.Pass();
        referee.Room.Free(referee.Room.Seats[0]);
        server.Pass();
        Assert.Equal("1 left", bob.Told[^1]);
        ada.Do(line => line.ReconnectAndRejoin());
        Assert.Equal("no room: 1", ada.Told[^1]);
        Assert.Equal(ClientState.ConnectedToMaster, ada.Line.State);
    }

    [Fact]
    public void Who_still_has_a_seat_is_sent_back_to_it()
    {
        using var server = new TestServer();
        var (ada, _) = Pair(server);
        var name = ada.Line.CurrentRoom!.Name;
        ada.Line.Disconnect();
        server.Pass();

        var again = server.Player('a');
        again.Do(line => line.JoinRoom(name));
        Assert.Equal("no room: 32749", again.Told[^1]);
        again.Do(line => line.RejoinRoom(name));
        Assert.True(again.Line.InRoom);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whose_match_runs_hears_of_it_once_whatever_he_asks_for(bool endsMeanwhile)
    {
        using var server = new TestServer();
        var (ada, bob) = Pair(server);
        var name = ada.Line.CurrentRoom!.Name;
        server.Referees.All.Single().TakesPlayers = false;
        ada.Line.Disconnect();
        server.Pass();

        var again = server.Player('a');
        again.Do(PlaysAlone);
        Assert.StartsWith("no new room: 32749", again.Told[^1], StringComparison.Ordinal);
        if (endsMeanwhile)
        {
            // In the room only another match for another stake could follow.
            server.Referees.All.Single().TakesPlayers = true;
            again.Do(line => line.RejoinRoom(name));
            Assert.Equal("no room: 1", again.Told[^1]);
        }
        again.Do(PlaysAlone);
        Assert.NotEqual(name, again.Line.CurrentRoom!.Name);
        Assert.Equal("1 left", bob.Told[^1]);

        static bool PlaysAlone(RealtimeClient line) => line.CreateRoom(new RoomOptions { MaxPlayers = 1, Plugins = ["dobrix"], CustomProperties = new Table { { "C0", 250 } } });
    }

    [Fact]
    public void Leaving_frees_the_seat_and_the_last_one_closes_the_room()
    {
        using var server = new TestServer();
        var (ada, bob) = Pair(server);
        var referee = server.Referees.All.Single();

        ada.Do(line => line.LeaveRoom(becomeInactive: true));
        Assert.Equal(ClientState.ConnectedToMaster, ada.Line.State);
        Assert.Equal("1 left", bob.Told[^1]);
        Assert.Equal("1 left", referee.Heard[^1]);

        // A newcomer takes the free number.
        var eve = server.Player('e');
        eve.Do(line => line.JoinRandomRoom(_duel, 2));
        Assert.Equal(1, eve.Line.LocalPlayer!.ActorNumber);

        var infos = ada.Count(NetworkCodes.Master.Info);
        ada.JoinLobby();
        server.Pass(1);
        Assert.Equal(infos + 1, ada.Count(NetworkCodes.Master.Info));

        eve.Do(line => line.LeaveRoom(becomeInactive: true));
        bob.Do(line => line.LeaveRoom(becomeInactive: true));
        Assert.Equal(0, server.Game.Rooms.Count);
    }

    [Fact]
    public void A_player_run_by_the_server_sits_like_any_other_but_keeps_no_room_open()
    {
        using var server = new TestServer();
        var ada = server.Player();
        Create(ada);
        var room = server.Referees.All.Single().Room;
        var computer = new Computer();

        room.Seat(computer);
        server.Pass();
        Assert.Contains("2 changed {\"id\": -1, \"relations\": False}", ada.Told);
        room.Seats[1].Send(10, new Table { { 0, (short)30 } });
        Assert.Equal(["10 {0: 30}"], computer.Heard);

        ada.Do(line => line.LeaveRoom(becomeInactive: true));
        Assert.Equal(0, server.Game.Rooms.Count);
    }

    [Fact]
    public void The_client_does_not_say_what_is_the_servers_to_say()
    {
        using var server = new TestServer();
        var ada = server.Player();

        ada.Do(line => line.CreateRoom(new RoomOptions
        {
            MaxPlayers = 2,
            Plugins = ["dobrix"],
            CustomProperties = new Table { { "C0", 100 }, { "bank", 1_000_000 }, { "leaderboard", "me" } },
        }));
        Assert.Equal("{\"C0\": 100, \"C1\": False, \"logicName\": \"dobrix\", \"bank\": 190}", ada.Line.CurrentRoom!.CustomProperties.ToString());

        var bob = server.Player('b');
        bob.Do(line => line.CreateRoom(new RoomOptions { MaxPlayers = 200, Plugins = ["dobrix"] }));
        bob.Do(line => line.CreateRoom(new RoomOptions { MaxPlayers = 2, Plugins = ["dobrix"] }, ada.Line.CurrentRoom.Name));
        server.Game.Faults.RoomRefusal = "GAME_NOT_STARTED";
        Create(bob);
        Assert.Equal(["no new room: 1 There is no such game.", "no new room: 1 The name of the room is taken.", "no new room: 1 GAME_NOT_STARTED"], bob.Told);
        Create(bob);
        Assert.True(bob.Line.InRoom);
    }

    [Fact]
    public void Only_messages_of_the_picker_are_passed_on()
    {
        using var server = new TestServer();
        var (ada, bob) = Pair(server);

        ada.Do(line => line.RaiseEvent(111, new Table { { 0, new Table { { 0, 1 }, { 1, "chat/hello" } } } }));
        Assert.Equal("{2: 0, 3: {0: 1, 1: \"chat/hello\"}}", bob.Events.Last(one => one.Code == 121).Content.ToString());
        Assert.DoesNotContain(ada.Events, one => one.Code == 121);

        ada.Do(line => line.RaiseEvent(111, new Table { { 0, new Table { { 0, 1 }, { 1, "give me your chips" } } } }));
        Assert.Equal(1, bob.Count(121));
    }

    [Fact]
    public void The_next_player_gets_a_room_as_the_server_understood_it()
    {
        using var server = new TestServer(isJudged: true);
        var (ada, bob) = (server.Player('a'), server.Player('b'));
        ada.Do(line => line.CreateRoom(new RoomOptions
        {
            MaxPlayers = 2,
            Plugins = ["dobrix"],
            CustomProperties = new Table { { "C0", 100 }, { "C1", false }, { "C2", false }, { "C3", "one" }, { "maxRounds", 1 }, { "logicName", new Table { { 0, 1 } } } },
            LobbyProperties = [.. Enumerable.Range(0, 1000).Select(number => $"{number}")],
        }));

        bob.Do(line => line.JoinRandomRoom(_duel, 2, "C0=100 AND C1=0"));

        Assert.Equal(
            "{\"C0\": 100, \"C1\": False, \"logicName\": \"dobrix\", \"bank\": 190, \"goal\": 0, \"maxRounds\": 10, \"action_timeout\": 30, \"eventName\": \"skin1\"}",
            bob.Line.CurrentRoom!.CustomProperties.ToString());
    }

    [Fact]
    public void Nobody_gets_round_the_level_of_a_table_by_the_name_of_the_room()
    {
        using var server = new TestServer(isJudged: true);
        var (ada, bob) = (server.Player('a'), server.Player('b'));
        server.Game.Accounts.Change(ada.Id, one => one with { Level = 50, Chips = 100_000 });
        server.Game.Accounts.Change(bob.Id, one => one with { Chips = 100_000 });
        ada.Do(line => line.CreateRoom(new RoomOptions { MaxPlayers = 2, Plugins = ["dobrix"], CustomProperties = new Table { { "C0", 10_000 } } }, "high"));
        Assert.True(ada.Line.InRoom);

        bob.Do(line => line.JoinRoom("high"));
        Assert.Equal("no room: 1", bob.Told[^1]);
        server.Game.Accounts.Change(bob.Id, one => one with { Level = 50 });
        bob.Do(line => line.JoinRoom("high"));
        Assert.True(bob.Line.InRoom);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_floods_his_opponent_is_thrown_out_himself(bool withFaces)
    {
        using var server = new TestServer();
        var (ada, bob) = Pair(server);
        var face = new Table { { 0, new Table { { 0, 1 }, { 1, "chat/hello" } } } };
        var told = bob.Told.Count + bob.Events.Count;

        for (var i = 0; i < 1000; i++)
            _ = withFaces ? ada.Line.RaiseEvent(111, face) : ada.Line.SetPlayerProperties(new Table { { "ready", i % 2 == 0 } });
        server.Pass();

        Assert.Equal("disconnected: ByServer", ada.Told[^1]);
        Assert.Equal("1 dropped out", bob.Told[^1]);
        Assert.True(bob.Line.InRoom);
        Assert.InRange(bob.Told.Count + bob.Events.Count - told, 1, 101);

        // He has to calm down before he gets his seat again.
        ada.Do(line => line.ReconnectAndRejoin());
        Assert.Equal("disconnected: LoginRefused", ada.Told[^1]);
        server.Pass(10);
        ada.Do(line => line.ReconnectAndRejoin());
        Assert.True(ada.Line.InRoom);
    }

    private static (TestClient Ada, TestClient Bob) Pair(TestServer server)
    {
        var (ada, bob) = (server.Player('a'), server.Player('b'));
        Create(ada);
        bob.Do(line => line.JoinRandomRoom(_duel, 2));
        return (ada, bob);
    }

    private static void Create(TestClient client) => client.Do(line => line.CreateRoom(new RoomOptions
    {
        MaxPlayers = 2,
        Plugins = ["dobrix"],
        CustomProperties = _duel,
        LobbyProperties = ["C0", "C1"],
    }));

    private sealed class Computer : Server.Matches.IComputerPlayer
    {
        public int AccountId => -1;

        public Table Properties { get; } = new() { { "id", -1 }, { "relations", false } };

        public List<string> Heard { get; } = [];

        public void Receive(byte eventCode, Table content) => Heard.Add($"{eventCode} {content}");
    }
}

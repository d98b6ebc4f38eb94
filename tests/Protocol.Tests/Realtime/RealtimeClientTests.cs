/*
 * Plays whole conversations between a client and a server and compares what the client tells, in
 * order, with one expected line. Stage holds both ends: a test calls the client, takes the request
 * with Asked, replies with Answer and reads the collected Story, which empties it. No test waits
 * in real time; Pass moves the clock where a time-out, a sign of life or a lag matters. Since
 * Story gives only what is new, some tests call it once without looking, to drop the lines of the
 * way there.
 */
using Protocol.Messages;
using Protocol.Realtime;

namespace Protocol.Tests.Realtime;

public sealed class RealtimeClientTests
{
    private readonly Stage _stage = new();

    private RealtimeClient Client => _stage.Client;

    [Fact]
    public void Logs_in_and_enters_the_lobby()
    {
        Assert.True(Client.Connect("server", 4530, "", Stage.Credentials()));
        // An attempt is already under way, so the second call is turned down.
        Assert.False(Client.Connect("server", 4530, "", Stage.Credentials()));
        _stage.Frame();

        var login = _stage.Asked<Login>();
        Assert.Equal("0123-secret", login.Credentials.UserId);
        Assert.Equal(["uid", "username", "avatar"], login.Credentials.Parameters.Keys);
        Assert.Equal("Ann & Bob = 2", login.Credentials["username"]);
        // The user id and the uid parameter both hold the word secret, so this shows that neither
        // gets into the printed request.
        Assert.DoesNotContain("secret", login.ToString());

        _stage.Answer(new LoggedIn());
        Assert.True(Client.JoinLobby("dobrix", LobbyType.Sql));
        Assert.Equal(new JoinLobby("dobrix", LobbyType.Sql), _stage.Asked<JoinLobby>());
        _stage.Answer(new LobbyJoined());

        // Names in one word are states, the lower-case lines are watcher calls; a state is written
        // before its call.
        Assert.Equal("Connecting, Authenticating, ConnectedToMaster, connected to master, JoiningLobby, JoinedLobby", _stage.Story());
    }

    [Theory]
    [InlineData("Version not allowed")]
    [InlineData("banned")]
    public void A_refused_login_is_told_before_the_disconnection(string message)
    {
        Client.Connect("server", 4530, "", Stage.Credentials());
        _stage.Frame();
        _stage.Asked<Login>();
        _stage.Story();

        _stage.Answer(new LoginRefused(message));

        // The refusal has to come first, so a watcher knows the reason by the time the connection
        // goes.
        Assert.Equal($"refused: {message}, Disconnecting, Disconnected, disconnected: LoginRefused", _stage.Story());
    }

    [Fact]
    public void A_failed_random_join_leaves_the_lobby_state_alone_and_a_room_can_be_created_at_once()
    {
        _stage.EnterLobby();
        _stage.Story();
        var wanted = new Table { { "C0", 500 }, { "C1", false } };
        Assert.True(Client.JoinRandomRoom(wanted, 2, "C0=500 AND C1=0"));
        var asked = _stage.Asked<JoinRandomRoom>();
        Assert.Equal("""{"C0": 500, "C1": False}""", asked.ExpectedProperties.ToString());
        // The filter text is read by RoomFilter and tried on the same table, which shows that C1=0
        // and false mean the same.
        Assert.True(RoomFilter.Parse(asked.Filter).Passes(wanted));

        _stage.Answer(new RoomRefused(ReturnCodes.Refused, "no match"));
        // No state name appears here, which shows that the client has not left its lobby state.
        Assert.Equal("random join failed: 1 no match", _stage.Story());

        var options = new RoomOptions { MaxPlayers = 2, Plugins = ["dobrix"], EmptyRoomTtl = 60_000, CustomProperties = wanted, LobbyProperties = ["C0"] };
        Assert.True(Client.CreateRoom(options));
        var create = _stage.Asked<CreateRoom>();
        Assert.Null(create.Name);
        Assert.Equal(60_000, create.Options.EmptyRoomTtl);
        Assert.Equal(options.LobbyProperties, create.Options.LobbyProperties);

        _stage.Answer(Stage.Room(1, Stage.Player(1, "Ann")) with { Created = true });
        Assert.Equal("Joining, Joined, created room, joined room", _stage.Story());
        Assert.Equal(("oak", 2, 1, 500), (Client.CurrentRoom!.Name, Client.CurrentRoom.MaxPlayers, Client.CurrentRoom.PlayerCount, Client.CurrentRoom.CustomProperties["C0"]));
        Assert.True(Client.LocalPlayer!.IsLocal);
    }

    [Fact]
    public void Other_refusals_are_told_by_what_was_asked()
    {
        _stage.EnterLobby();
        _stage.Story();

        Client.JoinRoom("oak");
        _stage.Asked<JoinRoom>();
        // Both refusals are the same kind of notice, so the client must remember which request it
        // made to choose the right call.
        _stage.Answer(new RoomRefused(ReturnCodes.StillInactiveMember, "seat kept"));
        Client.CreateRoom(new() { MaxPlayers = 1 });
        _stage.Asked<CreateRoom>();
        _stage.Answer(new RoomRefused(ReturnCodes.Refused, NetworkCodes.CustomErrors.GAME_NOT_STARTED));

        Assert.Equal("join failed: 32749 seat kept, create failed: 1 GAME_NOT_STARTED", _stage.Story());
    }

    [Fact]
    public void Follows_the_players_and_properties_of_the_room()
    {
        _stage.EnterRoom();
        var ann = Client.CurrentRoom!.Find(1)!;

        // An inactive player keeps the seat: the count stays 2, and the same Player object becomes
        // active again when the actor number enters once more.
        _stage.Answer(new PlayerLeft(1, IsInactive: true));
        Assert.True(ann.IsInactive);
        Assert.Equal(2, Client.CurrentRoom.PlayerCount);
        _stage.Answer(new PlayerEntered(1, new Table { { "username", "Ann" }, { "ready", true } }));
        Assert.False(ann.IsInactive);
        // A null value removes its key from the player, yet the watcher still gets the null in the
        // change, as the story below shows.
        _stage.Answer(new PlayerPropertiesChanged(1, new Table { { "ready", null }, { "id", 1001 } }));
        Assert.Equal("""{"username": "Ann", "id": 1001}""", ann.CustomProperties.ToString());
        _stage.Answer(new RoomPropertiesChanged(new Table { { "bank", 900 } }));
        Assert.Equal(900, Client.CurrentRoom.CustomProperties["bank"]);
        _stage.Answer(new PlayerLeft(1, IsInactive: false));
        Assert.Equal([Client.LocalPlayer!], Client.CurrentRoom.Players);

        Assert.Equal("""1 left, 1 entered, 1 has {"ready": null, "id": 1001}, room has {"bank": 900}, 1 left""", _stage.Story());
    }

    [Fact]
    public void Leaves_the_room_before_it_is_connected_to_the_master_again()
    {
        _stage.EnterRoom();

        Assert.True(Client.LeaveRoom(becomeInactive: true));
        Assert.Equal("Leaving", _stage.Story());
        Assert.True(_stage.Asked<LeaveRoom>().BecomeInactive);
        _stage.Answer(new RoomLeft());

        Assert.Equal("left room, ConnectedToMaster, connected to master", _stage.Story());
        Assert.Null(Client.CurrentRoom);
        // The actor number outlives the room.
        Assert.Equal(2, Client.LocalPlayer!.ActorNumber);
    }

    [Fact]
    public void After_a_broken_connection_takes_its_seat_again_without_a_stop_at_the_master()
    {
        _stage.EnterRoom();
        _stage.Network.Break();
        _stage.Frame();
        // A lost connection also ends the room, and left room is told before the disconnection.
        Assert.Equal("Disconnecting, Disconnected, left room, disconnected: ConnectionLost", _stage.Story());

        Assert.True(Client.ReconnectAndRejoin());
        _stage.Frame();
        _stage.Asked<Login>();
        _stage.Answer(new LoggedIn());
        // Name and rejoin flag come from what the client kept of its last room; ConnectedToMaster
        // is passed over because the join follows the login at once.
        Assert.Equal(new JoinRoom("oak", Rejoin: true), _stage.Asked<JoinRoom>());
        _stage.Answer(Stage.Room(2, Stage.Player(1), Stage.Player(2)));

        Assert.Equal("Connecting, Authenticating, Joining, Joined, joined room", _stage.Story());
        Assert.Equal(2, Client.LocalPlayer!.ActorNumber);
    }

    [Fact]
    public void When_the_room_is_gone_meanwhile_the_way_ends_at_the_master()
    {
        // Without an earlier room there is nothing to rejoin.
        Assert.False(Client.ReconnectAndRejoin());
        _stage.EnterRoom();
        _stage.Network.Break();
        _stage.Frame();
        Client.ReconnectAndRejoin();
        _stage.Frame();
        _stage.Asked<Login>();
        _stage.Answer(new LoggedIn());
        _stage.Asked<JoinRoom>();
        _stage.Story();

        _stage.Answer(new RoomRefused(ReturnCodes.Refused, "gone"));

        // A refused rejoin leaves a sound login, so the client stops at the master and stays
        // connected.
        Assert.Equal("join failed: 1 gone, ConnectedToMaster, connected to master", _stage.Story());
    }

    [Fact]
    public void A_request_carries_its_content_as_it_was_when_sent_and_is_answered_in_a_later_frame()
    {
        _stage.EnterLobby();
        OperationResponse? answer = null;
        Client.ResponseReceived += response => answer = response;
        var reused = new Table { { ParameterCodes.RequestCode, (short)130 }, { ParameterCodes.Content, Table.Empty } };
        Assert.True(Client.OpCustomCommand(reused));
        // The table is cleared and filled again before the first request is read; a client that
        // kept a reference would send 180 twice.
        reused.Clear();
        reused.Add(ParameterCodes.RequestCode, (short)180);
        reused.Add(ParameterCodes.Content, NetworkRequestBuilder.ByteKeyed(3));
        Assert.True(Client.OpCustomCommand(reused));

        var first = _stage.Asked<CustomRequest>();
        var second = _stage.Asked<CustomRequest>();
        Assert.Equal((130, "{}", 180, "{0: 3}"), (first.Code, first.Content.ToString(), second.Code, second.Content.ToString()));
        _stage.Peer.Reply(second, NetworkRequestBuilder.ByteKeyed(true));
        // The reply is on its way, but answers are told only while the client is serviced, hence
        // null until the next frame.
        Assert.Null(answer);
        _stage.Frame();

        Assert.Equal((OperationCodes.Custom, ReturnCodes.Ok, "{244: 180, 245: {0: True}}"), (answer!.OperationCode, answer.ReturnCode, answer.Parameters.ToString()));
    }

    [Fact]
    public void Events_are_raised_and_heard_in_the_room_and_refusals_come_back_by_their_code()
    {
        Assert.False(Client.RaiseEvent(10, Table.Empty));
        _stage.EnterRoom();
        Client.ResponseReceived += response => _stage.Tell($"response {response.OperationCode} {response.ReturnCode} {response.Parameters}");

        Assert.True(Client.RaiseEvent(NetworkCodes.Sync.EventCode, Table.Empty, 0));
        var raised = _stage.Asked<RaiseEvent>();
        Assert.Equal((12, 0), (raised.Code, Assert.Single(raised.Targets)));
        _stage.Peer.Raise(NetworkCodes.Master.BannersSetup);
        _stage.Answer(OperationResponse.Refusal(NetworkCodes.Game.UsePowerDiceRequest, errorCode: 1));

        // The refusal carries the code of the refused request, 14, and the error code, 1, so the
        // caller can tell which request failed.
        Assert.Equal("event 146 {}, response 253 32752 {0: 14, 1: 1}", _stage.Story());
    }

    [Fact]
    public void A_state_entered_while_another_is_told_is_told_after_it_to_everybody()
    {
        // JoinLobby changes the state while ConnectedToMaster is still being told. The new state
        // has to wait its turn, or the later handler would hear JoiningLobby first.
        Client.StateChanged += (_, state) =>
        {
            if (state == ClientState.ConnectedToMaster)
                Client.JoinLobby("dobrix", LobbyType.Sql);
        };
        Client.StateChanged += (_, state) => _stage.Tell($"later {state}");

        _stage.Connect();

        Assert.EndsWith("ConnectedToMaster, later ConnectedToMaster, JoiningLobby, later JoiningLobby, connected to master", _stage.Story());
    }

    [Fact]
    public void A_watcher_that_fails_is_reported_and_keeps_nothing_from_the_others()
    {
        var errors = new List<string>();
        Client.Failed += error => errors.Add(error.Message);
        // Stage registered itself when it was made; it is put behind the failing watcher, or it
        // would be called before the failure and prove nothing.
        Client.Unregister(_stage);
        Client.Register(new Failing());
        Client.Register(_stage);
        _stage.EnterRoom();

        _stage.Answer(new ServerEvent(130, new Table()));
        _stage.Answer(new ServerEvent(145, new Table()));

        Assert.Equal("event 130 {}, event 145 {}", _stage.Story());
        Assert.Equal(["cannot read 130", "cannot read 145"], errors);
    }

    [Fact]
    public void A_watcher_may_disconnect_while_it_is_told_something()
    {
        _stage.EnterRoom();
        Client.Register(new Leaving(Client));

        _stage.Answer(new RoomLeft());
        _stage.Frame();

        // Disconnecting from inside the call cuts the way short: ConnectedToMaster, which follows
        // left room after a plain leave, is missing.
        Assert.Equal("Leaving, left room, Disconnecting, Disconnected, disconnected: ByClient", _stage.Story());
        Assert.True(Client.Reconnect());
    }

    [Theory]
    [InlineData("login")]
    [InlineData("lobby")]
    [InlineData("room")]
    public void A_server_that_owes_an_answer_for_ten_seconds_is_given_up(string answer)
    {
        // Each branch stops right after a request that the test leaves unanswered; the clock has
        // not moved yet.
        if (answer == "login")
        {
            Client.Connect("server", 4530, "", Stage.Credentials());
            _stage.Frame();
        }
        else if (answer == "lobby")
        {
            _stage.Connect();
            Client.JoinLobby("dobrix", LobbyType.Sql);
        }
        else
        {
            _stage.EnterLobby();
            Client.JoinRoom("oak");
        }

        // 9.9 s is just inside the limit of ten, and 0.2 s more makes 10.1.
        _stage.Pass(9.9);
        Assert.NotEqual(ClientState.Disconnected, Client.State);
        _stage.Pass(0.2);

        Assert.Equal((ClientState.Disconnected, DisconnectCause.Timeout), (Client.State, Client.DisconnectCause));
    }

    [Fact]
    public void Without_a_server_the_attempt_ends_and_can_be_repeated()
    {
        _stage.Network.IsDown = true;
        Client.Connect("server", 4530, "", Stage.Credentials());
        _stage.Frame();
        Assert.Equal("Connecting, Disconnecting, Disconnected, disconnected: ConnectFailed", _stage.Story());

        // The failed attempt leaves address and credentials behind, as Reconnect is given none.
        _stage.Network.IsDown = false;
        Assert.True(Client.Reconnect());
        _stage.Frame();
        _stage.Asked<Login>();
    }

    [Fact]
    public void A_quiet_client_is_kept_and_a_silent_one_is_dropped()
    {
        _stage.Connect();
        // Five minutes without a call from the test: the two ends must keep each other alive.
        // After that, 9 times 5 = 45 s of silence is enough for the server to drop the client.
        for (int i = 0; i < 60; i++)
            _stage.Pass(5);
        Assert.Empty(_stage.Closed);
        Assert.Equal(ClientState.ConnectedToMaster, Client.State);

        _stage.Network.IsSilent = true;
        for (int i = 0; i < 9; i++)
            _stage.Pass(5);
        Assert.Equal(["There was no sign of life."], _stage.Closed);
    }

    [Fact]
    public void Lag_holds_messages_back_both_ways_and_keeps_their_order()
    {
        _stage.EnterRoom();
        Client.Simulation.IsEnabled = true;
        Client.Simulation.OutgoingLag = 200;
        Client.Simulation.IncomingLag = 300;
        Client.Simulation.IncomingJitter = 250;
        Client.Simulation.IncomingLossPercentage = 50;

        Client.PingCommand(Table.Empty);
        // 0.19 s is short of the 200 ms lag; 0.02 s more makes 0.21 and lets the ping out. HasWork
        // stays true while it is held back.
        _stage.Pass(0.19);
        _stage.AskedNothing();
        Assert.True(Client.HasWork);
        _stage.Pass(0.02);
        _stage.Asked<Ping>();

        for (byte code = 1; code <= 20; code++)
            _stage.Peer.Raise(code);
        _stage.Frame();
        // 0.29 s is below the least lag of 300 ms, so nothing may be told. Then 2 s pass, and all
        // 20 events must come in order: jitter and loss may delay a message but not drop it or let
        // it overtake another.
        _stage.Pass(0.29);
        Assert.Equal("", _stage.Story());
        for (int i = 0; i < 20; i++)
            _stage.Pass(0.1);
        Assert.Equal(string.Join(", ", Enumerable.Range(1, 20).Select(code => $"event {code} {{}}")), _stage.Story());
        Assert.False(Client.HasWork);
    }

    [Fact]
    public void A_frame_in_which_nothing_happens_costs_no_memory()
    {
        _stage.EnterRoom();
        // The first frames may allocate what is made once; after them the count has to match to
        // the byte.
        Frames(100);
        long before = GC.GetAllocatedBytesForCurrentThread();

        Frames(1000);

        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());

        void Frames(int count)
        {
            for (int i = 0; i < count; i++)
                Client.Service();
        }
    }

    private sealed class Failing : IEventWatcher
    {
        public void EventReceived(ServerEvent received) => throw new InvalidOperationException($"cannot read {received.Code}");
    }

    private sealed class Leaving(RealtimeClient client) : IMatchmakingWatcher
    {
        public void LeftRoom() => client.Disconnect();
    }
}

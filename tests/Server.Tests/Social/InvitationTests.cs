using Protocol;
using Protocol.Lobby;
using Protocol.Messages;

namespace Server.Tests.Social;

/// <summary>Two friends on their way to one table, and everything that can come between.</summary>
public sealed class InvitationTests : IDisposable
{
    private const string Left = "left";
    private readonly TestServer _server = new(isJudged: true);
    private readonly TestClient _ada;
    private readonly TestClient _bob;

    public InvitationTests()
    {
        (_ada, _bob) = (_server.Player('a'), _server.Player('b'));
        Befriend(_ada, _bob);
        _server.Pass(3);
    }

    public void Dispose() => _server.Dispose();

    [Fact]
    public void A_friend_gets_the_invitation_joins_and_both_play_for_the_bet()
    {
        Invites(_ada, _bob);
        var push = Assert.Single(_bob.Pushes);
        Assert.Equal(("invite", _ada.Line.CurrentRoom!.Name, $"Player {_ada.Id}", 500, _bob.Id), (push["md"], push["r"], push["a"], push["bet"], push["pl"]));
        Assert.StartsWith("http://here/", push.Get<string>("ava"), StringComparison.Ordinal);

        // Nobody else gets in, by its name or by chance.
        var eve = _server.Player('e');
        eve.Do(line => line.JoinRoom(_ada.Line.CurrentRoom!.Name));
        eve.Do(line => line.JoinRandomRoom(new Table { { "C0", 500 }, { "C1", true } }, 2));
        Assert.Equal(["no room: 32760", "no random room: 32760"], eve.Told.Select(told => told.Replace($"{ReturnCodes.Refused}", "32760", StringComparison.Ordinal)));

        Joins(_bob);
        Ready(_ada);
        Ready(_bob);
        Assert.Equal((2500, 2500), (Chips(_ada), Chips(_bob)));
        Assert.Equal(0, _ada.Count(NetworkCodes.OpponentKicked.EventCode));

        // Whoever leaves has lost; both have met.
        _bob.Do(line => line.LeaveRoom(becomeInactive: true));
        Assert.Equal((3450, 2500), (Chips(_ada), Chips(_bob)));
        Assert.Equal([_bob.Id], _server.Game.Accounts.Get(_ada.Id).Friends.Opponents);
    }

    [Theory]
    [InlineData("busy")]
    [InlineData("poor")]
    [InlineData("no friend any more")]
    [InlineData("not for friends")]
    [InlineData("nobody")]
    public void Who_cannot_come_is_not_asked_and_the_host_needs_not_wait(string why)
    {
        if (why == "busy")
            _bob.Do(line => line.CreateRoom(Options(100, isForFriend: false)));
        if (why == "poor")
            _server.Game.Accounts.Change(_bob.Id, one => one with { Chips = 499 });
        if (why == "no friend any more")
            _bob.Ask(new EndFriendship(_ada.Id));

        _ada.Do(line => line.CreateRoom(Options(500, isForFriend: why != "not for friends")));
        _ada.Ask(new InviteToPlay([why == "nobody" ? 7 : _bob.Id], [1]));
        Assert.Equal(1, _ada.Count(NetworkCodes.OpponentKicked.EventCode));
        Assert.Empty(_bob.Pushes);
    }

    [Fact]
    public void Below_the_tables_level_nobody_is_invited()
    {
        _server.Game.Accounts.Change(_ada.Id, one => one with { Level = 30, Chips = 1_000_000 });
        _server.Game.Accounts.Change(_bob.Id, one => one with { Chips = 1_000_000 });
        var bet = TestSettings.Tables.Duel.Tables.First(table => table.Level > 5).Bet;
        _ada.Do(line => line.CreateRoom(Options(bet, isForFriend: true)));
        _ada.Ask(new InviteToPlay([_bob.Id], [1]));
        Assert.Equal((1, 0), (_ada.Count(NetworkCodes.OpponentKicked.EventCode), _bob.Pushes.Count));
    }

    [Fact]
    public void A_friend_who_says_no_keeps_nobody_waiting()
    {
        Invites(_ada, _bob);
        var room = (string)_bob.Pushes[^1]["r"]!;
        _server.Player('e').Ask(new DeclineInvitation(room));
        Assert.Equal(0, _ada.Count(NetworkCodes.OpponentKicked.EventCode));
        _bob.Ask(new DeclineInvitation(room));
        _bob.Ask(new DeclineInvitation(room));
        Assert.Equal(1, _ada.Count(NetworkCodes.OpponentKicked.EventCode));
        _bob.Told.Clear();
        Joins(_bob);
        Assert.StartsWith("no room", Assert.Single(_bob.Told), StringComparison.Ordinal);
    }

    [Fact]
    public void An_invitation_leads_to_the_bet_that_was_accepted_or_nowhere()
    {
        foreach (var bet in new[] { 100, 500 })
        {
            _ada.Do(line => line.CreateRoom(Options(bet, isForFriend: true), "mine"));
            _ada.Ask(new InviteToPlay([_bob.Id], [1]));
            if (bet == 100)
                Leaves(_ada);
        }

        _bob.Told.Clear();
        _bob.Do(line => line.JoinRoom((string)_bob.Pushes[0]["r"]!));
        Assert.StartsWith("no room", Assert.Single(_bob.Told), StringComparison.Ordinal);
    }

    [Fact]
    public void Whoever_is_away_finds_the_invitation_while_the_room_waits()
    {
        foreach (var waits in new[] { true, false })
        {
            _bob.Do(line => { line.Disconnect(); return true; });
            Invites(_ada, _bob);
            Assert.Equal(0, _ada.Count(NetworkCodes.OpponentKicked.EventCode));
            _server.Pass(5);
            if (!waits)
                Leaves(_ada);
            _bob.Pushes.Clear();
            _bob.LogIn();
            _bob.JoinLobby();
            _server.Pass(6);
            Assert.Equal(waits ? 1 : 0, _bob.Pushes.Count);
            if (waits)
                Leaves(_ada);
        }
    }

    [Theory]
    [InlineData(false)] // The second one was in the lobby when the first one's invitation came.
    [InlineData(true)] // Both had their rooms already.
    public void Two_who_challenge_each_other_at_once_meet_at_the_first_ones_table(bool bothHaveRooms)
    {
        _ada.Do(line => line.CreateRoom(Options(500, isForFriend: true)));
        if (bothHaveRooms)
            _bob.Do(line => line.CreateRoom(Options(100, isForFriend: true)));
        _ada.Ask(new InviteToPlay([_bob.Id], [1]));
        if (!bothHaveRooms)
            _bob.Do(line => line.CreateRoom(Options(100, isForFriend: true)));
        _bob.Ask(new InviteToPlay([_ada.Id], [1]));
        Assert.Equal((0, 1), (_ada.Count(NetworkCodes.OpponentKicked.EventCode), _bob.Count(NetworkCodes.OpponentKicked.EventCode)));

        _bob.Pushes.Clear();
        Leaves(_bob);
        Assert.Equal(500, Assert.Single(_bob.Pushes)["bet"]);
        Joins(_bob);
        Assert.Equal(2, _ada.Line.CurrentRoom!.PlayerCount);
    }

    [Theory]
    [InlineData("the host has left")]
    [InlineData("the host has been away too long")]
    [InlineData("the guest can't pay any more")]
    public void Too_late(string why)
    {
        Invites(_ada, _bob);
        if (why == "the host has left")
            Leaves(_ada);
        if (why == "the host has been away too long")
        {
            _ada.Line.Disconnect();
            _server.Pass(31);
        }

        if (why == "the guest can't pay any more")
            _server.Game.Accounts.Change(_bob.Id, one => one with { Chips = 499 });
        _bob.Told.Clear();
        _bob.Do(line => line.JoinRoom((string)_bob.Pushes[^1]["r"]!));
        Assert.StartsWith("no room", Assert.Single(_bob.Told), StringComparison.Ordinal);
    }

    [Fact]
    public void A_host_who_lost_his_connection_finds_the_friend_at_the_table()
    {
        Invites(_ada, _bob);
        var room = _ada.Line.CurrentRoom!.Name;
        _ada.Line.Disconnect();
        _server.Pass(10);
        Joins(_bob);
        _ada.LogIn();
        _ada.Do(line => line.RejoinRoom(room));
        Ready(_ada);
        Ready(_bob);
        Assert.Equal((2500, 2500), (Chips(_ada), Chips(_bob)));
    }

    [Fact]
    public void A_guest_who_lost_his_connection_as_he_sat_down_is_asked_again_and_finds_his_seat()
    {
        Invites(_ada, _bob);
        Joins(_bob);
        _bob.Line.Disconnect();
        _server.Pass(10);
        _bob.Pushes.Clear();
        _bob.LogIn();
        _bob.JoinLobby();
        Assert.Single(_bob.Pushes);
        Joins(_bob);
        Ready(_ada);
        Ready(_bob);
        Assert.Equal((2500, 2500), (Chips(_ada), Chips(_bob)));
    }

    [Theory]
    [InlineData("one is not ready")]
    [InlineData("one leaves")]
    [InlineData("one can't pay")]
    public void Where_no_match_begins_both_are_sent_home_with_their_chips(string why)
    {
        Invites(_ada, _bob);
        Joins(_bob);
        if (why == "one can't pay")
            _server.Game.Accounts.Change(_bob.Id, one => one with { Chips = 400 });
        Ready(_ada);
        if (why == "one can't pay")
            Ready(_bob);
        else if (why == "one leaves")
            Leaves(_bob);
        else
            _server.Pass(15);

        Assert.Equal((1, why == "one leaves" ? 0 : 1), (_ada.Count(NetworkCodes.OpponentKicked.EventCode), _bob.Count(NetworkCodes.OpponentKicked.EventCode)));
        Assert.Contains(Left, _ada.Told);
        Assert.Contains(Left, _bob.Told);
        Assert.Equal(3000, Chips(_ada));
        Assert.Equal(0, _server.Game.Rooms.Count);
    }

    [Fact]
    public void Whoever_invites_again_and_again_is_not_heard_for_a_while_but_another_friend_is()
    {
        var eve = _server.Player('e');
        Befriend(eve, _bob);
        for (var i = 0; i < 5; i++)
        {
            Invites(_ada, _bob);
            Leaves(_ada);
        }

        Assert.Equal((2, 3), (_bob.Pushes.Count, _ada.Count(NetworkCodes.OpponentKicked.EventCode)));
        for (var i = 0; i < 2; i++)
        {
            Invites(eve, _bob);
            Leaves(eve);
        }

        Assert.Equal((3, 1), (_bob.Pushes.Count, eve.Count(NetworkCodes.OpponentKicked.EventCode)));
        _server.Pass(31);
        Invites(_ada, _bob);
        Assert.Equal(4, _bob.Pushes.Count);
    }

    private static Server.Settings.ServerSettings TestSettings { get; } = Server.Settings.ServerSettings.Read(Server.Settings.SettingsFolder.Default);

    private static RoomOptions Options(int bet, bool isForFriend) => new()
    {
        MaxPlayers = 2,
        Plugins = ["dobrix"],
        CustomProperties = new Table { { "C0", bet }, { "C1", isForFriend }, { "logicName", "dobrix" } },
    };

    private static void Invites(TestClient host, TestClient guest)
    {
        host.Do(line => line.CreateRoom(Options(500, isForFriend: true)));
        host.Ask(new InviteToPlay([guest.Id], [1]));
    }

    private static void Joins(TestClient guest) => guest.Do(line => line.JoinRoom((string)guest.Pushes[^1]["r"]!));

    private static void Ready(TestClient client) => client.Do(line => line.SetPlayerProperties(new Table { { "ready", true } }));

    private static void Leaves(TestClient client)
    {
        client.Do(line => line.LeaveRoom(becomeInactive: true));
        client.JoinLobby();
    }

    private int Chips(TestClient client) => _server.Game.Accounts.Get(client.Id).Chips;

    private void Befriend(TestClient one, TestClient other) =>
        _server.Game.Accounts.ChangeBoth(one.Id, other.Id, (player, id) => player with { Level = 5, Friends = player.Friends.With(id) });
}

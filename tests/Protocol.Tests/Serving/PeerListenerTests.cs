using Protocol.Messages;
using Protocol.Realtime;
using Protocol.Serving;
using Protocol.Tests.Realtime;
using Protocol.Wire;

namespace Protocol.Tests.Serving;

public sealed class PeerListenerTests
{
    private readonly Stage _stage = new();

    public static TheoryData<string, byte[]> Unacceptable => new()
    {
        { "begins with one login", new Ping(Table.Empty).ToBytes() },
        { "ends too early", [Login.Number, Login.ProtocolVersion, 0] },
        { "different names", [Login.Number, Login.ProtocolVersion, 0, 0, 7, .. "uid=a=b"u8] },
        { "Version not allowed", [Login.Number, Login.ProtocolVersion - 1, 1, 2, 3] },
        { "The server is older", [Login.Number, Login.ProtocolVersion + 1, 1, 2, 3] },
    };

    [Theory]
    [MemberData(nameof(Unacceptable))]
    public void A_connection_that_begins_wrongly_ends_with_the_reason(string reason, byte[] first)
    {
        var link = _stage.Network.Dial("server", 4530);
        link.Send(first);

        _stage.Frame();
        _stage.Frame();

        Assert.Contains(reason, Assert.Single(_stage.Closed));
        Assert.True(link.TryTake(out var last));
        Assert.Contains(reason, Notice.Read(last).ToString());
        Assert.Equal(LinkState.Closed, link.State);
    }

    [Fact]
    public void Nothing_is_asked_before_the_login_is_answered_and_nobody_logs_in_twice()
    {
        var login = new Login("", Stage.Credentials());
        var hasty = _stage.Network.Dial("server", 4530);
        hasty.Send(login.ToBytes());
        hasty.Send(new JoinRoom("oak", Rejoin: true).ToBytes());
        _stage.Asked<Login>();
        _stage.AskedNothing();

        var twice = _stage.Network.Dial("server", 4530);
        twice.Send(login.ToBytes());
        _stage.Asked<Login>();
        _stage.Peer.Send(new LoggedIn());
        twice.Send(login.ToBytes());
        _stage.AskedNothing();
        _stage.Frame();

        Assert.Equal(2, _stage.Closed.Count);
        Assert.Equal((LinkState.Closed, LinkState.Closed), (hasty.State, twice.State));
    }

    [Fact]
    public void A_login_comes_soon_or_never()
    {
        var link = _stage.Network.Dial("server", 4530);
        _stage.Frame();
        _stage.Pass(5);
        _stage.Pass(5);
        Assert.Equal(LinkState.Open, link.State);
        _stage.Pass(5);
        _stage.Frame();
        Assert.Equal((LinkState.Closed, "There was no sign of life."), (link.State, Assert.Single(_stage.Closed)));
    }

    [Fact]
    public void A_crowd_of_strangers_keeps_nobody_out()
    {
        var crowd = Enumerable.Range(0, 1000).Select(_ => _stage.Network.Dial("server", 4530)).ToArray();
        _stage.EnterLobby();
        Assert.Equal((LinkState.Closed, LinkState.Open), (crowd[0].State, crowd[^1].State));
    }

    [Fact]
    public void Those_who_read_least_go_when_the_memory_is_full()
    {
        var links = Enumerable.Range(1, 100).Select(number => new Deaf(number * 40_000L)).ToArray();
        foreach (var link in links)
            _stage.Listener.Accept(link, "");
        _stage.Pass(1);

        // 202 MB are too much, and what may stay belongs to those who hold the least.
        Assert.Equal(Enumerable.Range(1, 81), links.Index().Where(link => link.Item.State == LinkState.Open).Select(link => link.Index + 1));
    }

    [Fact]
    public void A_request_that_nobody_knows_ends_the_connection()
    {
        var link = _stage.Network.Dial("server", 4530);
        link.Send(new Login("", Stage.Credentials()).ToBytes());
        _stage.Asked<Login>();
        _stage.Peer.Send(new LoggedIn());

        link.Send([77]);
        _stage.AskedNothing();
        _stage.Frame();

        Assert.Equal(["Request 77 is unknown."], _stage.Closed);
    }

    [Fact]
    public void A_dropped_client_learns_the_reason_and_nothing_it_sent_after_it_counts()
    {
        _stage.EnterLobby();
        _stage.Story();
        _stage.Client.PingCommand(Table.Empty);
        _stage.Peer.Drop("The account logged in elsewhere.");
        _stage.Peer.Raise(130);
        _stage.AskedNothing();

        Assert.Equal("Disconnecting, Disconnected, disconnected: ByServer", _stage.Story());
        Assert.Equal("The account logged in elsewhere.", _stage.Client.DisconnectReason);
        Assert.Equal(["The account logged in elsewhere."], _stage.Closed);
    }

    [Fact]
    public void A_failing_handler_costs_only_its_own_message()
    {
        var heard = new List<Request>();
        var listener = new PeerListener(new Stumbling(heard), _stage.Clock);
        var link = new LocalNetwork(listener).Dial("server", 4530);
        link.Send(new Login("", Stage.Credentials()).ToBytes());
        link.Send(new Ping(Table.Empty).ToBytes());
        link.Send(new LeaveRoom(true).ToBytes());

        // The loop serves when it is woken, and the error must not let it sleep on.
        var (calls, errors) = (1, 0);
        listener.Stirred += () => calls++;
        for (; calls > 0; calls--)
            errors += Record.Exception(listener.Service) is null ? 0 : 1;
        Assert.Equal((1, false), (errors, listener.HasWork));

        Assert.Equal([typeof(Login), typeof(LeaveRoom)], heard.Select(request => request.GetType()));
    }

    [Fact]
    public void Who_sends_much_is_heard_in_turn_with_all_others()
    {
        var heard = new List<Request>();
        var listener = new PeerListener(new Stumbling(heard), _stage.Clock);
        var network = new LocalNetwork(listener);
        var (greedy, modest) = (network.Dial("server", 4530), network.Dial("server", 4530));
        foreach (var link in new[] { greedy, modest })
            link.Send(new Login("", Stage.Credentials()).ToBytes());
        while (listener.HasWork)
            listener.Service();
        heard.Clear();

        for (var i = 0; i < 10; i++)
            greedy.Send(new LeaveRoom(true).ToBytes());
        modest.Send(new JoinRoom("here", false).ToBytes());
        listener.Service();
        Assert.Equal([typeof(LeaveRoom), typeof(JoinRoom)], heard.Select(request => request.GetType()));
        while (listener.HasWork)
            listener.Service();
        Assert.Equal(11, heard.Count);
    }

    [Fact]
    public void What_somebody_sends_counts_when_it_arrives_however_long_the_server_takes_to_hear_it()
    {
        var heard = new List<Request>();
        var listener = new PeerListener(new Stumbling(heard), _stage.Clock);
        var link = Enter(listener);
        for (var i = 0; i < 150; i++)
            link.Send(new LeaveRoom(true).ToBytes());
        for (; listener.HasWork; _stage.Clock.Pass(TimeSpan.FromSeconds(1)))
            listener.Service();

        Assert.Equal(LinkState.Closed, link.State);
        Assert.IsType<Login>(Assert.Single(heard));
    }

    [Fact]
    public void Who_sends_more_than_a_person_is_heard_while_nobody_else_waits()
    {
        var heard = new List<Request>();
        var listener = new PeerListener(new Stumbling(heard), _stage.Clock);
        var (busy, modest) = (Enter(listener), Enter(listener));
        for (var i = 0; i < 150; i++)
        {
            busy.Send(new LeaveRoom(true).ToBytes());
            _stage.Clock.Pass(TimeSpan.FromSeconds(0.06));
            listener.Service();
        }

        heard.Clear();
        // The server's loop has other work, too, and gets to it between two calls.
        var calls = 0;
        listener.Stirred += () => calls++;
        for (var i = 0; i < 5; i++)
            busy.Send(new LeaveRoom(true).ToBytes());
        modest.Send(new JoinRoom("here", false).ToBytes());
        for (var heardBefore = 0; calls > 0; heardBefore = heard.Count)
        {
            Assert.Equal(1, calls--);
            listener.Service();
            Assert.InRange(heard.Count - heardBefore, 0, 1);
        }

        Assert.Equal([typeof(JoinRoom), .. Enumerable.Repeat(typeof(LeaveRoom), 5)], heard.Select(request => request.GetType()));
    }

    [Fact]
    public void When_the_server_closes_everybody_hears_it()
    {
        _stage.EnterRoom();

        _stage.Listener.Dispose();
        _stage.Frame();

        Assert.Equal((DisconnectCause.ByServer, "The server is closing."), (_stage.Client.DisconnectCause, _stage.Client.DisconnectReason));
    }

    private static ILink Enter(PeerListener listener)
    {
        var link = new LocalNetwork(listener).Dial("server", 4530);
        link.Send(new Login("", Stage.Credentials()).ToBytes());
        listener.Service();
        return link;
    }

    private sealed class Deaf(long held) : ILink
    {
        public LinkState State { get; private set; } = LinkState.Open;
        public string? Fault => null;
        public Action? Stirred { get; set; }
        public int Waiting => 0;
        public long Held => held;

        public bool TryTake([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out byte[]? message)
        {
            message = null;
            return false;
        }

        public void Send(byte[] message)
        {
        }

        public void Close() => State = LinkState.Closed;
    }

    private sealed class Stumbling(List<Request> heard) : IPeerHandler
    {
        public void Received(Peer peer, Request request)
        {
            if (request is Ping)
                throw new InvalidOperationException();
            if (request is Login)
                peer.Send(new LoggedIn());
            heard.Add(request);
        }

        public void Closed(Peer peer, string reason)
        {
        }
    }
}

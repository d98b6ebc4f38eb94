/*
 * Ties a RealtimeClient to a PeerListener through a LocalNetwork and records both sides for a
 * test. Requests received by the server end wait in a queue until Asked takes them, while state
 * changes and watcher calls become lines that Story hands out and clears. Nothing moves by itself:
 * Frame serves both ends once, and Asked, Answer and Pass each include a frame. Connect,
 * EnterLobby and EnterRoom build on one another and bring the client to a known state.
 */
using Protocol.Messages;
using Protocol.Realtime;
using Protocol.Serving;
using Server.Tests;

namespace Protocol.Tests.Realtime;

/// <summary>
/// A client and a server on one thread and one moved clock. The test plays the server: it sees what was asked and
/// answers by hand. The client's story is written down line by line.
/// </summary>
internal sealed class Stage : IPeerHandler, IConnectionWatcher, IMatchmakingWatcher, IRoomWatcher, IEventWatcher
{
    private readonly Queue<Request> _requests = [];
    private readonly List<string> _story = [];

    /// <summary>
    /// The listener needs the clock, which its initialiser has made by now, the network needs the
    /// listener, and the client needs the network. The state handler is added first, so a state is
    /// written before the handlers of a test hear it.
    /// </summary>
    public Stage()
    {
        Listener = new PeerListener(this, Clock);
        Network = new LocalNetwork(Listener);
        Client = new RealtimeClient(Network, Clock);
        Client.StateChanged += (_, state) => _story.Add(state.ToString());
        Client.Register(this);
    }

    public MovedClock Clock { get; } = new();

    public PeerListener Listener { get; }

    public LocalNetwork Network { get; }

    public RealtimeClient Client { get; }

    /// <summary>The server's end of the newest connection.</summary>
    public Peer Peer { get; private set; } = null!;

    public List<string> Closed { get; } = [];

    public static Credentials Credentials()
    {
        var credentials = new Credentials("0123-secret");
        credentials.Add("uid", "0123-secret");
        credentials.Add("username", "Ann & Bob = 2");
        credentials.Add("avatar", null);
        return credentials;
    }

    public static RoomJoined Room(int actorNumber, params PlayerEntry[] players) =>
        new("oak", Created: false, MaxPlayers: 2, actorNumber, new Table { { "C0", 500 } }, players);

    public static PlayerEntry Player(int actorNumber, string name = "") =>
        new(actorNumber, IsInactive: false, new Table { { "username", name } });

    /// <summary>One frame: the server's loop, then the client's.</summary>
    public void Frame()
    {
        // The server goes first, so a notice just sent is heard by the client in the same frame;
        // what the client sends while it is served waits for the next.
        Listener.Service();
        Client.Service();
    }

    public void Pass(double seconds)
    {
        // However long the time, only one frame follows, so a test that needs traffic in between
        // passes it in small steps.
        Clock.Pass(TimeSpan.FromSeconds(seconds));
        Frame();
    }

    public T Asked<T>()
        where T : Request
    {
        Frame();
        // Requests must be taken in the order they came and by their exact type; an empty queue
        // throws and fails the test.
        return Assert.IsType<T>(_requests.Dequeue());
    }

    public void AskedNothing()
    {
        Frame();
        Assert.Empty(_requests);
    }

    public void Answer(Notice notice)
    {
        // Peer is set by the first request, so there is no one to answer before that.
        Peer.Send(notice);
        Frame();
    }

    public void Connect()
    {
        Assert.True(Client.Connect("server", 4530, "", Credentials()));
        // The client gets as far as its login in this frame; the frame inside Asked brings it to
        // the server.
        Frame();
        Asked<Login>();
        Answer(new LoggedIn());
    }

    public void EnterLobby()
    {
        Connect();
        Assert.True(Client.JoinLobby("dobrix", LobbyType.Sql));
        Asked<JoinLobby>();
        Answer(new LobbyJoined());
    }

    public void EnterRoom()
    {
        EnterLobby();
        Assert.True(Client.JoinRoom("oak"));
        Asked<JoinRoom>();
        // The client is player 2, Bob; player 1 is the other one. The story so far is dropped
        // below.
        Answer(Room(2, Player(1, "Ann"), Player(2, "Bob")));
        Story();
    }

    /// <summary>What the client has told since the last time.</summary>
    public string Story()
    {
        string story = string.Join(", ", _story);
        _story.Clear();
        return story;
    }

    public void Tell(string line) => _story.Add(line);

    void IPeerHandler.Received(Peer peer, Request request)
    {
        Peer = peer;
        _requests.Enqueue(request);
    }

    void IPeerHandler.Closed(Peer peer, string reason) => Closed.Add(reason);

    void IConnectionWatcher.ConnectedToMaster() => Tell("connected to master");

    void IConnectionWatcher.LoginRefused(string message) => Tell($"refused: {message}");

    void IConnectionWatcher.Disconnected(DisconnectCause cause) => Tell($"disconnected: {cause}");

    void IMatchmakingWatcher.CreatedRoom() => Tell("created room");

    void IMatchmakingWatcher.CreateRoomFailed(short returnCode, string message) => Tell($"create failed: {returnCode} {message}");

    void IMatchmakingWatcher.JoinedRoom() => Tell("joined room");

    void IMatchmakingWatcher.JoinRoomFailed(short returnCode, string message) => Tell($"join failed: {returnCode} {message}");

    void IMatchmakingWatcher.JoinRandomRoomFailed(short returnCode, string message) => Tell($"random join failed: {returnCode} {message}");

    void IMatchmakingWatcher.LeftRoom() => Tell("left room");

    void IRoomWatcher.PlayerEntered(Player player) => Tell($"{player.ActorNumber} entered");

    void IRoomWatcher.PlayerLeft(Player player) => Tell($"{player.ActorNumber} left");

    void IRoomWatcher.PlayerPropertiesChanged(Player player, Table changed) => Tell($"{player.ActorNumber} has {changed}");

    void IRoomWatcher.RoomPropertiesChanged(Table changed) => Tell($"room has {changed}");

    void IEventWatcher.EventReceived(ServerEvent received) => Tell($"event {received.Code} {received.Content}");
}

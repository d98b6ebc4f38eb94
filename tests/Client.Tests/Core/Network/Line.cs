using Protocol;
using Protocol.Messages;
using Protocol.Realtime;
using Protocol.Serving;

namespace Client.Tests.Core.Network;

/// <summary>The client's end of a connection with everything that sends and reads there, and the other end in the test's hand.</summary>
internal sealed class Line : IPeerHandler, IDisposable
{
    private readonly PeerListener _server;
    private readonly List<string> _errors = [];
    private Peer _peer = null!;

    public Line()
    {
        Game.Log.Written += line => _errors.Add($"{line.Text} {line.Error?.Message}");
        _server = new PeerListener(this, Game.Clock);
        Client = new RealtimeClient(new LocalNetwork(_server), Game.Clock);
        Client.Failed += error => _errors.Add(error.Message);
        Ids = Game.Run(() => new NetworkCommandsIdWatcher());
        Cache = new ServerResponseCache(Ids, Client, Game.Log);
        Client.Connect("here", 4530, "", new Credentials("somebody"));
        Frame();
    }

    public GameLoop Game { get; } = new();
    public RealtimeClient Client { get; }
    public NetworkCommandsIdWatcher Ids { get; }
    public ServerResponseCache Cache { get; }

    /// <summary>What the client has asked since its login.</summary>
    public List<Request> Asked { get; } = [];

    public void Tells(byte eventCode, Table content) => Tells(new ServerEvent(eventCode, content));

    public void Tells(Notice notice)
    {
        _peer.Send(notice);
        Frame();
    }

    public void Frame() => Game.Run(() =>
    {
        for (var i = 0; i < 4; i++)
        {
            Client.Service();
            _server.Service();
        }
    });

    public string[] TakeErrors()
    {
        string[] errors = [.. _errors];
        _errors.Clear();
        return errors;
    }

    public void Received(Peer peer, Request request)
    {
        _peer = peer;
        if (request is Login)
            peer.Send(new LoggedIn());
        else
            Asked.Add(request);
    }

    public void Closed(Peer peer, string reason)
    {
    }

    public void Dispose()
    {
        Client.Dispose();
        _server.Dispose();
        Game.Dispose();
        Assert.Empty(_errors);
    }
}

using Protocol;
using Protocol.Messages;
using Protocol.Realtime;

namespace Server.Tests;

/// <summary>The client's own end of the protocol, with a record of what it was told.</summary>
internal sealed class TestClient : IConnectionWatcher, IMatchmakingWatcher, IRoomWatcher, IEventWatcher
{
    private readonly TestServer _server;
    private readonly string _device;

    public TestClient(TestServer server, string device)
    {
        _server = server;
        _device = device;
        Line = new RealtimeClient(new Dialer(server), server.Clock);
        Line.Register(this);
        Line.ResponseReceived += response => Responses.Add(response);
        Line.PushReceived += push => Pushes.Add(push.Data);
    }

    public RealtimeClient Line { get; }

    public List<ServerEvent> Events { get; } = [];

    public List<Table> Pushes { get; } = [];

    public List<OperationResponse> Responses { get; } = [];

    /// <summary>What happened around rooms and logins, in short words.</summary>
    public List<string> Told { get; } = [];

    /// <summary>The last event 130.</summary>
    public Table Info => Events.Last(one => one.Code == NetworkCodes.Master.Info).Content;

    public int Id => Info.Get<int>(19);

    public int Count(byte code) => Events.Count(one => one.Code == code);

    public void LogIn(params (string Name, string? Value)[] changes)
    {
        var parameters = new OrderedDictionary<string, string>
        {
            { "uid", _device }, { "version", "1.0.0" }, { "platform", "" }, { "username", "" },
            { "acc_type", "0" }, { "acc_id", "" }, { "avatar", "" }, { "one_signal", "" },
        };
        foreach (var (name, value) in changes)
        {
            if (value is null)
                parameters.Remove(name);
            else
                parameters[name] = value;
        }

        var credentials = new Credentials(parameters.GetValueOrDefault("uid", _device));
        foreach (var (name, value) in parameters)
            credentials.Add(name, value);
        Assert.True(Line.Connect("here", 4530, "", credentials));
        _server.Pass();
    }

    public void JoinLobby()
    {
        Assert.True(Line.JoinLobby("dobrix", LobbyType.Sql));
        _server.Pass();
    }

    /// <summary>Sends a request and returns the content of its answer; null when there was none.</summary>
    public Table? Ask(int code, Table? content = null)
    {
        var before = Responses.Count;
        Line.OpCustomCommand(new Table { { ParameterCodes.RequestCode, (short)code }, { ParameterCodes.Content, content ?? Table.Empty } });
        _server.Pass();
        var answer = Responses.Skip(before).SingleOrDefault(one => one.Parameters[ParameterCodes.RequestCode] is short answered && answered == code);
        return answer?.Parameters[ParameterCodes.Content] as Table;
    }

    /// <summary>The same with a record in place of code and table.</summary>
    public Table? Ask<T>(T asked) where T : class => Ask(TableRecord.Kind<T, RequestAttribute>().Code, TableRecord.ToTable(asked));

    public void Do(Func<RealtimeClient, bool> what)
    {
        Assert.True(what(Line));
        _server.Pass();
    }

    public bool Step()
    {
        var hadWork = Line.HasWork;
        Line.Service();
        return hadWork;
    }

    public void LoginRefused(string message) => Told.Add($"login refused: {message}");

    public void Disconnected(DisconnectCause cause) => Told.Add($"disconnected: {cause}");

    public void CreateRoomFailed(short returnCode, string message) => Told.Add($"no new room: {returnCode} {message}");

    public void JoinRoomFailed(short returnCode, string message) => Told.Add($"no room: {returnCode}");

    public void JoinRandomRoomFailed(short returnCode, string message) => Told.Add($"no random room: {returnCode}");

    public void JoinedRoom() => Told.Add("joined");

    public void LeftRoom() => Told.Add("left");

    public void PlayerEntered(Player player) => Told.Add($"{player.ActorNumber} entered");

    public void PlayerLeft(Player player) => Told.Add($"{player.ActorNumber} {(player.IsInactive ? "dropped out" : "left")}");

    public void PlayerPropertiesChanged(Player player, Table changed) => Told.Add($"{player.ActorNumber} changed {changed}");

    public void RoomPropertiesChanged(Table changed) => Told.Add($"room changed {changed}");

    public void EventReceived(ServerEvent received) => Events.Add(received);

    /// <summary>A server that was started again has another network.</summary>
    private sealed class Dialer(TestServer server) : Protocol.Wire.IDialer
    {
        public Protocol.Wire.ILink Dial(string host, int port) => server.Network.Dial(host, port);
    }
}

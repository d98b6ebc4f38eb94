using System.Diagnostics;
using Protocol.Messages;
using Protocol.Wire;

namespace Protocol.Realtime;

/// <summary>
/// The client's one connection to the server: login, lobby, room, events and operations.
/// <para>
/// Every call returns whether it could be sent. What becomes of it is told later, always from <see cref="Service"/>:
/// first the state changes, then the watchers hear what happened. Only the states of being under way, such as
/// <see cref="ClientState.Leaving"/>, begin within the call. One thread uses all of it.
/// </para>
/// </summary>
public sealed partial class RealtimeClient : IDisposable
{
    /// <summary>An encrypted connection goes to and fro twice before the login, and a slow line takes two seconds for that.</summary>
    private static readonly TimeSpan _connectLimit = TimeSpan.FromSeconds(8);
    private static readonly TimeSpan _answerLimit = TimeSpan.FromSeconds(10);
    private static readonly TimeSpan _signOfLifeEvery = TimeSpan.FromSeconds(10);

    private readonly IDialer _dialer;
    private readonly TimeProvider _time;
    private readonly Watchers _watchers;
    private readonly Limit _answer;
    private readonly Limit _signOfLife;
    private readonly Queue<(ClientState Previous, ClientState State)> _changes = [];
    private bool _isTellingChanges;

    private Line? _line;
    private Destination? _destination;
    private Wish _wish;
    private string? _lastRoom;
    private bool _rejoinsAfterLogin;

    /// <param name="time">Time limits and the simulation run on it.</param>
    public RealtimeClient(IDialer dialer, TimeProvider time)
    {
        _dialer = dialer;
        _time = time;
        _watchers = new Watchers(error => Failed?.Invoke(error));
        _answer = new Limit(time);
        _signOfLife = new Limit(time);
    }

    /// <summary>The previous state and the new one.</summary>
    public event Action<ClientState, ClientState>? StateChanged;

    /// <summary>The answer to a custom operation or a ping, or the refusal of a raised event.</summary>
    public event Action<OperationResponse>? ResponseReceived;

    public event Action<PushNotification>? PushReceived;

    /// <summary>Somebody who was told something failed; the others were told all the same.</summary>
    public event Action<Exception>? Failed;

    /// <summary>Something has arrived that the next <see cref="Service"/> will take. Raised on any thread.</summary>
    public event Action? Stirred;

    /// <summary>What the client waits for the server to answer.</summary>
    private enum Wish
    {
        None,
        Lobby,
        NewRoom,
        NamedRoom,
        RandomRoom,
        OutOfRoom,
    }

    public ClientState State { get; private set; } = ClientState.PeerCreated;

    public DisconnectCause DisconnectCause { get; private set; }

    /// <summary>What the log should say about the last disconnection.</summary>
    public string DisconnectReason { get; private set; } = "";

    /// <summary>The room that the client is in.</summary>
    public Room? CurrentRoom { get; private set; }

    public bool InRoom => State == ClientState.Joined;

    /// <summary>This client's player in the current room, or else in the last one.</summary>
    public Player? LocalPlayer { get; private set; }

    public NetworkSimulation Simulation { get; } = new();

    /// <summary>When hearing has taken so long, the other messages wait for the next <see cref="Service"/>. Null hears them all.</summary>
    public TimeSpan? LongestTurn { get; set; }

    /// <summary>False when <see cref="Service"/> has nothing to do before something arrives or a time runs out.</summary>
    public bool HasWork =>
        State == ClientState.Disconnecting
        || _line is { } line && (line.HasWork || line.IsOver || (line.IsOpen && State == ClientState.Connecting));

    private bool IsLoggedIn => _line is not null && State is not (ClientState.Connecting or ClientState.Authenticating);

    /// <summary>Adds a watcher: any object with one or more of the watcher interfaces.</summary>
    public void Register(object watcher) => _watchers.Add(watcher);

    public void Unregister(object watcher) => _watchers.Remove(watcher);

    /// <summary>Connects and logs in. Refused unless the client is disconnected.</summary>
    public bool Connect(string host, int port, string applicationId, Credentials credentials)
    {
        if (_line is not null || State == ClientState.Disconnecting)
            return false;

        _destination = new(host, port, applicationId, credentials);
        return Dial(_destination, rejoin: false);
    }

    /// <summary>Connects once more as the last time.</summary>
    public bool Reconnect() => _destination is not null && Dial(_destination, rejoin: false);

    /// <summary>Connects once more and takes the seat in the last room again.</summary>
    public bool ReconnectAndRejoin() =>
        _destination is not null && _lastRoom is not null && Dial(_destination, rejoin: true);

    public void Disconnect() => HangUp(DisconnectCause.ByClient, "The client wanted it.");

    public bool JoinLobby(string name, LobbyType type) =>
        State == ClientState.ConnectedToMaster && Ask(Wish.Lobby, new JoinLobby(name, type), ClientState.JoiningLobby);

    /// <param name="name">Null lets the server find one.</param>
    public bool CreateRoom(RoomOptions options, string? name = null) => AskForRoom(Wish.NewRoom, new CreateRoom(name, options));

    /// <param name="filter">The text of a <see cref="RoomFilter"/>; empty when any room with the properties will do.</param>
    public bool JoinRandomRoom(Table expectedProperties, byte expectedMaxPlayers, string filter = "") =>
        AskForRoom(Wish.RandomRoom, new JoinRandomRoom(expectedProperties, expectedMaxPlayers, filter));

    public bool JoinRoom(string name) => AskForRoom(Wish.NamedRoom, new JoinRoom(name, Rejoin: false));

    /// <summary>Takes the own seat in a room again.</summary>
    public bool RejoinRoom(string name) => AskForRoom(Wish.NamedRoom, new JoinRoom(name, Rejoin: true));

    /// <param name="becomeInactive">Asks the server to keep the seat.</param>
    public bool LeaveRoom(bool becomeInactive) =>
        InRoom && Ask(Wish.OutOfRoom, new LeaveRoom(becomeInactive), ClientState.Leaving);

    /// <summary>Changes the own player's properties; everybody, this client included, hears of it from the server.</summary>
    public bool SetPlayerProperties(Table changed) => InRoom && Send(new SetPlayerProperties(changed));

    /// <param name="targets">Actor numbers; none means the others in the room.</param>
    public bool RaiseEvent(byte code, Table content, params int[] targets) => InRoom && Send(new RaiseEvent(code, content, targets));

    /// <summary>Sends a request.</summary>
    /// <param name="parameters">
    /// The request code and the content under the keys of <see cref="ParameterCodes"/>. The table may be used again as
    /// soon as the call returns.
    /// </param>
    public bool OpCustomCommand(Table parameters) => IsLoggedIn && Send(new CustomRequest(
        parameters.Get<short>(ParameterCodes.RequestCode),
        parameters[ParameterCodes.Content] as Table ?? Table.Empty));

    public bool PingCommand(Table parameters) => IsLoggedIn && Send(new Ping(parameters));

    /// <summary>Tells everything that has happened since the last call. To be called once in each frame.</summary>
    public void Service()
    {
        if (State == ClientState.Disconnecting)
            FinishDisconnection();
        if (_line is not { } line)
            return;

        line.Service();
        if (State == ClientState.Connecting && line.IsOpen)
            LogIn();
        var begun = Stopwatch.GetTimestamp();
        while (_line == line && line.TryTake(out var message))
        {
            Hear(message);
            if (!(Stopwatch.GetElapsedTime(begun) > LongestTurn))
                continue;
            if (line.HasWork)
                Stirred?.Invoke();
            break;
        }

        if (_line == line)
            Watch(line);
    }

    /// <summary>Closes the connection without telling anybody.</summary>
    public void Dispose()
    {
        _answer.Stop();
        _signOfLife.Stop();
        _line?.Close();
        _line = null;
    }

    private bool Dial(Destination destination, bool rejoin)
    {
        if (_line is not null || State == ClientState.Disconnecting)
            return false;

        var link = _dialer.Dial(destination.Host, destination.Port);
        link.Stirred = () => Stirred?.Invoke();
        _line = new Line(link, Simulation, _time);
        _rejoinsAfterLogin = rejoin;
        _answer.Start(_connectLimit);
        Enter(ClientState.Connecting);
        return true;
    }

    private void LogIn()
    {
        Send(new Login(_destination!.ApplicationId, _destination.Credentials));
        _answer.Start(_answerLimit);
        Enter(ClientState.Authenticating);
    }

    private bool AskForRoom(Wish wish, Request request) =>
        State is ClientState.ConnectedToMaster or ClientState.JoinedLobby && Ask(wish, request, State);

    /// <summary>One wish at a time: a second one would not know which answer is its own.</summary>
    private bool Ask(Wish wish, Request request, ClientState meanwhile)
    {
        if (_wish != Wish.None)
            return false;

        Send(request);
        _wish = wish;
        _answer.Start(_answerLimit);
        Enter(meanwhile);
        return true;
    }

    private bool Send(Request request)
    {
        var message = request.ToBytes();
        if (message.Length > Limits.RequestBytes)
            throw new InvalidOperationException($"{request.GetType().Name} takes {message.Length} bytes; {Limits.RequestBytes} are allowed.");

        return Send(message);
    }

    private bool Send(byte[] message)
    {
        if (_line is null)
            return false;

        _line.Send(message);
        _signOfLife.Start(_signOfLifeEvery);
        return true;
    }

    private void Watch(Line line)
    {
        if (line.IsOver)
        {
            var cause = State == ClientState.Connecting ? DisconnectCause.ConnectFailed : DisconnectCause.ConnectionLost;
            Lose(cause, line.Fault ?? "The connection is over.");
        }
        else if (_answer.IsOver)
        {
            Lose(DisconnectCause.Timeout, $"The server did not answer in time ({State}).");
        }
        else if (_signOfLife.IsOver)
        {
            Send([]);
        }
    }

    private void Lose(DisconnectCause cause, string reason)
    {
        HangUp(cause, reason);
        FinishDisconnection();
    }

    private void HangUp(DisconnectCause cause, string reason)
    {
        if (_line is null)
            return;

        _line.Close();
        _line = null;
        _wish = Wish.None;
        _answer.Stop();
        _signOfLife.Stop();
        DisconnectCause = cause;
        DisconnectReason = reason;
        Enter(ClientState.Disconnecting);
    }

    private void FinishDisconnection()
    {
        var wasInRoom = CurrentRoom is not null;
        CurrentRoom = null;
        var cause = DisconnectCause;
        Enter(ClientState.Disconnected);
        if (wasInRoom)
            _watchers.Tell<IMatchmakingWatcher>(watcher => watcher.LeftRoom());
        _watchers.Tell<IConnectionWatcher>(watcher => watcher.Disconnected(cause));
    }

    /// <summary>A state entered by somebody who is just told of another is told after it, to everybody in the same order.</summary>
    private void Enter(ClientState state)
    {
        if (State == state)
            return;

        _changes.Enqueue((State, state));
        State = state;
        if (_isTellingChanges)
            return;

        _isTellingChanges = true;
        while (_changes.TryDequeue(out var change))
        {
            foreach (var listener in StateChanged?.GetInvocationList() ?? [])
                _watchers.Try(() => ((Action<ClientState, ClientState>)listener)(change.Previous, change.State));
        }

        _isTellingChanges = false;
    }

    /// <summary>Where to connect, and as whom.</summary>
    private sealed record Destination(string Host, int Port, string ApplicationId, Credentials Credentials);
}

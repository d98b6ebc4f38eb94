using Components.AdsManagement;
using Components.ConnectionManagement;
using Components.GameServices;
using GameLogic;
using Protocol;
using Protocol.Matches;
using Protocol.Messages;
using Protocol.Realtime;
using Protocol.Serving;

namespace Play.Matches;

/// <summary>The real client with a table at which nothing is drawn. What a view would show is read from its model, and taps are signals.</summary>
internal sealed class MatchClient : IDisposable
{
    public const int Bet = 100;
    public const float RiskMultiplier = 1.5f;

    private readonly MatchWorld _world;
    private readonly LocalNetwork _network;
    private readonly List<string> _errors = [];
    private readonly Queue<string> _lastSteps = [];
    private Container _table = null!;

    public MatchClient(MatchWorld world)
    {
        _world = world;
        _network = new LocalNetwork(world.Server.Listener);
        Game = new GameLoop();
        Game.Log.Written += line =>
        {
            if (line.Level >= LogLevel.Error)
                _errors.Add($"{line.Text} {line.Error}");
        };
        ClientApp.Start(Game, new ClientOptions { Dialer = _network, Adverts = AdvertOutcome.None });
        foreach (var name in (string[])[SceneNames.SystemMessage, SceneNames.Reconnect, SceneNames.Lobby_Background, SceneNames.LoginScreen])
            Game.Scenes.Register(name, typeof(BareScene));
        Game.Scenes.Register(SceneNames.Game, typeof(BareTable));
    }

    public GameLoop Game { get; }
    public GameModel Model { get; private set; } = null!;
    public RealtimeClient Line { get; private set; } = null!;
    public IPlayerGlobalData Account { get; private set; } = null!;
    public MatchEnd End { get; private set; } = null!;

    /// <summary>Number of the account, as the server knows it.</summary>
    public int Id => Line.LocalPlayer!.CustomProperties.Get<int>(PlayerCustomPropertyNames.PlayerId);

    /// <summary>Requests that the server didn't accept.</summary>
    public int Refusals { get; private set; }

    /// <summary>Everything it has sent was heard by the server, and everything the server said was heard here.</summary>
    public bool IsUpToDate { get; private set; }

    /// <summary>Its last request was refused, and it waits to hear how the match stands.</summary>
    public bool IsRefused => Model is { State: GameModelState.Client_WaitingForResponse, EndingAction: EndingAction.None };

    /// <summary>Nothing arrives either way, though nobody knows of it yet.</summary>
    public bool IsCutOff { get => _network.IsSilent; set => _network.IsSilent = value; }

    /// <summary>Both sides notice that the connection is gone. The client finds back by itself, when there is a way.</summary>
    /// <param name="away">Seconds without one.</param>
    public void LosesConnection(double away)
    {
        _network.Break();
        _network.IsSilent = false;
        _network.IsDown = true;
        Game.Clock.After(away, () => _network.IsDown = false);
    }

    public T Get<T>() => Game.Run(() => _table.Get<T>());

    public void Fires<T>() where T : new() => Fires(new T());

    public void Fires(object signal)
    {
        _lastSteps.Enqueue($"{Game.Clock.Now:0.00} {signal.GetType().Name} in {Model.State}");
        if (_lastSteps.Count > 12)
            _lastSteps.Dequeue();
        Game.Run(() => _table.Signals.Fire(signal));
    }

    public void EntersLobby()
    {
        _world.Until(() => Game.Scenes.Root(SceneNames.LoginScreen) != null);
        Game.Run(() => Game.Scenes.Get(SceneNames.Root)!.Container.Get<SceneTransitionController>().LoadAndActivate(SceneNames.Game));
        _world.Until(() => Game.Scenes.IsLoaded(SceneNames.Game));
        _table = Game.Scenes.Get(SceneNames.Game)!.Container;
        (Model, Line, Account, End) = (Get<GameModel>(), Get<RealtimeClient>(), Get<IPlayerGlobalData>(), Get<MatchEnd>());
        Line.ResponseReceived += response => Refusals += response.ReturnCode == ReturnCodes.GameRequestRefused ? 1 : 0;
        Game.Run(() => Get<IConnectionTasks>().JoinLobby());
        _world.Until(() => Get<INetworkStateAdapter>().State == ConnectionInternalState.InLobby);
    }

    /// <summary>Sits down where somebody waits, or waits himself.</summary>
    public void LooksFor(StartCreatingRoomSignal room)
    {
        Fires(room);
        _world.Until(() => Line.InRoom);
    }

    public void CallsReady() => Game.Run(() => Get<IntermediatePlayersInfo>().Local.SetReady(true, sendToServer: true));

    public void Frame()
    {
        var sent = Line == null ? 0 : Get<INetworkCommandsIdWatcher>().LastIdSent;
        Game.Frame(MatchWorld.Step);
        Assert.True(_errors.Count == 0, string.Join('\n', _errors.Append($"{this}")));
        IsUpToDate = Line is { InRoom: true } && !IsCutOff && Get<INetworkCommandsIdWatcher>().LastIdSent == sent && !IsRefused;
    }

    /// <summary>For a test that provokes errors; they are its answer.</summary>
    public string[] TakesErrors()
    {
        string[] errors = [.. _errors];
        _errors.Clear();
        return errors;
    }

    public void Dispose() => Game.Dispose();

    public override string ToString() =>
        $"{Line?.LocalPlayer?.ActorNumber}: {Line?.State}, {Model?.State}, {Model?.EndingAction}, active {Model?.ActivePlayerNumber}; {string.Join(" | ", _lastSteps)}";

    /// <summary>A scene that only says that it is there.</summary>
    private class BareScene : ShownScene
    {
        protected override void Build(Node root)
        {
            var canvas = root.Canvas(Layers.Screens);
            ShownBy(root.Add(new FadeOutActivity(canvas.Node.Add<Group>(), canvas)));
        }
    }

    private sealed class BareTable : BareScene
    {
        protected override void Install(Bindings bind)
        {
            base.Install(bind);
            bind.Install<GameLogicInstaller>();
            bind.Single<MatchEnd>();
            bind.Single<OnNetworkGameEventRunner<MatchEnd>>().AsInterfaces().With(NetworkCodes.Game.EndGameResponse);
            bind.On<CreateOrJoinRandomRoomSignal>().Calls<RealtimeClient>(LookForRoom);
        }

        private static void LookForRoom(RealtimeClient client, CreateOrJoinRandomRoomSignal signal)
        {
            if (signal.RoomType == StartCreatingRoomSignal.Type.Risk)
                Open(client, 1, new Table { { "C0", Bet }, { "C2", true }, { "C3", RiskMultiplier } });
            else if (signal.Create)
                Open(client, 2, new Table { { "C0", Bet }, { "C1", false } });
            else
                client.JoinRandomRoom(new Table { { "C0", Bet } }, 2, $"C0={Bet} AND C1=0");
        }

        private static void Open(RealtimeClient client, byte players, Table properties) => client.CreateRoom(new RoomOptions
        {
            MaxPlayers = players,
            Plugins = ["dobrix"],
            CustomProperties = properties,
            LobbyProperties = ["C0", "C1"],
        });
    }
}

/// <summary>What the screens after a match do to the model, and the result that they would show.</summary>
internal sealed class MatchEnd(GameModel model, IResponseCache responses, ApplicationState application) : IRunnable
{
    /// <summary>Matches that have ended.</summary>
    public int Count { get; private set; }

    /// <summary>Null before the first.</summary>
    public MatchOutcome? Result { get; private set; }

    public bool IsWon => Result!.IsWon;

    public void Run() => Run(null);

    public void Run(Action<ExecutionResult>? onRun)
    {
        onRun?.Invoke(ExecutionResult.Success);
        // A player who comes back to a finished match is told its result once more.
        if (model.State == GameModelState.EndGame)
            return;
        Count++;
        Result = responses.Last<MatchEnded>()!.Outcome;
        model.State = GameModelState.EndGame;
        application.IsGameRunning = false;
    }
}

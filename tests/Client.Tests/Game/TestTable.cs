using Client.Tests.Components.Common;
using Components.GameServices;
using GameLogic;
using Protocol;
using Protocol.Messages;

namespace Client.Tests.Game;

/// <summary>
/// A match of the local player, actor 1, against nobody: the test says what the server says, and sees what is sent to
/// it. A throw is over when the test says so.
/// </summary>
internal sealed class TestTable : IDisposable
{
    private readonly TestClient _client;
    private readonly Container _table;

    /// <param name="scene">In place of the real table: one that draws only what the test looks at. Without it, nothing is drawn.</param>
    /// <param name="isSeen">The real table, with all that is drawn. Nobody notes then what is sent.</param>
    /// <param name="web">Where the server's assets come from.</param>
    public TestTable(GameMode mode = GameMode.Duel, Type? scene = null, bool isSeen = false, TestWeb? web = null)
    {
        _client = new TestClient(web == null ? new ClientOptions() : new ClientOptions { Web = web });
        if (!isSeen)
            _client.Game.Scenes.Register(SceneNames.Game, scene ?? typeof(TableScene));
        _client.Run(() => _client.Director.LoadAndActivate(SceneNames.Game));
        _client.Passes(0.5);
        _table = _client.Game.Scenes.Get(SceneNames.Game)!.Container;
        (Model, Room) = (Get<GameModel>(), Get<IGameRoomData>());
        (Model.LocalPlayerActorNumber, Room.GameMode, Room.ExpectedRoundsCount, Room.PowerDiceEnabled) = (1, mode, 10, true);
        Get<IPlayerGlobalData>().PowerDiceBalance = 5;
        Says(NetworkCodes.Game.StartGameResponse, (2, 1), (3, 30));
    }

    public Node Root => _client.Game.Scenes.Root(SceneNames.Game)!;
    public GameModel Model { get; }
    public IGameRoomData Room { get; }
    public IScoreboard Board => Model.LocalPlayer.Scoreboard;

    /// <summary>Codes of the steps that were asked for, one line for each request.</summary>
    public List<string> Sent => Get<SentRequests>().Lines;

    /// <summary>Number of the last request.</summary>
    public int LastId => Get<SentRequests>().LastId;

    public TestClient Client => _client;

    public T Get<T>() => _client.Game.Run(() => _table.Get<T>());

    /// <summary>A new object with the table's services and these things in place of some.</summary>
    public T Makes<T>(params object[] things) => _client.Game.Run(() => _table.Make<T>(things));
    public void Taps(object signal) => _client.Run(() => _table.Signals.Fire(signal));
    public void Run(Action action) => _client.Run(action);
    public void Hides() => _client.Run(() => _client.Director.Deactivate(SceneNames.Game, immediately: false));

    /// <summary>Calls back at each signal of this kind.</summary>
    public void Hears<T>(Action hear) => Hears<T>(_ => hear());
    public void Hears<T>(Action<T> hear) => _table.Signals.On(hear);
    public void Passes(double seconds) => _client.Passes(seconds);
    public string[] TakeErrors() => _client.TakeErrors();

    /// <summary>Something that happened in the match.</summary>
    public void Says(short code, params (byte Key, object Value)[] content) => Says(NetworkCodes.Game.EventCode, [(0, code), .. content]);

    public void Says(byte eventCode, (byte Key, object Value)[] content)
    {
        var table = new Table();
        foreach (var (key, value) in content)
            table.Add(key, value);
        Says(new ServerEvent(eventCode, table));
    }

    public void Says(ServerEvent told) => _client.Run(() => _client.Get<ServerResponseCache>().EventReceived(told));

    /// <summary>Dice fall and come to rest.</summary>
    public void Rolls(string dice, bool isLost = false)
    {
        Says(NetworkCodes.Game.RollResponse, (2, dice), (3, isLost));
        PassesTurn(Model.ActivePlayerNumber);
        Taps(new EndRollSignal());
    }

    /// <summary>The player taps dice, by their places in the roll.</summary>
    public void Picks(params int[] places)
    {
        foreach (var place in places)
            Taps(new PickTheDieSignal { index = place });
    }

    /// <summary>The local player's turn is over, and so is the opponent's.</summary>
    public void EndsRound(string token, int score)
    {
        Says(NetworkCodes.Game.EndRoundResponse, (2, token), (3, Board.CurrentRoundIndex + 1), (4, score));
        PassesTurn(to: 2, isNewRound: false);
        PassesTurn(to: 1, isNewRound: true);
    }

    public void PassesTurn(int to, bool isNewRound = false) => Says(NetworkCodes.Game.AfterAction, (1, to), (2, 30), (3, isNewRound));

    public void Dispose() => _client.Dispose();

    internal class TableScene : PlainScene
    {
        protected override void Install(Bindings bind)
        {
            base.Install(bind);
            bind.Single<SentRequests>().AsAll();
            bind.Install<GameLogicInstaller>();
        }
    }

    private sealed class SentRequests : ICachedSender
    {
        public List<string> Lines { get; } = [];
        public int LastId { get; private set; }

        public void RaiseEvent(uint id, byte eventCode, Table eventContent)
        {
            LastId = (int)id;
            Lines.Add(string.Join(' ', eventContent.Get<Table>(1).Get<short[]>(1)));
        }
    }
}

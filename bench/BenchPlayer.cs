using System.Diagnostics;
using Dice = GameLogic.Dice;
using GameLogic;
using Protocol;
using Protocol.Messages;
using Protocol.Realtime;
using Server.Loop;
using Server.Matches;
using Server.Matches.Computer;
using Server.Settings;

namespace Bench;

/// <summary>A client that finds itself a duel and plays it like a person.</summary>
internal sealed class BenchPlayer : IConnectionWatcher, IMatchmakingWatcher, IRoomWatcher, IEventWatcher
{
    private static readonly GenActions _actions = new(new Dice());

    private readonly RealtimeClient _line;
    private readonly ServerLoop _thoughts;
    private readonly Office _office;
    private readonly OpponentSettings.Strength _strength;
    private ComputerPlay? _play;
    private readonly int _number;
    private long _asked;
    private long _arrived;

    /// <param name="thoughts">Where all players think, each when his time has come.</param>
    public BenchPlayer(BuiltServer server, ServerSettings settings, int number, ServerLoop thoughts)
    {
        _thoughts = thoughts;
        _number = number;
        _office = new Office(settings, null!, null!, null!, _thoughts, new SeededChance(number), null);
        _strength = settings.Opponents.Strengths[OpponentSettings.Normal];
        _line = new RealtimeClient(server.Road, TimeProvider.System);
        _line.Register(this);
        _line.Stirred += () =>
        {
            Volatile.Write(ref _arrived, Stopwatch.GetTimestamp());
            thoughts.Post(Service);
        };
        _line.Connect("localhost", server.Port, "", BuiltServer.Guest($"{number:x32}"));
    }

    public bool IsPlaying => _play is not null;

    /// <summary>From each request to the arrival of its answer, whenever this one thread comes to read it.</summary>
    public List<TimeSpan> Waits { get; } = [];

    /// <summary>Hears what has arrived. Needed now and then without that, too, for the signs of life.</summary>
    public void Service() => _line.Service();

    void IConnectionWatcher.ConnectedToMaster() => _line.JoinLobby("dobrix", LobbyType.Sql);

    void IConnectionWatcher.Disconnected(DisconnectCause cause) => throw new InvalidOperationException($"{cause}: {_line.DisconnectReason}");

    void IMatchmakingWatcher.JoinRoomFailed(short returnCode, string message) => Later(FindRoom);

    void IMatchmakingWatcher.CreateRoomFailed(short returnCode, string message) => throw new InvalidOperationException(message);

    void IMatchmakingWatcher.JoinedRoom() => GetReady();

    // The other one came too late, or the server was too busy to begin.
    void IMatchmakingWatcher.LeftRoom() => Later(FindRoom);

    void IRoomWatcher.PlayerEntered(Protocol.Realtime.Player player) => GetReady();

    void IEventWatcher.EventReceived(ServerEvent received)
    {
        if (received.Code == NetworkCodes.Master.Info && _play is null && !_line.InRoom)
            FindRoom();
        if (received.Code != NetworkCodes.Game.EventCode)
            return;
        if (received.Content[0] is NetworkCodes.Game.StartGameResponse)
        {
            var table = new TableView(_line.LocalPlayer!.ActorNumber, _office.Settings.Matches.Duel.MaxRounds);
            _play = new ComputerPlay(_office, _actions, table, _strength, new PowerDiceAnswers(), Ask);
        }

        Table[] events = received.Content.TryGet<Table[]>(2, out var composed) ? composed : [received.Content];
        if (events[^1][0] is NetworkCodes.Game.LastReceivedIdResponse)
            Waits.Add(Stopwatch.GetElapsedTime(_asked, Volatile.Read(ref _arrived)));
        foreach (var gameEvent in events)
            _play?.Hear(gameEvent);
    }

    private void FindRoom()
    {
        var name = $"{_number / 2}";
        if (_number % 2 == 1)
            _line.JoinRoom(name);
        else
            _line.CreateRoom(new RoomOptions { MaxPlayers = 2, CustomProperties = new Table { ["C0"] = 100, ["C1"] = false }, Plugins = ["dobrix"] }, name);
    }

    // Not all at the same moment, as people are.
    private void GetReady()
    {
        if (_line.CurrentRoom!.PlayerCount == 2)
            Later(() => _line.SetPlayerProperties(new Table { [PlayerCustomPropertyNames.Ready] = true }));
    }

    private void Ask(Table request)
    {
        _asked = Stopwatch.GetTimestamp();
        _line.RaiseEvent(NetworkCodes.Game.EventCode, request);
    }

    private void Later(Action action) => _thoughts.After(TimeSpan.FromSeconds(Random.Shared.NextDouble() * 5), action);
}

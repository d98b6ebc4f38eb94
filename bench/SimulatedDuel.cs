using Dice = GameLogic.Dice;
using GameLogic;
using Protocol;
using Server.Matches;
using Server.Matches.Computer;
using Server.Settings;

namespace Bench;

/// <summary>Duels between a stand-in for a person and the server's own opponents, as fast as the machine can play them.</summary>
internal sealed class SimulatedDuel : IMatchAccounts, ITournaments, ITimedEvents, IMatchTimers
{
    private readonly GenActions _actions = new(new Dice());

    private readonly PriorityQueue<Timer, (TimeSpan Due, int Order)> _timers = new();
    private readonly Office _office;
    private readonly IReferees _referees;
    private int _made;

    public SimulatedDuel(ServerSettings settings, int seed)
    {
        _office = new Office(settings, this, this, this, this, new SeededChance(seed), TimeSpan.Zero);
        _referees = new Referees(_office);
    }

    public TimeSpan Now { get; private set; }

    public DateTimeOffset Today => DateTimeOffset.UnixEpoch;

    public string? CombomaniaAt(int level) => null;

    public int Won { get; private set; }

    public int Played { get; private set; }

    /// <summary>Seats both players and lets them begin; <see cref="Finish"/> plays on.</summary>
    /// <param name="strength">How the person plays.</param>
    /// <param name="powerDice">How many the person uses at most.</param>
    public IMatchRoom Begin(OpponentSettings.Strength strength, int powerDice)
    {
        var room = new Room(_referees);
        var ownDice = new PowerDiceAnswers();
        for (var i = 0; i < powerDice; i++)
            ownDice.Grant();
        var seat = new Seat(1, 1, null);
        seat.Play = new ComputerPlay(
            _office,
            _actions,
            new TableView(1, _office.Settings.Matches.Duel.MaxRounds),
            strength with { AnswersPowerDie = 0 },
            ownDice,
            request => room.Referee.Requested(seat, NetworkCodes.Game.EventCode, request));
        room.Taken.Add(seat);
        room.Referee.Joined(seat);
        RunNext();
        seat.IsReady = true;
        room.Referee.ReadyChanged(seat);
        return room;
    }

    public void Finish()
    {
        for (var before = Played; Played == before;)
            RunNext();
        _timers.Clear();
    }

    public bool RunNext()
    {
        while (_timers.TryDequeue(out var timer, out var when))
        {
            if (timer.Action is not { } action)
                continue;
            Now = when.Due;
            action();
            return true;
        }

        return false;
    }

    public IDisposable After(TimeSpan delay, Action action)
    {
        var timer = new Timer { Action = action };
        _timers.Enqueue(timer, (Now + delay, _made++));
        return timer;
    }

    public MatchAccount Read(int accountId) => new()
    {
        Chips = int.MaxValue,
        PowerDice = 3,
        Level = 1,
        Stars = 0,
        VipLevel = 0,
        LastGameIsLost = false,
        HasRoomForChest = true,
        OpponentMark = 50,
    };

    public IReadOnlyList<int> Open(OpenMatch match) => [];

    public bool TakePowerDie(int accountId) => true;

    public void Close(string matchId, IReadOnlyList<MatchResult> results)
    {
        Played++;
        Won += results[0].IsWon ? 1 : 0;
    }

    public Stake? Find(string tournamentId) => null;

    public bool IsOpen(string tournamentId) => false;

    public TournamentStanding Standing(string tournamentId, int accountId, int score) => new(0, 0, []);

    private sealed class Timer : IDisposable
    {
        public Action? Action { get; set; }

        public void Dispose() => Action = null;
    }

    private sealed class Room : IMatchRoom
    {
        public Room(IReferees referees) => Referee = referees.Attend(this);

        public IReferee Referee { get; }

        public List<Seat> Taken { get; } = [];

        public string Name => "";

        public int MaxPlayers => 2;

        public Table Properties { get; } = new()
        {
            ["C0"] = 100,
            ["bank"] = 190,
            ["goal"] = 0,
            ["maxRounds"] = 10,
            ["action_timeout"] = 30,
        };

        public IReadOnlyList<IMatchSeat> Seats => Taken;

        public void SetProperties(Table changes)
        {
        }

        public void Seat(IComputerPlayer player)
        {
            Taken.Add(new Seat(2, player.AccountId, player));
            Referee.Joined(Taken[^1]);
        }

        public void Free(IMatchSeat seat) => Taken.Remove((Seat)seat);
    }

    private sealed class Seat(int actorNumber, int accountId, IComputerPlayer? computer) : IMatchSeat
    {
        public ComputerPlay? Play { get; set; }

        public int ActorNumber => actorNumber;

        public int AccountId => accountId;

        public bool IsConnected => true;

        public bool IsReady { get; set; }

        public void Send(byte eventCode, Table content)
        {
            computer?.Receive(eventCode, content);
            if (eventCode != NetworkCodes.Game.EventCode || Play is null)
                return;
            Table[] events = content.TryGet<Table[]>(2, out var composed) ? composed : [content];
            foreach (var gameEvent in events)
                Play.Hear(gameEvent);
        }

        public void Refuse(short request, int error) =>
            throw new InvalidOperationException($"Request {request} of player {actorNumber} was refused: {error}.");

        public void SetProperties(Table changes)
        {
            if (changes.ContainsKey(PlayerCustomPropertyNames.Ready))
                IsReady = changes[PlayerCustomPropertyNames.Ready] is true;
        }

        public void Announce(Table changes) => SetProperties(changes);
    }
}

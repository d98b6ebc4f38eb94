using Protocol;
using Server.Matches;
using Server.Settings;

namespace Server.Tests.Matches;

/// <summary>A room with its referee, its accounts and its clock.</summary>
internal sealed class TestRoom : IMatchRoom
{
    public static readonly ServerSettings Settings = ServerSettings.Read(SettingsFolder.Default);

    private readonly List<TestSeat> _seats = [];

    /// <param name="asked">What the creating client asks for.</param>
    public TestRoom(IChance chance, Table asked, int seats, Func<Office, Office>? change = null)
    {
        var runs = new TestEvents();
        var office = new Office(Settings, Accounts, runs, runs, Timers, chance, ComputerJoinsAfter: null);
        var referees = new Referees(change?.Invoke(office) ?? office);
        var terms = referees.Terms(asked, seats, accountId: 1);
        Assert.Null(terms.Refusal);
        Properties = terms.Properties;
        MaxPlayers = seats;
        Referee = referees.Attend(this);
    }

    public TestTimers Timers { get; } = new();

    public TestAccounts Accounts { get; } = new();

    public IReferee Referee { get; }

    public string Name => "room";

    public int MaxPlayers { get; }

    public Table Properties { get; }

    IReadOnlyList<IMatchSeat> IMatchRoom.Seats => _seats;

    public IReadOnlyList<TestSeat> Seats => _seats;

    public static TestRoom Duel(IChance chance, int bet = 100, Func<Office, Office>? change = null) =>
        new(chance, new Table { ["C0"] = bet, ["C1"] = false }, seats: 2, change);

    /// <summary>A duel that has just begun, with what was said so far forgotten.</summary>
    public static (TestRoom Room, TestSeat A, TestSeat B) RunningDuel(params string[] rolls)
    {
        var room = Duel(new LoadedDice(rolls));
        var (a, b) = (room.Join(1), room.Join(2));
        a.CallReady();
        b.CallReady();
        a.Forget();
        b.Forget();
        return (room, a, b);
    }

    public TestSeat Join(int accountId)
    {
        var seat = new TestSeat(this, FreeNumber(), accountId, computer: null);
        _seats.Add(seat);
        Referee.Joined(seat);
        return seat;
    }

    public void SetProperties(Table changes)
    {
        foreach (var (key, value) in changes)
            Properties[key] = value;
    }

    public void Seat(IComputerPlayer player)
    {
        var seat = new TestSeat(this, FreeNumber(), player.AccountId, player);
        _seats.Add(seat);
        Referee.Joined(seat);
    }

    public void Free(IMatchSeat seat) => Assert.True(_seats.Remove((TestSeat)seat));

    public void Leave(TestSeat seat)
    {
        Free(seat);
        Referee.Left(seat);
    }

    private int FreeNumber() => _seats.Exists(seat => seat.ActorNumber == 1) ? 2 : 1;
}

using GameLogic;
using Protocol;

namespace Server.Tests.Matches;

/// <summary>Plays like a restless person: everything that is allowed, chosen by a seed, one step a second.</summary>
internal sealed class ScriptedPlayer
{
    [ThreadStatic]
    private static GenActions? _actions;

    private readonly TestRoom _room;
    private readonly Random _random;
    private Roll? _wanted;
    private IDisposable? _next;
    private bool _isChecking;

    public ScriptedPlayer(TestRoom room, int account, int seed)
    {
        _room = room;
        _random = new Random(seed);
        Seat = room.Join(account);
        Mirror = new Mirror(Seat.ActorNumber, room.MaxPlayers, (int)room.Properties["maxRounds"]!);
        Seat.Received += Hear;
        Seat.Refused += (request, error) => Refusals.Add((request, error));
    }

    public TestSeat Seat { get; }

    public Mirror Mirror { get; }

    public List<(short Request, int Error)> Refusals { get; } = [];

    /// <summary>Comes between the player and the server.</summary>
    public Action<Action> Sending { get; set; } = send => send();

    /// <summary>Fails when the player believes anything else than the server.</summary>
    public void Check()
    {
        if (!Seat.IsConnected || !Mirror.HasBegun || Mirror.Result is not null)
            return;
        _isChecking = true;
        Seat.AskForSnapshot();
        _isChecking = false;
    }

    private void Hear(byte eventCode, Table content)
    {
        if (eventCode == NetworkCodes.Sync.EventCode && _isChecking)
        {
            Mirror.AssertEqualTo(content);
            return;
        }

        if (eventCode == NetworkCodes.Sync.EventCode)
            Mirror.Restore(content);
        else if (content.TryGet<Table[]>(2, out var events))
            Array.ForEach(events, Mirror.Apply);
        else
            Mirror.Apply(content);
        _next?.Dispose();
        if (Mirror.IsMyTurn)
            _next = _room.Timers.After(TimeSpan.FromSeconds(1), Act);
    }

    private void Act()
    {
        if (!Seat.IsConnected)
            return;
        if (Mirror.State != 2)
            _wanted = null;
        switch (Mirror.State)
        {
            case 1:
                Ask("11");
                break;
            case 2:
                SetAside();
                break;
            case 3:
                Ask(CanUse(2) ? "14 -F" : "15 dobrix");
                break;
            case 4:
                Ask(Mirror.Points >= 300 && _random.Next(2) == 0 ? "15 collect"
                    : Mirror.Points >= 150 && CanUse(1) ? "14 X2, 15 X2"
                    : CanUse(4) ? "14 AR, 11"
                    : "11");
                break;
        }
    }

    // One die a step; now and then one too many, which goes back.
    private void SetAside()
    {
        var options = (_actions ??= new GenActions(new Dice())).GenerateActions(new Roll(Mirror.Roll));
        if (_wanted is null || !options.Exists(option => option.Combination.Equals(_wanted)))
            _wanted = options[_random.Next(options.Count)].Combination;
        var missing = _wanted.ToList();
        foreach (var index in Mirror.Aside)
        {
            if (!missing.Remove(Mirror.Roll[index]))
            {
                Pick(index, aside: false);
                return;
            }
        }

        var free = Enumerable.Range(0, Mirror.Roll.Count).Except(Mirror.Aside).ToList();
        if (missing.Count > 0)
            Pick(_random.Next(8) == 0 ? free[0] : free.First(index => missing.Contains(Mirror.Roll[index])), aside: true);
        else
            GoOn(string.Concat(_wanted.Order()), Mirror.Points + Scoring.Of(_wanted));
    }

    private void GoOn(string row, int points)
    {
        _wanted = null;
        if (points >= 150 && _random.Next(6) == 0 && CanUse(1))
            Ask($"12 {row}, 14 X2, 15 X2");
        else if (_random.Next(6) == 0 && CanUse(4))
            Ask($"12 {row}, 14 AR, 11");
        else if (points >= 300 && _random.Next(2) == 0)
            Ask($"12 {row}, 15 collect");
        else
            Ask($"12 {row}, 11");
    }

    private bool CanUse(short powerDie) =>
        _random.Next(2) == 0 && !Mirror.HasUsed(powerDie) && _room.Accounts.Read(Seat.AccountId).PowerDice > 0;

    private void Pick(int index, bool aside)
    {
        Mirror.Move(index, aside);
        Ask($"13 {index} {Mirror.Roll[index]} {(aside ? 1 : 0)}");
    }

    private void Ask(string steps) => Sending(() => Seat.Say(steps));
}

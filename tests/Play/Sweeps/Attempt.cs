using System.Numerics;
using Components.AdsManagement;
using GameLogic;

namespace Play.Sweeps;

/// <summary>A player does a deed, and what it costs and brings is booked.</summary>
internal sealed class Attempt : IDisposable
{
    private readonly Case _one;
    private readonly Deed _deed;
    private readonly Person? _friend;
    private readonly int _id;

    /// <summary>What has come and gone since he stands before it.</summary>
    private readonly List<(int Chips, int Gold, int Dice)> _booked = [];

    private (int Chips, int Gold, int Dice) _known;
    private Vector2 _press;

    public Attempt(Case one, Deed deed)
    {
        (_one, _deed) = (one, deed);
        World = new(options: options => options with
        {
            ComputerJoinsAfter = deed.Friend == null ? TimeSpan.FromSeconds(4) : null, EventLength = TimeSpan.FromHours(2), TournamentLength = TimeSpan.FromHours(2),
        }, settings: Duels.Shorter) { Adverts = AdvertOutcome.Shown };
        Player = World.Player("Ada", account => account.OnLevel(8) with { Chips = 10_000, Gold = 2000, Chests = [], Duels = account.Duels with { Games = 4 } }).Enters();
        _id = Player.Id;
        if (deed.Friend != null)
        {
            _friend = new Person(World, one, "Bob", deed.Friend) { StaysAtTable = true };
            World.Server.Accounts.ChangeBoth(_id, _friend.Player.Id, (player, id) => player with { Friends = player.Friends.With(id) });
        }
        if (deed.Has != null)
            Player.Becomes(deed.Has);
        _known = Owned;
        World.Moved += Watches;
        Goes();
    }

    public World World { get; }
    public TestPlayer Player { get; }

    private bool IsDone => _deed.IsDone?.Invoke(World.Server.Accounts.Get(_id)) ?? (_booked.Count > 0 || _deed.Brings == (0, 0, 0));

    private (int Chips, int Gold, int Dice) Owned => World.Server.Accounts.Get(_id) is var account ? (account.Chips, account.Gold, account.PowerDice) : default;

    public void Dispose() => World.Dispose();

    public void Passes(double seconds)
    {
        for (var end = World.Now + seconds; end - World.Now > 1e-6;)
        {
            _friend?.Acts();
            World.Passes(Math.Min(_friend == null ? seconds : 0.1, end - World.Now));
        }
    }

    /// <summary>Where he has seen it, whatever lies there by now.</summary>
    public void Presses()
    {
        Tell($"presses {_deed.Press}");
        Player.Clicks(_press);
    }

    /// <summary>If nothing has come of it he does it again, where he stands or from the lobby.</summary>
    public void DoesAgain()
    {
        if (IsDone)
            return;
        if (Player.Hits("System_Message/Close") || Player.Hits("System_Message/Green"))
            Passes(2);
        // A friend may have gone meanwhile.
        if (_friend == null && Player.IsSeen(_deed.Press))
            _press = Player.Finds(_deed.Press);
        else
        {
            Player.StaysHome(Tell);
            // What shows itself again may be taken on the way.
            if (IsDone)
                return;
            Goes();
        }
        Presses();
        Passes(20);
    }

    /// <summary>He finds home, nothing has come or gone twice, and he can play.</summary>
    /// <param name="isDone">He must have done it.</param>
    public void Ends(bool isDone)
    {
        if (Player.Scenes().Contains(SceneNames.Reconnect) || (Player.Controls().Count == 0 && !Player.Scenes().Contains(SceneNames.Game)))
            throw new PlayException($"He waits and waits: {Player.Situation()}");
        if (isDone && !IsDone)
            throw new PlayException($"'{_deed.Press}' does nothing: {Player.Situation()}");
        Player.StaysHome(Tell);
        Player.AssertLobby();
        var sum = _booked.Aggregate((Chips: 0, Gold: 0, Dice: 0), (sum, next) => (sum.Chips + next.Chips, sum.Gold + next.Gold, sum.Dice + next.Dice));
        if (_booked.Distinct().Count() < _booked.Count || (isDone && !IsRight(sum)))
            throw new PlayException($"He has got {string.Join(" and ", _booked)} and not {_deed.Brings}.");
        // A match that he has left may end just now, or still go on.
        if (!Player.IsHome())
            Player.StaysHome(Tell);
        Player.ChoosesDuel();
        Player.Passes(4);
        if (!Player.Scenes().Intersect([SceneNames.FindOpponent, SceneNames.Game]).Any())
            throw new PlayException($"He can't play: {Player.Situation()}");
    }

    /// <summary>Of a match he may have his bet back, or a prize.</summary>
    private bool IsRight((int Chips, int Gold, int Dice) sum) => _deed.Brings switch
    {
        null => _booked.Count == 1,
        ( <= 0, 0, 0) bet => sum.Chips >= bet.Chips,
        var right => sum == right,
    };

    /// <summary>Each step leads to the next one, or to one behind it.</summary>
    private void Goes()
    {
        var end = World.Now + 400;
        for (var next = 0; next < _deed.Road.Length; Passes(0.3))
        {
            var step = Array.FindLastIndex(_deed.Road, Player.CanTap);
            if (step < next)
            {
                if (World.Now > end)
                    throw new PlayException($"'{_deed.Road[next]}' doesn't come: {Player.Situation()}{(_friend == null ? "" : $"; of his friend {_friend.Player.Situation()}")}");
                PlaysOn();
                continue;
            }
            _press = Player.Finds(_deed.Road[step]);
            if (_deed.Road[step] != _deed.Press)
                Player.Clicks(_press);
            // What shows itself by then comes first.
            Passes(2);
            if (_deed.Road[step] != _deed.Press || Player.CanTap(_deed.Press))
                next = step + 1;
        }
        _booked.Clear();
    }

    /// <summary>Until the next step comes. The table that he wants may stand further to the left.</summary>
    private void PlaysOn()
    {
        if (Player.CanTap("Game/Leave"))
            Player.PlaysDuel(Player.Get<GameModel>(SceneNames.Game), byKeys: true);
        else if (Player.Scenes().Contains(SceneNames.SelectGameScene))
            Player.Presses(Key.Left);
    }

    private void Watches()
    {
        var (before, now) = (_known, _known = Owned);
        var change = (now.Chips - before.Chips, now.Gold - before.Gold, now.Dice - before.Dice);
        // He may throw as many power dice as he likes.
        if (change is (0, 0, 0) or (0, 0, -1))
            return;
        _booked.Add(change);
        Tell($"chips, gold, dice {change}");
    }

    private void Tell(string what) => _one.Tell($"{World.Now:0.00} {what}");
}

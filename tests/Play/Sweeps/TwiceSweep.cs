using GameLogic;
using Protocol.Realtime;

namespace Play.Sweeps;

public sealed class TwiceSweep
{
    private static readonly Key[] _keys = [Key.Escape, Key.Enter, Key.Space, Key.R, Key.B, Key.A, Key.D, Key.E, Key.S, Key.D1, Key.D2, Key.D3, Key.D4, Key.D5, Key.D6];

    /// <summary>The same is pressed twice, or something beside it too soon before or after it. It is done once, if at all.</summary>
    [Fact]
    public void Twice() => Sweep.Over(one =>
    {
        var (deed, isSame) = (one.Any(Deed.All), one.Happens(2));
        one.Name = $"{deed}{(isSame ? "" : " and something else")}";
        using var attempt = new Attempt(one, deed);
        IsFarAway(attempt.Player, one);
        var other = isSame ? attempt.Presses : Something(attempt.Player, one);
        if (one.Happens(2))
            Presses(attempt.Player, one, attempt.Presses, other);
        else
            Presses(attempt.Player, one, other, attempt.Presses);
        attempt.Passes(20);
        attempt.Ends(isDone: isSame);
    }, usual: 5);

    /// <summary>In a duel, for a while or to its end.</summary>
    [Fact]
    public void AtTable() => Sweep.Over(one =>
    {
        var seconds = one.Any([10, 60, 600]);
        one.Name = $"{seconds} s";
        using var attempt = new Attempt(one, Deed.All[0]);
        var player = attempt.Player;
        attempt.Presses();
        player.BeginsDuel();
        IsFarAway(player, one);
        var model = player.Get<GameModel>(SceneNames.Game);
        for (var end = player.Now + seconds; player.Now < end && player.Scenes().Contains(SceneNames.Game);)
            if (!player.CanTap("Game/Leave"))
            {
                if (!player.Hits("Game_Leave_Popup/Stay"))
                    player.Presses(Key.Escape);
                player.Passes(0.5);
            }
            else if (one.Happens(4))
                Presses(player, one, Something(player, one), Something(player, one));
            else
                player.PlaysDuel(model, byKeys: true);
        attempt.Passes(6);
        attempt.Ends(isDone: true);
    }, usual: 4);

    /// <summary>Some are, and some live next door.</summary>
    private static void IsFarAway(TestPlayer player, Case one)
    {
        var simulation = player.Get<RealtimeClient>().Simulation;
        simulation.IsEnabled = true;
        simulation.IncomingLag = simulation.OutgoingLag = one.Any([5, 150, 300]);
    }

    private static void Presses(TestPlayer player, Case one, Action first, Action second)
    {
        first();
        // What is clicked twice within a quarter of a second counts once.
        player.Passes(one.Any<double>(first == second ? [0.26, 0.3, 0.4, 0.6] : [0, 0.05, 0.15, 0.3, 0.7]));
        second();
    }

    /// <summary>A key, or what he sees now; by then it may be gone. His friend knows one bet only.</summary>
    private static Action Something(TestPlayer player, Case one)
    {
        if (one.Happens(4))
        {
            var key = one.Any(_keys);
            return () => Tells($"{key}", () => player.Presses(key));
        }
        var button = one.Any([.. player.Buttons().Where(button => button.Node.Name is not ("Leave" or "Choose"))]);
        var pixel = player.PixelOf(button.Node);
        return () => Tells(button.Node.Path, () => player.Clicks(pixel));

        void Tells(string what, Action does)
        {
            one.Tell($"{player.Now:0.00} presses {what}");
            does();
        }
    }
}

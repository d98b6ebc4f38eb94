using Components.AdsManagement;
using Server.Accounts;

namespace Play.Sweeps;

public sealed class SlowLineSweep
{
    /// <summary>Whatever he presses while things come to him on a slow line, afterwards he is home, and what he is given then he sees.</summary>
    [Fact]
    public void Presses() => Sweep.Over(one =>
    {
        var (place, lag) = (one.Any(Place.OnScreen), one.Any([0.05, 0.15, 0.3, 0.8]));
        one.Name = $"{place}, {lag} s";
        using var world = new World(hasChallenge: one.Happens(2)) { Adverts = AdvertOutcome.Shown, FeaturesOffers = one.Happens(2), Lag = lag };
        var player = world.Player(account: account => account.OnLevel(8) with
        {
            Chips = 50_000, Gold = 1000, DidTutorial = true, Duels = account.Duels with { Games = 4 }, Chests = [new(0, 100, "silver", 3600, null)],
            Events = account.Events with { WelcomeChallenge = new(0, one.Any([0, 1])) },
        }, wantsReminders: one.Happens(2)).Enters();
        player.StaysHome();
        place.Goes(player);
        for (var left = one.Chance.Next(5, 30); left > 0; left--)
        {
            if (one.Happens(5))
                Comes(player, one.Any(News.All));
            else if (one.Happens(6))
                player.Presses(Key.Escape);
            else
                Taps(player);
            player.Passes(one.Any([0.02, 0.05, 0.1, 0.3, 1.5, 4]));
        }
        player.Passes(10);
        player.StaysHome(one.Tell);
        foreach (var gift in News.All[^2..])
        {
            Comes(player, gift);
            player.Waits(gift.Scene);
            player.StaysHome(one.Tell);
        }
        player.AssertLobby();

        void Comes(TestPlayer player, News what)
        {
            one.Tell($"{player.Now:0.00} {what.Name} comes");
            world.Server.Accounts.Change(player.Id, what.Brings);
        }

        void Taps(TestPlayer player)
        {
            // Who deletes his account is somebody else afterwards.
            if (player.Buttons().Where(button => button.Node.Name != "DeleteAccount").ToArray() is not { Length: > 0 } buttons)
                return;
            var button = one.Any(buttons);
            one.Tell($"{player.Now:0.00} taps {button.Node.Path}");
            player.Clicks(player.PixelOf(button.Node));
        }
    }, usual: 14020068);
}

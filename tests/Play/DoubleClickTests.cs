using Server.Accounts;

namespace Play;

/// <summary>Many press twice, and not all do it fast. What the first press brings may cost something, and be there for the second one.</summary>
public sealed class DoubleClickTests
{
    /// <param name="key">By which he presses; none for a click.</param>
    /// <param name="pays">What it leads to. It goes as soon as it is pressed.</param>
    /// <param name="road">What he taps from the lobby, and last what he presses twice.</param>
    [Theory]
    [InlineData(Key.None, "SelectGameTypeScene/[Table] Duel : 1000/Play", "Lobby_Main/Play")]
    [InlineData(Key.Enter, "SelectGameTypeScene/[Table] Duel : 1000/Play", "Lobby_Main/Play")]
    [InlineData(Key.None, "SelectBet_Popup/Bet1000/Choose", "Lobby_Main/Friends/Button", "Friends/People/Person[4]/Act")]
    [InlineData(Key.None, "System_Message/Orange", "Lobby_Main/Friends/Button", "Friends/People/Person[6]/Remove")]
    [InlineData(Key.Enter, "Purchase_Popup/Buy", "Lobby_Main/LobbyBanner", "Lobby_Banners/Buy")]
    public void The_second_press_pays_for_nothing_and_the_next_one_does(Key key, string pays, params string[] road)
    {
        foreach (var pause in (double[])[0.1, 0.3, 0.5])
        {
            using var world = new World();
            var friends = Enumerable.Range(0, 7).Select(i => world.Server.Accounts.Enter(Identity.Guest($"{i}"), "").Id).ToArray();
            var player = world.Player(account: account => account.OnLevel(8) with { Chips = 10_000 }).Enters();
            foreach (var friend in friends)
                world.Server.Accounts.ChangeBoth(player.Id, friend, (one, other) => one with { Friends = one.Friends.With(other) });
            foreach (var path in road[..^1])
                player.Taps(path);
            var place = player.Finds(road[^1]);
            player.Passes(1);

            Presses();
            player.Passes(pause);
            Presses();
            player.Passes(1);
            Assert.True(player.CanTap(pays), $"After {pause} s");
            Presses();
            player.Passes(1);
            Assert.False(player.CanTap(pays));

            void Presses()
            {
                if (key == Key.None)
                    player.Clicks(place);
                else
                    player.Presses(key);
            }
        }
    }
}

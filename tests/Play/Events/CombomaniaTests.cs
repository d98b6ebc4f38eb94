using Components.AdsManagement;
using Components.Events.Combomania;
using Server.Accounts;

namespace Play.Events;

/// <summary>Combomania from the first points to the last prize.</summary>
public sealed class CombomaniaTests : IDisposable
{
    private const string Hub = SceneNames.EventsHub;
    private const string Screen = SceneNames.Event_Combomania_Main;
    private const string Info = SceneNames.Event_Combomania_Info;
    private const string Dial = SceneNames.Event_Combomania_WatchAd;
    private const string Gift = SceneNames.Popup_ShopRewards;
    private const string Result = SceneNames.GameOver_DuelGame;
    private const int Run = 2 * 3600;

    /// <summary>With these dice he wins his first duel. Then the race speaks first, and the offer comes later than the buttons.</summary>
    private readonly World _world = new(seed: 5, options => options with { EventLength = TimeSpan.FromSeconds(Run) }) { Adverts = AdvertOutcome.Shown };

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Points_of_duels_bring_all_levels_and_what_they_hold_also_after_a_restart()
    {
        var player = _world.Player("one", account => account.OnLevel(2)).Enters(SceneNames.Game);
        player.PlaysToTheEnd();

        // First he sees his step in the race.
        player.Sees("1/4", atMost: 20);
        Assert.False(player.IsSeen($"{Dial}/Watch"));
        player.Waits(Dial, atMost: 20);
        var earned = int.Parse(player.Reads($"{Dial}/Points/Count"));
        Assert.InRange(earned, 10, 60);

        player.Taps($"{Dial}/Watch");
        player.Waits(SceneNames.AdvertSheet);
        var times = int.Parse(player.Reads($"{Dial}/Reward/Count")) / earned;
        Assert.InRange(times, 2, 5);
        player.Sees("Done! This one counts");
        player.Taps($"{SceneNames.AdvertSheet}/Close");
        player.Passes(3);
        Assert.Equal($"{times * earned}", player.Reads($"{Dial}/Points/Count"));
        player.Leaves(Dial);
        player.Taps($"{Result}/Back");
        player.Waits(SceneNames.Lobby_Main);
        Assert.Equal(times * earned, Progress(player).Points);

        // He is told how it works, and then sees his points come.
        Opens(player);
        player.Sees("glowing places");
        player.Taps($"{Info}/GotIt");
        player.Leaves(Info);
        Has(player, 159);
        player.Presses(Key.Escape);
        player.Leaves(Screen);
        Opens(player);
        player.Passes(5);
        Assert.Equal("19/100", player.Reads($"{Screen}/Progress/Bar/Label"));
        var chips = player.Get<IPlayerGlobalData>().ChipsBalance;
        player.Taps($"{Screen}/Level1");
        player.Passes(0.5);
        player.Taps($"{Screen}/Level3");
        player.Sees("Reward for this level");

        // After the server was killed, all is as it was.
        _world.RestartsServer();
        player.Passes(20);
        Has(player, 1250);
        player.Presses(Key.Escape);
        player.Leaves(Screen);
        Opens(player);
        // He needn't wait for all the padlocks.
        player.Taps($"{Screen}/Level2");
        for (var level = 3; level <= 8; level++)
        {
            player.Passes(1);
            player.Taps($"{Screen}/Level{level}");
        }
        player.Passes(1);
        Assert.Equal(8, Progress(player).Claimed.Count);
        Assert.True(player.Account.Collection.PartsOf(107) > 0);
        player.Taps($"{Screen}/Play");
        player.Waits(SceneNames.SelectGameScene);
        player.Passes(6);
        Assert.Equal(chips + 300 + 600 + 1500 + 2500, player.Get<IPlayerGlobalData>().ChipsBalance);
        player.AssertBalances();
    }

    [Fact]
    public void He_is_asked_after_three_duels_a_day_whether_he_wants_more_points()
    {
        var player = _world.Player("one", account => account.OnLevel(2)).Enters(SceneNames.Game);
        for (var duel = 1; duel <= 4; duel++)
        {
            player.PlaysToTheEnd();
            if (duel <= 3)
            {
                player.Taps($"{Dial}/Refuse");
                player.Leaves(Dial);
                player.Taps($"{Result}/NewGame");
                player.BeginsDuel();
            }
        }
        Assert.True(player.Get<CombomaniaSharedModel>().EarnedPoints.Value > 0);
        player.Passes(20);
        Assert.False(player.IsSeen($"{Dial}/Watch"));
    }

    [Fact]
    public void Two_players_meet_in_the_leaderboard_and_see_the_end_there()
    {
        var (first, second) = (PlayerWith(9000), PlayerWith(8000, "two"));
        foreach (var player in new[] { first, second })
        {
            player.Taps($"{Screen}/Tab1");
            player.Passes(2);
            Assert.Equal(["9000", "8000"], new[] { 0, 1 }.Select(row => player.Reads($"{Screen}/Players/Points[{row}]")));
        }

        // The run ends while they look: the places are counted, and each hears of his.
        first.Passes(Run - _world.Now % Run);
        foreach (var player in new[] { first, second })
        {
            player.Taps($"{Gift}/Ok");
            player.Leaves(Gift);
        }
        first.Sees("Your place: 1 of 50");
        second.Sees("Your place: 2 of 50");
        first.Passes(3);
        first.Taps($"{Screen}/Back");
        first.Leaves(Screen);
        first.Passes(6);
        Assert.Equal(3000 + 300 + 600 + 1500 + 2500 + 5000, first.Get<IPlayerGlobalData>().ChipsBalance);
        first.AssertBalances();

        // Then the next run is there, from its beginning.
        first.Taps($"{Hub}/ComboMania");
        first.Passes(3);
        Assert.Equal("0/60", first.Reads($"{Screen}/Progress/Bar/Label"));
    }

    [Fact]
    public void A_run_that_ends_closes_the_screen_and_gives_what_was_not_claimed()
    {
        var player = PlayerWith(70);
        player.Passes(Run - _world.Now % Run + 5);
        player.Waits(Gift);
        player.Sees("300");
        player.Taps($"{Gift}/Ok");
        player.Leaves(Gift);
        player.Finds($"{Hub}/ComboMania");
        player.AssertBalances();
    }

    [Fact]
    public void Who_leaves_before_he_has_heard_of_his_place_hears_of_it_at_his_next_visit()
    {
        var player = PlayerWith(9000);
        player.Presses(Key.Escape);
        player.Leaves(Screen);
        player.Passes(Run - _world.Now % Run + 5);
        player.Taps($"{Gift}/Ok");
        player.Leaves(Gift);
        Opens(player);
        player.Passes(0.5);
        player.Presses(Key.Escape);
        player.Leaves(Screen);
        player.Passes(3);
        Opens(player);
        player.Sees("Your place: 1 of 50");
    }

    [Fact]
    public void A_claim_that_nobody_answers_closes_the_screen_and_is_there_later()
    {
        var player = PlayerWith(70);
        player.Passes(3);
        _world.IsSilent = true;
        player.Taps($"{Screen}/Level1");
        player.Leaves(Screen);
        _world.Breaks();
        _world.IsSilent = false;
        player.Passes(20);
        Opens(player);
        player.Passes(2);
        player.Taps($"{Screen}/Level1");
        player.Passes(1);
        Assert.Equal([0], Progress(player).Claimed);
    }

    [Theory]
    [InlineData("Refuse")]
    [InlineData("Close")]
    [InlineData("")]
    public void Whoever_wants_no_advert_goes_on_from_the_result(string button)
    {
        var player = _world.Player("one", account => account.OnLevel(2)).Enters(SceneNames.Game);
        player.PlaysToTheEnd();
        player.Waits(Dial, atMost: 20);
        player.Passes(0.5);
        if (button.Length > 0)
            player.Taps($"{Dial}/{button}");
        else
            player.Presses(Key.Escape);
        player.Leaves(Dial);
        player.Taps($"{Result}/NewGame");
        player.Waits(SceneNames.FindOpponent);
    }

    /// <summary>It comes a moment after the buttons, and would cover his next match with an advert.</summary>
    [Theory]
    [InlineData("Rematch")]
    [InlineData("NewGame")]
    [InlineData("Back")]
    public void Whoever_has_chosen_how_to_go_on_is_not_asked_any_more(string button)
    {
        _world.Lag = 0.4;
        var player = _world.Player("one", account => account.OnLevel(2)).Enters(SceneNames.Game);
        player.PlaysToTheEnd();
        player.Taps($"{Result}/{button}");
        for (var i = 0; i < 100; i++)
        {
            Assert.False(player.IsSeen($"{Dial}/Watch"));
            player.Passes(0.1);
        }
        Assert.Equal("", player.Get<Prefs>().Text(PersistentStorageKeys.Event_Combomania_Offers));
    }

    private static void Opens(TestPlayer player) => player.OpensEvent("ComboMania", Screen);

    /// <summary>A player on the event's screen, who has played for so many points.</summary>
    private TestPlayer PlayerWith(int points, string? name = null)
    {
        var player = _world.Player(name, account => account.OnLevel(2)).Enters();
        Has(player, points);
        Opens(player);
        player.Taps($"{Info}/GotIt");
        player.Leaves(Info);
        return player;
    }

    private CombomaniaProgress Progress(TestPlayer player) => player.Account.Events.Combomania;

    private void Has(TestPlayer player, int points) => _world.Server.Accounts.Change(player.Id, account =>
        (account with { Events = account.Events with { Combomania = account.Events.Combomania with { Points = points } } })
            .WithPoints($"combo {account.Events.Combomania.Run}", points));
}

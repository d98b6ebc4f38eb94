using Components.GameServices;
using GameLogic;
using Kit;

namespace Play;

public sealed class LessonTests
{
    private const string Offer = SceneNames.TutorialSuggestion;
    private const string Table = SceneNames.Game_Tutorial;

    [Fact]
    public void A_new_player_takes_the_lesson_gets_his_gift_and_plays_his_first_duel()
    {
        using var world = new World();
        var player = world.Player(wantsLesson: true);
        player.Taps($"{Offer}/Start");
        TakesLesson(player);

        player.Sees("It’s all yours", atMost: 10);
        Assert.False(player.Game.Scenes.IsLoaded(SceneNames.Tutorial_Overlay));
        player.Taps($"{SceneNames.Popup_ShopRewards}/Ok");
        player.Passes(2);
        Assert.Equal("3300", player.Reads("Lobby_Bars/Chips"));
        Assert.Equal("8", player.Reads("Lobby_Bars/PowerDice"));

        player.FollowsHostToFirstDuel();
        player.PlaysToTheEnd();
    }

    [Fact]
    public void Who_skips_the_lesson_isnt_asked_again_and_finds_it_in_the_settings()
    {
        using var world = new World();
        var player = world.Player("one", wantsLesson: true);
        player.Taps($"{Offer}/Skip");
        player.Waits(SceneNames.Lobby_Main);
        player.Dispose();

        player = world.Player("one", wantsLesson: true).Enters();
        player.Presses(Key.Escape);
        player.Taps("Lobby_Bars/Settings");
        player.Taps("Lobby_Bars/Tutorial");
        player.Waits(Table);
        player.Sees("Ahoy");
    }

    [Fact]
    public void A_connection_lost_before_the_lesson_doesnt_end_it()
    {
        using var world = new World();
        var player = world.Player().Enters();
        player.Taps("Lobby_Bars/Settings");
        player.Finds("Lobby_Bars/Tutorial");
        world.IsDown = true;
        world.Breaks();
        player.Passes(0.5);
        player.Taps("Lobby_Bars/Tutorial");
        player.Waits(Table);
        player.Passes(20);
        player.Waits(Table);

        world.IsDown = false;
        player.Presses(Key.Escape);
        player.Taps($"{SceneNames.SystemMessage}/Orange");
        player.Waits(SceneNames.Lobby_Main);
    }

    [Fact]
    public void Who_leaves_the_lesson_loses_nothing_and_is_asked_again()
    {
        using var world = new World();
        var player = world.Player("one", wantsLesson: true);
        player.Taps($"{Offer}/Start");
        player.Waits(Table);
        player.Passes(1);
        player.Presses(Key.Escape);
        player.Sees("You lose nothing");
        player.Taps($"{SceneNames.SystemMessage}/Orange");
        player.Waits(SceneNames.Lobby_Main);
        player.Dispose();

        player = world.Player("one", wantsLesson: true);
        player.Taps($"{SceneNames.LoginScreen}/Guest");
        player.Waits(Offer);
    }

    [Fact]
    public void Nothing_but_what_the_host_asks_for_does_anything()
    {
        using var player = new World().Player(wantsLesson: true);
        player.Taps($"{Offer}/Start");
        player.Waits(Table);
        var model = player.Get<GameModel>(Table);

        // The table rests while the host introduces it.
        player.Presses(Key.R);
        player.Presses(Key.B);
        Listens(player);
        player.Taps($"{Table}/Roll");
        player.Taps($"{Table}/Roll");
        player.Sees("Only the 5");
        Picks(player, 0, 1, 2, 4, 5);
        player.Taps($"{Table}/Roll");
        Assert.Empty(model.Desk.Rows[0].Dice);

        Picks(player, 3, 3);
        Assert.Single(model.Desk.Rows[0].Dice);
        player.Resizes(1600, 900);
        player.Taps($"{Table}/CupFront/Touch");
        player.Sees("Three 4s");
    }

    /// <summary>The lesson runs without a server, which hears of its end as soon as it is there again.</summary>
    [Fact]
    public void The_gift_comes_once_even_if_the_server_was_gone_in_the_end()
    {
        using var world = new World();
        var player = world.Player("one", wantsLesson: true);
        player.Taps($"{Offer}/Start");
        world.IsDown = true;
        TakesLesson(player, leavesByKey: true);
        player.Passes(5);
        player.Dispose();
        world.IsDown = false;

        for (var start = 0; start < 2; start++)
        {
            player = world.Player("one", wantsLesson: true).Enters();
            if (start == 0)
                player.Taps($"{SceneNames.Popup_ShopRewards}/Ok");
            player.Passes(8);
            Assert.Equal("3300", player.Reads("Lobby_Bars/Chips"));
            player.Dispose();
        }
    }

    [Fact]
    public void The_offer_stands_when_the_connection_breaks_before_the_answer()
    {
        using var world = new World();
        var player = world.Player(wantsLesson: true);
        player.Waits(Offer);
        world.IsDown = true;
        world.Breaks();
        player.Waits(SceneNames.LoginScreen, atMost: 30);
        world.IsDown = false;
        player.Waits(Offer, atMost: 30);
        player.Taps($"{Offer}/Start");
        player.Waits(Table);
    }

    /// <param name="leavesByKey">At the last word he presses Escape, which is a way home like any other.</param>
    private static void TakesLesson(TestPlayer player, bool leavesByKey = false)
    {
        Listens(player);
        Rolls(player, "Only the 5 scores");
        Picks(player, 3);
        Rolls(player, "Three 4s");
        Picks(player, 0, 1, 2);
        player.Sees("450 points");
        player.Taps($"{Table}/Bank");

        Rolls(player, "1 to 6");
        Picks(player, 0, 1, 2, 3, 4, 5);
        Rolls(player, "Three 1s");
        Picks(player, 0, 1, 2);
        player.Passes(1);
        Assert.False(IsOffered(player, "Bank"));
        Assert.True(IsOffered(player, "Roll"));
        Rolls(player, "A dobrix takes the whole turn");
        player.Taps($"{Table}/AcceptLoss");

        Rolls(player, "Two 1s and three 5s");
        Picks(player, 0, 1, 2, 3, 4);
        player.Sees("Bank, and you win");
        player.Passes(1);
        Assert.True(IsOffered(player, "Bank"));
        Assert.False(IsOffered(player, "Roll"));
        player.Taps($"{Table}/Bank");
        player.Sees("1150 points, you win");
        if (leavesByKey)
            player.Presses(Key.Escape);
        else
            player.Taps($"{Table}/Dark");
    }

    /// <summary>It looks as if a press did something.</summary>
    private static bool IsOffered(TestPlayer player, string button)
    {
        var control = player.Visible($"{Table}/{button}");
        return control.Group is not { Alpha: < 1 } && !control.Need<PushButton>().IsGrey;
    }

    private static void Listens(TestPlayer player)
    {
        foreach (var word in new[] { "Ahoy", "ten turns", "three of a kind" })
        {
            player.Sees(word);
            player.Taps($"{Table}/Dark");
        }
        player.Sees("Click the cup");
    }

    private static void Rolls(TestPlayer player, string answer)
    {
        player.Taps($"{Table}/Roll");
        player.Sees(answer);
    }

    private static void Picks(TestPlayer player, params int[] dice)
    {
        foreach (var index in dice)
            player.Taps($"{Table}/Die{index}/Touch");
    }
}

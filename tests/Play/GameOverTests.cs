using Components.Common;
using GameLogic;
using Protocol.Realtime;

namespace Play;

/// <summary>How duels end, and what the two do then.</summary>
public sealed class GameOverTests : IDisposable
{
    private const string Result = SceneNames.GameOver_DuelGame;

    private readonly World _world = new(options: options => options with { ComputerJoinsAfter = null });

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Both_see_their_result_and_their_balances_are_the_servers()
    {
        // The winner enters the next league, the loser falls into the one below.
        var (winner, loser) = Players(stars: 9, othersStars: 50);
        winner.PlaysToTheEnd();

        foreach (var (player, word, stars) in new[] { (winner, "Winner", "+1"), (loser, "Next time", "-1") })
        {
            player.Waits(Result);
            player.Sees(word);
            player.Sees(stars);
            player.Finds($"{Result}/NewGame");
        }
        winner.Sees($"+{Duels.Prize}");
        winner.Sees("Copper league");
        winner.Heard(Sounds.Win);
        winner.Heard(Sounds.FrameChange);
        Assert.Equal((1, 4), (League(winner), League(loser)));

        foreach (var player in new[] { winner, loser })
        {
            player.Taps($"{Result}/Back");
            player.Waits(SceneNames.Lobby_Main);
            player.Passes(1);
            player.AssertBalances();
        }
        Assert.Equal(3000 + Duels.Prize - Duels.Stake, winner.Get<IPlayerGlobalData>().ChipsBalance);
        Assert.Equal((1, 4), (winner.Get<IPlayerGlobalData>().LeagueId, loser.Get<IPlayerGlobalData>().LeagueId));
    }

    [Fact]
    public void A_league_that_his_account_knows_is_named_without_a_feast()
    {
        var (winner, loser) = Players(stars: 9, mostStars: 12);
        loser.Passes(31);
        loser.Taps("Game/Leave");
        loser.Taps("Game_Leave_Popup/Leave");
        winner.Waits(Result, atMost: 90);
        winner.Finds($"{Result}/NewGame");
        winner.Sees("Copper league");
        winner.Sees("+1");
        Assert.Throws<PlayException>(() => winner.Heard(Sounds.FrameChange));
    }

    [Fact]
    public void Who_loses_his_connection_after_he_has_asked_for_another_game_still_plays_it()
    {
        var (one, other) = Players();
        one.PlaysToTheEnd();
        one.Taps($"{Result}/Rematch");
        other.Sees("Rematch!");
        _world.IsDown = true;
        _world.Breaks();
        one.Passes(5);
        Assert.DoesNotContain("Gotta go, bye!", one.Texts());
        _world.IsDown = false;
        one.Passes(5);
        one.Sees("Rematch!", atMost: 0.1);
        Assert.True(one.CanTap($"{Result}/NewGame"));

        other.Taps($"{Result}/Rematch");
        foreach (var player in new[] { one, other })
        {
            player.Waits(SceneNames.Game);
            player.Leaves(Result);
            Assert.Equal(GameModelState.StartRound, player.Get<GameModel>(SceneNames.Game).State);
        }
        one.PlaysToTheEnd();
    }

    [Fact]
    public void Two_who_want_to_go_on_play_again_at_the_same_table()
    {
        var (one, other) = Players();
        one.PlaysToTheEnd();
        one.Taps($"{Result}/Rematch");
        Assert.False(one.CanTap($"{Result}/Rematch"));
        other.Sees("Rematch!");
        var room = one.Get<RealtimeClient>().CurrentRoom!.Name;

        other.Taps($"{Result}/Rematch");
        foreach (var player in new[] { one, other })
        {
            player.Waits(SceneNames.Game);
            player.Leaves(Result);
            player.Leaves(SceneNames.Lobby_Background);
            Assert.Equal(room, player.Get<RealtimeClient>().CurrentRoom!.Name);
            Assert.Equal(GameModelState.StartRound, player.Get<GameModel>(SceneNames.Game).State);
            player.AssertBalances();
        }

        other.PlaysToTheEnd();
        other.Sees("Winner");
        one.Sees("Next time");
        other.Taps($"{Result}/Rematch");
        one.Taps($"{Result}/Back");
        other.Sees("Gotta go, bye!");
        Assert.False(other.CanTap($"{Result}/Rematch"));
        other.Taps($"{Result}/Back");
        Assert.All([one, other], player => player.Waits(SceneNames.Lobby_Main));
    }

    /// <summary>Each click ends a part of the show, and at last there is a button under the pointer.</summary>
    [Theory]
    [InlineData("NewGame", SceneNames.FindOpponent)]
    [InlineData("Rematch", SceneNames.Game)]
    public void Who_hurries_his_result_on_pays_for_no_other_game_by_one_click_too_many(string game, string leadsTo)
    {
        var (one, other) = Players();
        one.PlaysToTheEnd();
        var button = one.PixelOf(one.Visible($"{Result}/{game}"));
        for (var clicks = 0; clicks < 20 && !one.CanTap($"{Result}/{game}"); clicks++)
            ClicksOn();
        ClicksOn();
        Assert.True(one.CanTap($"{Result}/{game}"));
        ClicksOn();
        if (game == "Rematch")
            other.Taps($"{Result}/Rematch");
        one.Waits(leadsTo);

        void ClicksOn()
        {
            one.Clicks(button);
            one.Passes(0.4);
        }
    }

    [Fact]
    public void Who_is_left_alone_is_told_so_and_may_play_with_somebody_else()
    {
        var (one, other) = Players();
        other.Taps("Game/Leave");
        other.Taps("Game_Leave_Popup/Leave");
        one.Waits(Result, atMost: 90);
        one.Sees("Your opponent has left");
        one.Sees("Winner");
        one.Finds($"{Result}/NewGame");
        Assert.False(one.IsSeen($"{Result}/Rematch"));
        one.Presses(Key.Escape);
        one.Waits(SceneNames.Lobby_Main);
        one.AssertBalances();
        other.Waits(SceneNames.Lobby_Main);
        other.AssertBalances();
    }

    [Fact]
    public void Another_game_is_for_who_can_pay_it()
    {
        var (one, other) = Players(othersChips: 2 * Duels.Stake - 1);
        one.PlaysToTheEnd();

        foreach (var game in new[] { "Rematch", "NewGame" })
        {
            other.Taps($"{Result}/{game}");
            other.Sees("You need more chips");
            other.Taps("System_Message/Close");
            other.Leaves(SceneNames.SystemMessage);
        }

        one.Taps($"{Result}/NewGame");
        one.Waits(SceneNames.FindOpponent);
        var third = _world.Player("third").Enters(SceneNames.FindOpponent);
        foreach (var player in new[] { one, third })
        {
            player.BeginsDuel();
            player.AssertBalances();
        }
        one.PlaysToTheEnd();
        one.Sees("Winner");

        other.Taps($"{Result}/Back");
        other.Waits(SceneNames.Lobby_Main);
        other.AssertBalances();
    }

    [Fact]
    public void Who_goes_home_while_his_connection_is_lost_finds_the_login_screen_alone()
    {
        var (one, other) = Players();
        other.Taps("Game/Leave");
        other.Taps("Game_Leave_Popup/Leave");
        one.Waits(Result, atMost: 90);
        one.Finds($"{Result}/Back");
        _world.IsDown = true;
        _world.Breaks();

        one.Taps($"{Result}/Back");
        one.Waits(SceneNames.LoginScreen, atMost: 20);
        one.Passes(2);
        Assert.False(one.IsSeen("Lobby_Main/Play"));
        Assert.Equal([Core.ExecutionContext.LoginScreen], one.Get<IContextManager>().ActiveContexts);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void After_an_outage_at_the_result_another_game_is_found(bool closesWindow)
    {
        var (one, other) = Players();
        other.Taps("Game/Leave");
        other.Taps("Game_Leave_Popup/Leave");
        one.Waits(Result, atMost: 90);
        _world.IsDown = true;
        _world.Breaks();
        one.Passes(30);
        _world.IsDown = false;
        if (closesWindow)
        {
            one.Dispose();
            one = _world.Player("one").Enters();
        }
        else
        {
            one.Taps("System_Message/Green");
            one.Waits(SceneNames.Lobby_Main, atMost: 20);
        }

        one.ChoosesDuel();
        _world.Player("third").Enters(SceneNames.FindOpponent);
        one.BeginsDuel();
        one.PlaysDuel(one.Get<GameModel>(SceneNames.Game));
    }

    [Fact]
    public void Taps_hurry_the_show_and_none_is_too_many()
    {
        var (one, other) = Players(stars: 9);
        other.Passes(31);
        other.Taps("Game/Leave");
        other.Taps("Game_Leave_Popup/Leave");
        one.Waits(Result, atMost: 90);

        var begin = _world.Now;
        while (!one.CanTap($"{Result}/NewGame"))
            one.Taps($"{Result}/Touch");
        Assert.InRange(_world.Now - begin, 0, 4);
        one.Sees("Copper league");
        one.Sees($"+{Duels.Prize}");
        one.Taps($"{Result}/Touch");
        one.Taps($"{Result}/Back");
        one.Waits(SceneNames.Lobby_Main);
    }

    private (TestPlayer, TestPlayer) Players(int stars = 0, int othersStars = 0, int othersChips = 3000, int mostStars = 0)
    {
        var one = _world.Player("one", account => account.OnLevel(5) with { Stars = stars, MostStars = mostStars });
        return one.Meets(_world.Player("other", account => account.OnLevel(5) with { Stars = othersStars, Chips = othersChips }));
    }

    private int League(TestPlayer player) =>
        player.Get<LadderSystem>().GetLeagueByProgress(player.Account.Stars).Id;
}

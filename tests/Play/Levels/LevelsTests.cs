using Components.ConnectionManagement;
using Components.Ranking;
using Protocol;

namespace Play.Levels;

/// <summary>New levels and the end of a league season: told once, and paid once, whatever comes between.</summary>
public sealed class LevelsTests : IDisposable
{
    private static readonly TimeSpan _season = TimeSpan.FromHours(2);

    private readonly World _world = new(options: options => options with
    {
        ComputerJoinsAfter = TimeSpan.FromSeconds(4), RaisesLevels = true, LeagueSeason = _season,
    });

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_new_level_is_celebrated_until_its_rewards_are_collected()
    {
        var player = _world.Player().Enters();
        player.ChoosesDuel();
        player.BeginsDuel();
        player.PlaysToTheEnd();
        player.Taps($"{SceneNames.GameOver_DuelGame}/Continue");
        player.Waits(SceneNames.Popup_LevelUp);
        player.Sees("New level!");
        player.Heard(Sounds.FrameChange);
        player.Sees("Now open");
        player.Sees("Leagues");
        player.Finds("LevelUp_Popup/Collect");
        player.Dispose();

        player = _world.Player().Enters();
        var before = player.Get<IPlayerGlobalData>().ChipsBalance;
        player.Waits(SceneNames.Popup_LevelUp);
        player.Sees("200");
        player.Taps("LevelUp_Popup/Collect");
        player.Leaves(SceneNames.Popup_LevelUp);
        player.Passes(2);
        player.AssertBalances();
        Assert.Equal(before + 200, player.Get<IPlayerGlobalData>().ChipsBalance);
        player.Dispose();

        player = _world.Player().Enters();
        player.Passes(10);
        Assert.False(player.IsSeen("LevelUp_Popup/Collect"));
        Assert.True(player.CanTap("Lobby_Main/Play"));
    }

    [Fact]
    public void A_level_is_celebrated_once_though_the_server_was_started_again_meanwhile()
    {
        var player = _world.Player().Enters();
        player.Becomes(account => account with { Level = 2 });
        player.Finds("LevelUp_Popup/Collect");
        _world.RestartsServer();
        player.Passes(10);
        player.Taps("LevelUp_Popup/Collect");
        player.Leaves(SceneNames.Popup_LevelUp);
        player.Passes(5);
        Assert.False(player.IsSeen("LevelUp_Popup/Collect"));
        player.AssertBalances();
    }

    [Theory]
    [InlineData(3, "Fishing Hut, Sea Breeze Season")]
    [InlineData(4, "VIP club")]
    [InlineData(5, "Fisherman’s Tavern, Smugglers’ Cave, Tournaments")]
    [InlineData(6, "8X, Risk game")]
    [InlineData(9, "")]
    public void A_new_level_says_what_it_has_opened(int level, string opened)
    {
        var player = _world.Player().Enters();
        player.Becomes(account => account with { Level = level });
        player.Finds("LevelUp_Popup/Collect");
        player.Passes(0.5);
        Assert.Equal(opened.Length > 0, player.IsSeen("LevelUp_Popup/Opened"));
        foreach (var name in opened.Split(", ", StringSplitOptions.RemoveEmptyEntries))
            player.Sees(name);
    }

    [Fact]
    public void Locked_tournaments_say_only_when_they_open()
    {
        var player = _world.Player().Enters();
        player.Taps("Lobby_Bars/Tabs/EventsHub");
        player.Sees("Opens at level 5");
        player.Passes(1);
        Assert.False(player.IsSeen($"{SceneNames.EventsHub}/Tournaments/Next"));
        Assert.False(player.IsSeen($"{SceneNames.EventsHub}/Tournaments/Description"));

        player.Taps("Lobby_Bars/Tabs/Home");
        player.Becomes(account => account with { Level = 5 });
        player.Taps("LevelUp_Popup/Collect");
        player.Leaves(SceneNames.Popup_LevelUp);
        player.Taps("Lobby_Bars/Tabs/EventsHub");
        player.Visible($"{SceneNames.EventsHub}/Tournaments/Next");
        player.Visible($"{SceneNames.EventsHub}/Tournaments/Description");
    }

    /// <summary>Only what wasn't paid is offered again, and nobody reads that something went wrong.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_claim_that_gets_no_answer_is_paid_once(bool isHeard)
    {
        var player = _world.Player().Enters();
        player.Becomes(account => account with { Level = 2 });
        player.Finds("LevelUp_Popup/Collect");
        if (!isHeard)
            _world.Server.Faults.UnansweredRequest = NetworkCodes.Master.ClaimLevelUpRewards;
        player.Taps("LevelUp_Popup/Collect");
        if (isHeard)
        {
            for (var i = 0; i < 30 && player.Account.RewardedLevel < 2; i++)
                player.Passes(World.Step);
            _world.Breaks();
        }

        player.Leaves(SceneNames.Popup_LevelUp, atMost: 10);
        player.Passes(3);
        Assert.False(player.IsSeen("System_Message/Green"));
        player.Dispose();

        player = _world.Player().Enters();
        player.Passes(8);
        Assert.Equal(!isHeard, player.IsSeen("LevelUp_Popup/Collect"));
        if (!isHeard)
        {
            player.Taps("LevelUp_Popup/Collect");
            player.Leaves(SceneNames.Popup_LevelUp);
            player.Passes(2);
        }

        player.AssertBalances();
        Assert.Equal(3000 + 200, player.Get<IPlayerGlobalData>().ChipsBalance);
    }

    [Fact]
    public void The_end_of_a_season_brings_one_reward_also_for_a_season_missed()
    {
        var player = _world.Player().Enters();
        player.Becomes(account => account with { Stars = 13 });
        _world.Passes(_season.TotalSeconds);
        player.Waits(SceneNames.Popup_LeagueReward);
        player.Sees("Copper league");
        player.Taps("LeagueReward_Popup/Claim");
        player.Leaves(SceneNames.Popup_LeagueReward);
        player.Passes(2);
        player.AssertBalances();
        Assert.Equal((4000, 0), (player.Get<IPlayerGlobalData>().ChipsBalance, player.Get<IPlayerGlobalData>().LeagueId));

        // He wins a few stars, and comes back seasons later.
        player.Becomes(account => account with { Stars = 4 });
        player.Dispose();
        using (var other = _world.Player("other"))
            other.Passes(3 * _season.TotalSeconds);
        player = _world.Player().Enters();
        player.Waits(SceneNames.Popup_LeagueReward);
        player.Sees("Pebble league");
        player.Presses(Key.Escape);
        player.Leaves(SceneNames.Popup_LeagueReward);
        player.Dispose();

        player = _world.Player().Enters();
        player.Taps("LeagueReward_Popup/Claim");
        player.Leaves(SceneNames.Popup_LeagueReward);
        player.Passes(10);
        Assert.Equal(4500, player.Get<IPlayerGlobalData>().ChipsBalance);
        Assert.False(player.IsSeen("LeagueReward_Popup/Claim"));
    }

    [Fact]
    public void Who_is_connected_again_while_the_login_screen_only_begins_to_appear_still_gets_his_reward()
    {
        var player = _world.Player(account: account => account with { EndedSeasons = [13] }).Enters();
        player.Waits(SceneNames.Popup_LeagueReward);
        player.Game.Run(() =>
        {
            player.Get<IConnectionTasks>().Disconnect();
            player.Get<SceneTransitionController>().SetActiveScenes(SceneNames.Lobby_Background, SceneNames.LoginScreen);
            player.Get<IConnectionTasks>().JoinLobby();
        });
        player.Taps("LeagueReward_Popup/Claim");
    }

    [Fact]
    public void Several_popups_wait_for_their_turn_and_none_is_lost()
    {
        var player = _world.Player(account: account => account with { Level = 3, EndedSeasons = [25], Duels = account.Duels with { Games = 10 } }).Enters();
        player.Taps("LevelUp_Popup/Collect");
        player.Taps("LeagueReward_Popup/Claim");
        // What was on the cards is shown before the next one.
        player.Waits(SceneNames.Popup_ShopRewards);
        Assert.False(player.IsSeen("RateUs_Popup/Excellent"));
        player.Passes(3);
        player.Presses(Key.Escape);
        player.Taps("RateUs_Popup/Excellent");
        player.Sees("Thank you! Bring your friends along.");
        player.Taps("RateUs_Popup/Send");
        player.Leaves(SceneNames.Popup_RateUs);
        player.Passes(2);
        player.AssertBalances();
        Assert.Equal(5, player.Account.Rating);
        Assert.True(player.CanTap("Lobby_Main/Play"));
    }

    [Fact]
    public void The_best_players_of_the_season_are_shown()
    {
        var player = _world.Player(account: account => account.OnLevel(2) with { Stars = 12 }).Enters();
        player.Taps("Lobby_Main/Play");
        player.Waits(SceneNames.SelectGameScene);
        player.Taps($"{SceneNames.SelectGameScene}/BestPlayers");
        player.Waits(SceneNames.TopRanksPopup);
        player.Sees(player.Get<IPlayerGlobalData>().Username!);
        player.Passes(1);
        player.Picture("best-players.png");
        Assert.Equal(10, player.Game.Scenes.Root(SceneNames.TopRanksPopup)!.Below<TopRankPlayerView>().Count());
        player.Presses(Key.Escape);
        player.Leaves(SceneNames.TopRanksPopup);
    }
}

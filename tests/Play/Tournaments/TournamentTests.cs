using Components.TournamentLobby;

namespace Play.Tournaments;

/// <summary>Tournaments from their lobby to the prize, with two players and the computer's.</summary>
public sealed class TournamentTests : IDisposable
{
    private const string Lobby = SceneNames.TournamentGame;
    private const string Result = SceneNames.GameOver_Tournament;
    private const string Reward = SceneNames.Popup_TournamentReward;
    private const int Stake = 500;

    /// <summary>The computer has few players in it: whoever plays wins something.</summary>
    private readonly World _world = new(
        options: options => options with { TournamentLength = TimeSpan.FromHours(2) },
        settings: economy => economy with { Tournaments = economy.Tournaments with { Rivals = new Dictionary<string, int> { ["normal"] = 8 } } });

    public void Dispose() => _world.Dispose();

    [Fact]
    public void The_time_until_the_next_one_passes()
    {
        var ada = PlayerThere("Ada");
        var before = ada.Get<IPlayerGlobalData>().TimeToNextTournament;
        ada.Passes(30);
        Assert.InRange(before - ada.Get<IPlayerGlobalData>().TimeToNextTournament, 28, 32);
    }

    [Fact]
    public void Two_players_compete_and_each_gets_his_place_when_it_is_over()
    {
        var (ada, bob) = (PlayerThere("Ada"), PlayerThere("Bob"));
        ada.Sees("Play as often as you like");
        Assert.False(ada.CanTap($"{SceneNames.Lobby_Bars}/Tournament/Play"));
        ada.Taps($"{Lobby}/Understood");
        ada.Sees("Play once and you’re in!");
        var before = ada.Get<IPlayerGlobalData>().ChipsBalance;
        ada.Taps($"{SceneNames.Lobby_Bars}/Tournament/Play");
        ada.Waits(SceneNames.Game, atMost: 20);
        var id = ada.Get<TournamentCreation>().TournamentID;
        ada.PlaysToTheEnd(Result);
        ada.Passes(6);

        // Another match, and back to see what has become of both.
        ada.Taps($"{Result}/NewGame");
        ada.Waits(SceneNames.Game, atMost: 20);
        ada.PlaysToTheEnd(Result);
        ada.Passes(6);
        ada.Taps($"{Result}/Back");
        ada.Waits(SceneNames.Lobby_Main);
        ada.Passes(2);
        ada.AssertBalances();
        Assert.Equal(before - 2 * Stake, ada.Get<IPlayerGlobalData>().ChipsBalance);
        var best = _world.Server.Accounts.TournamentEntries.Of(id).Entries.Single().Score;

        // Bob has watched the whole time, and sees her name in the list.
        bob.Taps($"{Lobby}/Understood");
        bob.Taps($"{Lobby}/Tournament1/Leaderboard");
        bob.Waits(SceneNames.Popup_Leaderboard);
        bob.Sees($"{best}");
        bob.Presses(Key.Escape);
        bob.Leaves(SceneNames.Popup_Leaderboard);

        // The end comes: she is at home and gets her place, and he sees the next one begin.
        _world.Passes(2 * 3600 + 310);
        ada.Waits(Reward);
        ada.Sees($"{best}");
        ada.Taps($"{Reward}/Claim");
        ada.Leaves(Reward);
        ada.Passes(3);
        Assert.Empty(ada.Account.EndedTournaments);
        Assert.NotEqual(id, bob.Get<TournamentCreation>().TournamentID);
        bob.Presses(Key.Escape);
        bob.Waits(SceneNames.Lobby_Main);
    }

    [Fact]
    public void Whoever_cannot_pay_is_told_and_a_prize_waits_for_whoever_was_away()
    {
        var player = PlayerThere("Ada", chips: Stake);
        player.Taps($"{Lobby}/Understood");
        player.Taps($"{SceneNames.Lobby_Bars}/Tournament/Play");
        player.Waits(SceneNames.Game, atMost: 20);
        player.PlaysToTheEnd(Result);
        player.Passes(6);
        player.Taps($"{Result}/NewGame");
        player.Sees("more chips");
        player.Dispose();

        _world.Passes(5 * 3600);
        _world.RestartsServer();
        player = _world.Player("Ada").Enters();
        player.Waits(Reward);
        player.Presses(Key.Escape);
        player.Leaves(Reward);
        player.Dispose();

        // Closed without a claim, it comes again.
        player = _world.Player("Ada").Enters();
        player.Taps($"{Reward}/Claim");
        player.Leaves(Reward);
        player.Passes(3);
        player.Finds("Lobby_Main/Play");
    }

    [Fact]
    public void In_a_wide_window_a_press_on_the_next_card_brings_it_to_the_middle()
    {
        var player = PlayerThere("Ada");
        player.Taps($"{Lobby}/Understood");
        player.Resizes(1600, 900);
        player.Passes(1);
        var tournaments = player.Get<TournamentCollection>(Lobby);
        tournaments.CurrentTable = 0;
        player.Passes(1);
        Assert.False(player.CanTap($"{Lobby}/Tournament2/Leaderboard"));
        Assert.False(player.CanTap($"{Lobby}/Tournament3/Aside"));
        player.Taps($"{Lobby}/Tournament2/Aside");
        player.Passes(1);
        Assert.Equal(1, tournaments.CurrentTable);
        player.Taps($"{Lobby}/Tournament2/Leaderboard");
        player.Waits(SceneNames.Popup_Leaderboard);
    }

    /// <summary>By a slow pull, alone or while the wheel still moves them, by a quick swipe, and by the wheel alone.</summary>
    [Theory]
    [InlineData(0, 60)]
    [InlineData(0.1f, 60)]
    [InlineData(0, 6)]
    [InlineData(1, 0)]
    public void However_the_cards_are_moved_the_next_one_comes_to_rest_in_the_middle(float notches, int frames)
    {
        var (player, tournaments) = AtFirstCard();
        if (notches > 0)
            player.Turns($"{Lobby}/Tournament1/Pool", -notches);
        if (frames > 0)
            player.Drags($"{Lobby}/Tournament1/Pool", right: -400, up: 0, frames);
        player.Passes(1);
        Assert.Equal(1, tournaments.CurrentTable);
        Assert.Equal(0, player.Visible($"{Lobby}/Tournament2/Card").World.X, 1.0);
    }

    [Fact]
    public void Who_presses_an_arrow_key_once_too_often_waits_no_longer_for_the_card()
    {
        var (player, _) = AtFirstCard();
        player.Presses(Key.Right);
        player.Passes(0.3);
        player.Presses(Key.Left);
        player.Passes(0.1);
        player.Presses(Key.Left);
        player.Passes(0.2);
        Assert.Equal(0, player.Visible($"{Lobby}/Tournament1/Card").World.X, 1.0);
    }

    /// <summary>The arrow goes when the last card comes, and the same key presses "Play".</summary>
    [Fact]
    public void Who_leafs_to_the_last_card_with_Enter_pays_when_he_has_looked_at_it()
    {
        var (player, tournaments) = AtFirstCard();
        var before = player.Account;
        player.TabsTo("Next");
        for (var i = 0; i < 6; i++)
        {
            player.Presses(Key.Enter);
            player.Passes(0.5);
        }
        player.Passes(5);
        Assert.Equal(tournaments.Tournaments.Count - 1, tournaments.CurrentTable);
        Assert.Equal((before.Chips, before.PowerDice), (player.Account.Chips, player.Account.PowerDice));
        player.Presses(Key.Enter);
        player.Waits(SceneNames.Game, atMost: 20);
    }

    [Fact]
    public void A_tournament_that_ends_during_a_match_takes_no_further_ones()
    {
        var player = PlayerThere("Ada");
        player.Taps($"{Lobby}/Understood");
        player.Taps($"{SceneNames.Lobby_Bars}/Tournament/Play");
        player.Waits(SceneNames.Game, atMost: 20);
        var id = player.Get<TournamentCreation>().TournamentID;
        player.PlaysToTheEnd(Result);
        player.Passes(2 * 3600);
        player.Taps($"{Result}/NewGame");
        player.Sees("This tournament is over");
        Assert.Null(_world.Server.Tournaments.Find(id));
        player.Taps($"{SceneNames.SystemMessage}/Green");
        player.Waits(SceneNames.Lobby_Main, atMost: 20);
    }

    [Fact]
    public void Whose_match_ends_after_the_places_are_final_is_told_and_has_his_stake_back()
    {
        var player = PlayerThere("Ada", chips: 1000);
        player.Taps($"{Lobby}/Understood");
        // The match begins in the last moment, and every turn takes all the time there is.
        player.Passes(player.Get<TournamentCollection>(Lobby).Current!.TimeLeft - 3);
        player.Taps($"{SceneNames.Lobby_Bars}/Tournament/Play");
        player.Waits(SceneNames.Game, atMost: 20);
        player.Passes(2);
        Assert.Equal(500, player.Get<IPlayerGlobalData>().ChipsBalance);
        player.Passes(400);
        player.Sees("You have your bet back");
        Assert.False(player.IsSeen($"{Result}/Banner"));
        player.Taps($"{SceneNames.SystemMessage}/Green");
        player.Waits(SceneNames.Lobby_Main, atMost: 20);
        player.Passes(2);
        player.AssertBalances();
        Assert.Equal(1000, player.Get<IPlayerGlobalData>().ChipsBalance);
    }

    [Fact]
    public void Who_is_away_then_reads_it_when_he_comes_back()
    {
        var player = PlayerThere("Ada", chips: 1000);
        player.Taps($"{Lobby}/Understood");
        player.Passes(player.Get<TournamentCollection>(Lobby).Current!.TimeLeft - 3);
        player.Taps($"{SceneNames.Lobby_Bars}/Tournament/Play");
        player.Waits(SceneNames.Game, atMost: 20);
        player.Passes(270);
        player.Dispose();
        _world.Passes(180);

        player = _world.Player("Ada").Enters();
        player.Sees("You have your bet back");
        player.Taps($"{SceneNames.SystemMessage}/Green");
        player.Leaves(SceneNames.SystemMessage);
        Assert.Equal(1000, player.Get<IPlayerGlobalData>().ChipsBalance);
    }

    [Fact]
    public void A_match_goes_on_after_the_window_was_closed_and_so_does_the_tournament()
    {
        // All that she has is her stake.
        var player = PlayerThere("Ada", chips: Stake);
        player.Taps($"{Lobby}/Understood");
        player.Taps($"{SceneNames.Lobby_Bars}/Tournament/Play");
        player.Waits(SceneNames.Game, atMost: 20);
        player.Passes(5);
        var id = player.Get<TournamentCreation>().TournamentID;
        player.Dispose();

        player = _world.Player("Ada").Enters().StaysInLobby();
        Opens(player);
        player.Taps($"{SceneNames.Lobby_Bars}/Tournament/Play");
        player.Waits(SceneNames.Game, atMost: 20);
        Assert.Equal(0, player.Get<IPlayerGlobalData>().ChipsBalance);
        _world.Server.Accounts.Change(player.Id, account => account with { Chips = Stake });
        player.PlaysToTheEnd(Result);
        player.Passes(6);
        player.Taps($"{Result}/NewGame");
        player.Waits(SceneNames.Game, atMost: 20);
        Assert.Equal("0", player.Reads("Game/LocalScores/Total/Score"));
        player.PlaysToTheEnd(Result);
        Assert.Equal(2, _world.Server.Accounts.TournamentEntries.Of(id).Entries.Single().Matches);
    }

    [Fact]
    public void News_go_on_after_the_connection_was_lost()
    {
        var player = PlayerThere("Ada");
        player.Taps($"{Lobby}/Understood");
        var id = player.Get<TournamentCreation>().TournamentID;
        _world.Breaks();
        player.Passes(2 * 3600);
        Assert.NotEqual(id, player.Get<TournamentCreation>().TournamentID);
    }

    /// <summary>A player of level 5 who has come to the tournaments.</summary>
    private TestPlayer PlayerThere(string name, int chips = 10_000)
    {
        var player = _world.Player(name, account => account.OnLevel(5) with { Chips = chips }).Enters();
        Opens(player);
        return player;
    }

    private (TestPlayer Player, TournamentCollection Tournaments) AtFirstCard()
    {
        var player = PlayerThere("Ada");
        player.Taps($"{Lobby}/Understood");
        var tournaments = player.Get<TournamentCollection>(Lobby);
        tournaments.CurrentTable = 0;
        player.Passes(1);
        return (player, tournaments);
    }

    private static void Opens(TestPlayer player)
    {
        player.OpensEvent("Tournaments/Enter", Lobby);
        player.Passes(1);
    }
}

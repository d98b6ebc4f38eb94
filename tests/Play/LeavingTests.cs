using GameLogic;
using Protocol.Realtime;

namespace Play;

/// <summary>Two players at one table: what they read there, and the ways out.</summary>
public sealed class LeavingTests : IDisposable
{
    private const string Popup = SceneNames.Popup_LeaveGame;

    private readonly World _world = new(options: options => options with { ComputerJoinsAfter = null });

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_player_watches_the_scores_thinks_of_leaving_stays_and_leaves_later()
    {
        var (player, opponent) = SitDown();
        player.Sees("3000 to go");
        Assert.Equal(opponent.Reads("Game/LocalPlayer/Name"), player.Reads("Game/Opponent/Name"));
        for (var turn = 0; turn < 4; turn++)
        {
            PlaysTurn(turn % 2 == 0 ? player : opponent);
            Assert.Equal(Totals(player, "LocalScores", "OpponentScores"), Totals(opponent, "OpponentScores", "LocalScores"));
        }

        player.Presses(Key.Escape);
        player.Sees("Leave the duel?");
        Assert.Equal("100", player.Reads($"{Popup}/Bet"));
        player.Passes(0.5);
        player.Presses(Key.Escape);
        player.Leaves(Popup);
        PlaysTurn(player);

        player.Taps("Game/Leave");
        player.Taps($"{Popup}/Stay");
        player.Leaves(Popup);
        PlaysTurn(opponent);
        Assert.Equal(Totals(player, "LocalScores", "OpponentScores"), Totals(opponent, "OpponentScores", "LocalScores"));

        player.Taps("Game/Leave");
        player.Passes(0.5);
        player.Taps($"{Popup}/Leave");
        player.Waits(SceneNames.Lobby_Main);
        player.Passes(1);
        Assert.False(player.Game.Scenes.IsLoaded(Popup));
        Assert.False(player.Get<RealtimeClient>().InRoom);
    }

    [Fact]
    public void An_opponent_who_drops_out_is_marked_until_he_is_back()
    {
        var (player, opponent) = SitDown();
        Assert.False(player.IsSeen("Game/Opponent/Offline"));
        opponent.Dispose();
        player.Passes(2);
        Assert.True(player.IsSeen("Game/Opponent/Offline"));
        Assert.False(player.IsSeen("Game/LocalPlayer/Offline"));
    }

    [Fact]
    public void Who_closes_the_window_finds_his_match_again_when_he_looks_for_such_a_game()
    {
        // All that Anna has lies on the table.
        var (player, opponent) = _world.Player("Anna", account => account with { Chips = Duels.Stake }).Meets(_world.Player("Boris"));
        var begins = player.Get<GameModel>(SceneNames.Game).IsLocalPlayerActive();
        PlaysTurn(begins ? player : opponent);
        PlaysTurn(begins ? opponent : player);
        var totals = Totals(player, "LocalScores", "OpponentScores");
        player.Dispose();
        opponent.Passes(1);

        player = _world.Player("Anna").Enters().StaysInLobby();
        player.Taps("Lobby_Main/Play");
        player.Taps($"{SceneNames.SelectGameScene}/Duel/Tables/Next");
        player.Taps($"{SceneNames.SelectGameScene}/[Table] Duel : {Duels.Stake}/Play");
        player.BeginsDuel();
        Assert.Equal(opponent.Reads("Game/LocalPlayer/Name"), player.Reads("Game/Opponent/Name"));
        Assert.Equal(totals, Totals(player, "LocalScores", "OpponentScores"));
        player.Sees($"{3000 - int.Parse(totals.Item1)} to go");
        Assert.False(opponent.IsSeen("Game/Opponent/Offline"));
        PlaysTurn(begins ? player : opponent);
        PlaysTurn(begins ? opponent : player);
        Assert.Equal(Totals(player, "LocalScores", "OpponentScores"), Totals(opponent, "OpponentScores", "LocalScores"));
    }

    [Fact]
    public void Who_closes_the_window_finds_his_match_again_though_another_table_is_offered()
    {
        var (player, opponent) = _world.Player("Anna").Meets(_world.Player("Boris"));
        var begins = player.Get<GameModel>(SceneNames.Game).IsLocalPlayerActive();
        PlaysTurn(begins ? player : opponent);
        PlaysTurn(begins ? opponent : player);
        var totals = Totals(player, "LocalScores", "OpponentScores");
        player.Dispose();
        opponent.Passes(1);

        player = _world.Player("Anna", account => account.OnLevel(9) with { Chips = 5000 }).Enters().StaysInLobby();
        player.Taps("Lobby_Main/Play");
        player.Taps($"{SceneNames.SelectGameScene}/[Table] Duel : 1000/Play");
        player.Waits(SceneNames.Game, atMost: 3);
        player.Passes(1);
        Assert.Equal(totals, Totals(player, "LocalScores", "OpponentScores"));
        Assert.Equal(5000, player.Get<IPlayerGlobalData>().ChipsBalance);
        player.Sees($"{Duels.Prize}");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_closes_the_window_in_the_first_turn_is_at_the_table_again_at_once(bool hasRolled)
    {
        var (player, opponent) = _world.Player("Anna").Meets(_world.Player("Boris"));
        if (!player.Get<GameModel>(SceneNames.Game).IsLocalPlayerActive())
            (player, opponent) = (opponent, player);
        var name = player.Reads("Game/LocalPlayer/Name") == "Player 1001" ? "Anna" : "Boris";
        if (hasRolled)
        {
            player.Taps("Game/Roll");
            player.Passes(2);
        }
        player.Dispose();
        opponent.Passes(1);

        player = _world.Player(name).Enters();
        player.Taps($"{SceneNames.SystemMessage}/Green");
        player.Waits(SceneNames.Game, atMost: 3);
        player.Passes(1);
        Assert.Equal(opponent.Reads("Game/LocalPlayer/Name"), player.Reads("Game/Opponent/Name"));
        PlaysTurn(player);
        PlaysTurn(opponent);
        Assert.Equal(Totals(player, "LocalScores", "OpponentScores"), Totals(opponent, "OpponentScores", "LocalScores"));
    }

    [Fact]
    public void Who_comes_back_to_a_new_turn_rolls_with_his_first_click()
    {
        var (player, opponent) = SitDown();
        var name = player.Reads("Game/LocalPlayer/Name") == "Player 1001" ? "Anna" : "Boris";
        player.Taps("Game/Roll");
        player.Passes(2);
        player.Dispose();
        PlaysTurn(opponent);

        player = _world.Player(name).Enters();
        player.Taps($"{SceneNames.SystemMessage}/Green");
        player.Waits(SceneNames.Game, atMost: 3);
        player.Passes(1);
        var model = player.Get<GameModel>(SceneNames.Game);
        Assert.Equal(GameModelState.StartRound, model.State);
        player.Taps("Game/Roll");
        player.Passes(2);
        Assert.NotEqual(GameModelState.StartRound, model.State);
    }

    [Fact]
    public void Whose_match_ends_while_he_still_thinks_of_going_back_is_told_so_in_the_lobby()
    {
        var (player, opponent) = _world.Player("Anna").Meets(_world.Player("Boris"));
        player.Dispose();
        opponent.Passes(1);

        player = _world.Player("Anna").Enters();
        player.Sees("Your game isn’t over yet");
        opponent.Taps("Game/Leave");
        opponent.Taps($"{Popup}/Leave");
        opponent.Waits(SceneNames.Lobby_Main);
        player.Taps($"{SceneNames.SystemMessage}/Green");
        player.Sees("the prize is yours");
        player.Taps($"{SceneNames.SystemMessage}/Green");
        player.ChoosesDuel();
        player.Waits(SceneNames.FindOpponent);
    }

    [Fact]
    public void Who_hears_of_his_match_before_the_way_there_is_shown_still_sees_whom_he_plays()
    {
        var (player, opponent) = _world.Player("Anna").Meets(_world.Player("Boris"));
        player.Dispose();
        opponent.Passes(1);

        player = _world.Player("Anna").Enters().StaysInLobby();
        var scenes = player.Get<SceneTransitionController>();
        player.ChoosesDuel();
        for (var end = player.Now + 5; !(scenes.IsInSight(SceneNames.FindOpponent) && player.Game.Scenes.IsLoaded(SceneNames.FindOpponent)) && player.Now < end;)
            player.Passes(World.Step);
        player.Game.Run(() =>
        {
            player.Get<ApplicationState>().IsGameRunning = true;
            player.Get<Signals>().Fire<GameInProgressSignal>();
        });
        player.Waits(SceneNames.Game, atMost: 3);
        player.Passes(1);
        Assert.Equal(opponent.Reads("Game/LocalPlayer/Name"), player.Reads("Game/Opponent/Name"));
    }

    [Fact]
    public void A_match_that_is_over_is_nothing_to_come_back_to()
    {
        var (player, opponent) = _world.Player("Anna").Meets(_world.Player("Boris"));
        opponent.Taps("Game/Leave");
        opponent.Taps($"{Popup}/Leave");
        player.Waits(SceneNames.GameOver_DuelGame, atMost: 20);
        player.Dispose();
        opponent.Passes(1);

        player = _world.Player("Anna").Enters();
        player.ChoosesDuel();
        player.Waits(SceneNames.FindOpponent);
        player.Sees("searching...");
        opponent.ChoosesDuel();
        player.BeginsDuel();
        opponent.BeginsDuel();
    }

    /// <summary>The guest and who signs in play in the same window.</summary>
    [Fact]
    public void Who_comes_back_finds_his_match_though_another_account_has_played_since()
    {
        var (player, opponent) = _world.Player("Anna").Meets(_world.Player("Boris"));
        player.Get<Prefs>().Set(PersistentStorageKeys.LastGameRoom, "a room of another account");
        player.Dispose();
        opponent.Passes(1);

        player = _world.Player("Anna").Enters();
        player.Taps($"{SceneNames.SystemMessage}/Green");
        player.Waits(SceneNames.Game, atMost: 3);
        player.Passes(1);
        Assert.Equal(opponent.Reads("Game/LocalPlayer/Name"), player.Reads("Game/Opponent/Name"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("a room of long ago")]
    public void Who_has_forgotten_his_room_gets_another_game(string room)
    {
        var (player, opponent) = _world.Player("Anna").Meets(_world.Player("Boris"));
        player.Dispose();
        opponent.Passes(1);

        player = _world.Player("Anna").Enters().StaysInLobby();
        player.Get<Prefs>().Set(PersistentStorageKeys.LastGameRoom, room);
        player.ChoosesDuel();
        if (room.Length > 0)
        {
            player.Sees("Please try again");
            player.Taps("System_Message/Green");
            player.Taps($"{SceneNames.SelectGameScene}/[Table] Duel : {Duels.Stake}/Play");
        }
        player.Waits(SceneNames.FindOpponent);
    }

    private static (string, string) Totals(TestPlayer player, string first, string second)
    {
        player.Passes(2);
        return (player.Reads($"Game/{first}/Total/Score"), player.Reads($"Game/{second}/Total/Score"));
    }

    private static void PlaysTurn(TestPlayer player)
    {
        var model = player.Get<GameModel>(SceneNames.Game);
        while (!model.IsLocalPlayerActive())
            player.Passes(0.25);
        while (model.IsLocalPlayerActive())
            player.PlaysDuel(model);
    }

    /// <returns>First the one who begins.</returns>
    private (TestPlayer, TestPlayer) SitDown()
    {
        var (one, other) = _world.Player("Anna").Meets(_world.Player("Boris"));
        return one.Get<GameModel>(SceneNames.Game).IsLocalPlayerActive() ? (one, other) : (other, one);
    }
}

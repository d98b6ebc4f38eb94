using Components.ConnectionManagement;
using GameLogic;
using Protocol.Realtime;
using R3;

namespace Play;

/// <summary>Duels at the real table, against an opponent run by the real server.</summary>
public sealed class DuelTests : IDisposable
{
    private const string Result = SceneNames.GameOver_DuelGame;

    private readonly World _world = new(options: options => options with { ComputerJoinsAfter = TimeSpan.FromSeconds(4) });

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_player_duels_from_the_first_roll_to_the_way_home()
    {
        var player = _world.Player().Enters(SceneNames.Game);
        var chips = player.Get<IPlayerGlobalData>().ChipsBalance;
        var hasWon = PlaysToTheEnd(player);

        player.Taps($"{Result}/Continue");
        player.Waits(SceneNames.Lobby_Main);
        player.Passes(2);
        Assert.Equal(hasWon ? chips + Duels.Prize : chips, player.Get<IPlayerGlobalData>().ChipsBalance);
        Assert.False(player.Get<RealtimeClient>().InRoom);

        // The table is as good as new.
        player.ChoosesDuel();
        player.BeginsDuel();
        PlaysToTheEnd(player);
    }

    [Fact]
    public void The_table_says_what_a_die_lacks_and_what_a_power_die_does()
    {
        var player = _world.Player().Enters(SceneNames.Game);
        var model = player.Get<GameModel>(SceneNames.Game);
        while (!model.IsLocalPlayerActive() || model.State != GameModelState.Pick || model.IsRolling || model.Dice.All(die => die.IsFramed || die.IsUsed))
            player.PlaysDuel(model);
        player.Sees("Pick scoring dice");
        var useless = model.Dice.Index().First(die => die.Item is { IsFramed: false, IsUsed: false }).Index;

        player.Taps($"Game/Die{useless}/Touch");
        player.Sees("Dice marked “?” don’t score");
        player.Taps($"Game/Die{useless}/Touch");
        player.Sees("Pick scoring dice");

        player.Game.Input.PointerMove(player.Finds("Game/DoublePoints"));
        player.Sees("Doubles this turn’s points");
    }

    [Fact]
    public void The_table_says_that_a_power_die_has_served_and_asks_for_no_points_that_are_there()
    {
        var player = _world.Player().Enters(SceneNames.Game);
        var model = player.Get<GameModel>(SceneNames.Game);
        // Where all six dice have scored, the next roll is free anyway.
        while (model.IsCollectInteractive != CollectButtonState.CollectInteractable || model.IsAdditionalRollInteractive != PowerDiceButtonState.Interactive)
            player.PlaysDuel(model);
        player.Taps("Game/AdditionalRoll");
        player.Sees("Already used");
        player.Game.Input.PointerMove(player.Finds("Game/DoublePoints"));
        player.Sees("Doubles this turn’s points");

        player.Game.Input.PointerMove(player.Finds("Game/Roll"));
        player.Sees("Pick scoring dice");
        player.SeesNoMore("You need 300");
    }

    [Fact]
    public void Lost_connections_and_a_window_put_aside_change_no_score()
    {
        var player = _world.Player().Enters(SceneNames.Game);
        var troubles = new Queue<Action>(
        [
            // While dice are in the air, for a moment and for longer.
            _world.Breaks,
            () => GoesDark(player, seconds: 8),
            () => IsPutAside(player, seconds: 60),
            () => GoesDark(player, seconds: 3),
            () => IsPutAside(player, seconds: 2),
        ]);
        var wasRolling = false;
        PlaysToTheEnd(player, () =>
        {
            var isRolling = player.Get<GameModel>(SceneNames.Game).IsRolling;
            if (isRolling && !wasRolling && troubles.TryDequeue(out var trouble))
            {
                player.Passes(0.9);
                trouble();
            }
            wasRolling = isRolling;
        });
        Assert.Empty(troubles);
    }

    [Fact]
    public void A_lost_roll_waits_for_a_player_who_lost_his_connection()
    {
        var player = _world.Player().Enters(SceneNames.Game);
        var model = player.Get<GameModel>(SceneNames.Game);
        player.LosesRoll();
        var round = model.LocalPlayer.Scoreboard.CurrentRoundIndex;
        GoesDark(player, seconds: 12);

        player.Passes(1);
        Assert.Equal((GameModelState.Dobrix, round), (model.State, model.LocalPlayer.Scoreboard.CurrentRoundIndex));
        player.Taps("Game/AcceptLoss");
    }

    [Fact]
    public void No_turn_is_taken_away_before_its_clock_has_run_out_not_even_after_a_stall()
    {
        var player = _world.Player().Enters(SceneNames.Game);
        // It sets the simulation to what its own controls say.
        player.Game.Run(() => player.Get<SceneTransitionController>().Unload(SceneNames.Debugs));
        var (model, line) = (player.Get<GameModel>(SceneNames.Game), player.Get<RealtimeClient>().Simulation);
        while (model.IsLocalPlayerActive())
            player.PlaysDuel(model);
        (line.IsEnabled, line.IncomingLag) = (true, 6000);
        while (!model.IsLocalPlayerActive())
            player.Passes(0.1);
        line.IsEnabled = false;

        var shown = model.TurnTimer;
        for (; model.IsLocalPlayerActive(); player.Passes(0.1))
            shown = model.TurnTimer;
        Assert.InRange(shown, 0, 1);
    }

    [Fact]
    public void The_end_of_the_match_closes_the_question_whether_to_leave()
    {
        var (one, other) = _world.Player("one").Meets(_world.Player("other"));
        one.Taps("Game/Leave");
        one.Waits(SceneNames.Popup_LeaveGame);
        other.Taps("Game/Leave");
        other.Waits(SceneNames.Popup_LeaveGame);
        other.Passes(1);
        other.Taps("Game_Leave_Popup/Leave");
        other.Waits(SceneNames.Lobby_Main);

        one.Waits(Result, atMost: 90);
        one.Leaves(SceneNames.Popup_LeaveGame);
        one.Sees("Winner");
        one.Finds($"{Result}/Continue");
        one.Presses(Key.Enter);
        one.Waits(SceneNames.Lobby_Main);
    }

    /// <summary>Thousands of players may wait for the same server.</summary>
    [Fact]
    public void While_the_server_refuses_a_match_asks_for_it_once_a_second()
    {
        var player = _world.Player().Enters(SceneNames.Game);
        var tries = 0;
        using var counting = player.Get<INetworkStateAdapter>().StateObservable.Subscribe(state => tries += state.IsDisconnected() ? 1 : 0);
        GoesDark(player, 10);
        Assert.InRange(tries, 5, 15);
        player.Waits(SceneNames.Game);
    }

    private void GoesDark(TestPlayer player, double seconds)
    {
        _world.IsDown = true;
        _world.Breaks();
        player.Passes(seconds);
        _world.IsDown = false;
        player.Leaves(SceneNames.Reconnect, atMost: 30);
    }

    private static void IsPutAside(TestPlayer player, double seconds)
    {
        player.Minimises();
        player.Passes(seconds);
        player.Restores();
    }

    /// <returns>Whether he has won. What he saw at the end is what the server has counted.</returns>
    private bool PlaysToTheEnd(TestPlayer player, Action? meanwhile = null)
    {
        player.PlaysToTheEnd(Result, meanwhile);
        player.Passes(3);
        var model = player.Get<GameModel>(SceneNames.Game);
        var (own, other) = (model.LocalPlayer.Scoreboard.GetTotalScore(), model.Opponent.Scoreboard.GetTotalScore());
        if (own == other)
            player.Sees($"{own} each");
        else
            Assert.Equal([$"{own}", $"{other}"], new[] { "Player/Score", "Opponent/Score" }.Select(score => player.Reads($"{Result}/{score}")));
        // Of two equal scores the earlier one wins.
        var hasWon = own > other || (own == other && player.Texts().Any(text => text.StartsWith("Winner", StringComparison.Ordinal)));
        player.Sees(hasWon ? "Winner" : "Next time");
        return hasWon;
    }
}

using GameLogic;
using Protocol.Realtime;

namespace Play;

/// <summary>Duels at the real table, against an opponent run by the real server.</summary>
public sealed class DuelTests : IDisposable
{
    private const int Prize = 190;

    private readonly World _world = new(options: options => options with { ComputerJoinsAfter = TimeSpan.FromSeconds(4) });

    private bool _usesKeys;

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_player_duels_from_the_first_roll_to_the_way_home()
    {
        var player = SitsDown("player");
        var chips = player.Get<IPlayerGlobalData>().ChipsBalance;
        var hasWon = PlaysToTheEnd(player);

        player.Taps("System_Message/Green");
        player.Waits(SceneNames.Lobby_Main);
        player.Passes(2);
        Assert.Equal(hasWon ? chips + Prize : chips, player.Get<IPlayerGlobalData>().ChipsBalance);
        Assert.False(player.Get<RealtimeClient>().InRoom);

        // The table is as good as new.
        LooksForOpponent(player);
        Begins(player);
        PlaysToTheEnd(player);
    }

    [Fact]
    public void Lost_connections_and_a_window_put_aside_change_no_score()
    {
        // The keyboard is enough for a whole duel.
        _usesKeys = true;
        var player = SitsDown("player");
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
    public void The_end_of_the_match_closes_the_question_whether_to_leave()
    {
        var (one, other) = (SitsDown("one", isAlone: false), SitsDown("other", isAlone: false));
        foreach (var player in new[] { one, other })
            Begins(player);
        one.Taps("Game/Leave");
        one.Waits(SceneNames.Popup_LeaveGame);
        other.Taps("Game/Leave");
        other.Waits(SceneNames.Popup_LeaveGame);
        other.Passes(1);
        other.Taps("Game_Leave_Popup/Leave");
        other.Waits(SceneNames.Lobby_Main);

        one.Waits(SceneNames.SystemMessage, atMost: 90);
        one.Leaves(SceneNames.Popup_LeaveGame);
        one.Sees("Winner");
        one.Taps("System_Message/Green");
        one.Waits(SceneNames.Lobby_Main);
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
        var model = player.Get<GameModel>(SceneNames.Game);
        for (var end = _world.Now + 1500; !player.IsSeen("System_Message/Green") && _world.Now < end;)
        {
            Plays(player, model);
            meanwhile?.Invoke();
        }
        player.Waits(SceneNames.SystemMessage);
        var (own, other) = (model.LocalPlayer.Scoreboard.GetTotalScore(), model.Opponent.Scoreboard.GetTotalScore());
        Assert.All([own, other], score => Assert.Contains($"  {score}", player.Reads("System_Message/Message")));
        player.Sees(own > other ? "Winner" : "Next time");
        return own > other;
    }

    /// <summary>As long as it is his turn he takes what glows, and banks as soon as he may.</summary>
    private void Plays(TestPlayer player, GameModel model)
    {
        if (player.CanTap("Game/AcceptLoss"))
            Does(player, "AcceptLoss", Key.A);
        else if (!model.IsLocalPlayerActive() || model.IsRolling)
            player.Passes(0.25);
        else if (model.IsCollectInteractive == CollectButtonState.CollectInteractible)
            Does(player, "Bank", Key.B);
        else if (model.State == GameModelState.Pick && !model.Desk.GetCurrentRow()!.IsValid)
            PicksWhatGlows(player, model);
        else if (model.State is GameModelState.StartRound or GameModelState.Pick or GameModelState.Client_FreeRoll)
            Does(player, "Roll", Key.R);
        else
            player.Passes(0.25);
    }

    private void Does(TestPlayer player, string control, Key key)
    {
        if (_usesKeys)
            player.Presses(key);
        else
            player.Taps($"Game/{control}");
    }

    private void PicksWhatGlows(TestPlayer player, GameModel model)
    {
        player.Passes(1);
        foreach (var index in model.Dice.Index().Where(die => die.Item is { IsFramed: true, IsUsed: false }).Select(die => die.Index).ToArray())
            Does(player, $"Die{index}/Touch", Key.D1 + index);
    }

    /// <param name="isAlone">The server finds him an opponent; otherwise somebody else will come.</param>
    private TestPlayer SitsDown(string name, bool isAlone = true)
    {
        var player = _world.Player(name);
        player.Taps("Lobby_Main/Play");
        player.Waits(SceneNames.FindOpponent);
        if (isAlone)
            Begins(player);
        return player;
    }

    private static void Begins(TestPlayer player) => player.Waits(SceneNames.Game, atMost: 60);
}

using Components.ConnectionManagement;
using Components.GameServices;
using GameLogic;
using Protocol;
using Protocol.Messages;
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

    private static (string, string) Totals(TestPlayer player, string first, string second)
    {
        player.Passes(2);
        return (player.Reads($"Game/{first}/Total/Score"), player.Reads($"Game/{second}/Total/Score"));
    }

    /// <summary>Rolls once, takes what glows, and banks or rolls on until the turn is over.</summary>
    private static void PlaysTurn(TestPlayer player)
    {
        var model = player.Get<GameModel>(SceneNames.Game);
        while (!model.IsLocalPlayerActive())
            player.Passes(0.25);
        while (model.IsLocalPlayerActive())
        {
            if (player.CanTap("Game/AcceptLoss"))
                player.Taps("Game/AcceptLoss");
            else if (model.IsRolling || model.State is not (GameModelState.StartRound or GameModelState.Pick or GameModelState.Client_FreeRoll))
                player.Passes(0.25);
            else if (model.IsCollectInteractive == CollectButtonState.CollectInteractible)
                player.Taps("Game/Bank");
            else if (model.State == GameModelState.Pick && !model.Desk.GetCurrentRow()!.IsValid)
                PicksWhatGlows(player, model);
            else
                player.Taps("Game/Roll");
        }
    }

    private static void PicksWhatGlows(TestPlayer player, GameModel model)
    {
        player.Passes(1.2);
        foreach (var index in model.Dice.Index().Where(die => die.Item is { IsFramed: true, IsUsed: false }).Select(die => die.Index).ToArray())
            player.Taps($"Game/Die{index}/Touch");
    }

    /// <summary>What the search for an opponent does until its screens are there.</summary>
    /// <returns>First the one who begins.</returns>
    private (TestPlayer, TestPlayer) SitDown()
    {
        TestPlayer[] players = [_world.Player("Anna"), _world.Player("Boris")];
        foreach (var player in players)
        {
            player.WithLobby().Waits(SceneNames.Lobby_Main);
            var (director, signals, line) = (player.Get<SceneTransitionController>(), player.Get<Signals>(), player.Get<RealtimeClient>());
            player.Game.Run(() =>
            {
                director.LoadAndDeactivate(SceneNames.Game, immediately: true);
                signals.On<CreateOrJoinRandomRoomSignal>(signal =>
                {
                    var stake = new Table { ["C0"] = 100, ["C1"] = false };
                    if (signal.Create)
                        line.CreateRoom(new RoomOptions { MaxPlayers = 2, CustomProperties = stake, Plugins = ["dobrix"] });
                    else
                        line.JoinRandomRoom(stake, 2);
                });
            });
            player.Passes(0.5);
            player.Game.Run(player.Get<IConnectionTasks>().CreateOrJoinRoom);
            player.Passes(1);
        }
        foreach (var player in players)
            player.Game.Run(() => player.Get<IntermediatePlayersInfo>().Local.SetReady(true, sendToServer: true));
        _world.Passes(1);
        foreach (var player in players)
        {
            player.Game.Run(() => player.Get<SceneTransitionController>().SetActiveScenes(SceneNames.Game));
            player.Waits(SceneNames.Game);
        }
        return players[0].Get<GameModel>(SceneNames.Game).IsLocalPlayerActive() ? (players[0], players[1]) : (players[1], players[0]);
    }
}

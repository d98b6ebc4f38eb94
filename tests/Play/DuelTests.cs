using GameLogic;
using Protocol.Realtime;

namespace Play;

/// <summary>Duels at the real table, against an opponent run by the real server.</summary>
public sealed class DuelTests : IDisposable
{
    private readonly World _world = new(options: options => options with { ComputerJoinsAfter = TimeSpan.FromSeconds(4) });

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_player_duels_from_the_first_roll_to_the_way_home()
    {
        var player = SitsDown();
        var model = player.Get<GameModel>(SceneNames.Game);
        var chips = player.Get<IPlayerGlobalData>().ChipsBalance;
        for (var end = _world.Now + 1500; !player.IsSeen("System_Message/Green") && _world.Now < end;)
            Plays(player, model);

        player.Waits(SceneNames.SystemMessage);
        var (own, other) = (model.LocalPlayer.Scoreboard.GetTotalScore(), model.Opponent.Scoreboard.GetTotalScore());
        Assert.All([own, other], score => Assert.Contains($"  {score}", player.Reads("System_Message/Message")));
        player.Sees(own > other ? "Winner" : "Next time");
        player.Taps("System_Message/Green");
        player.Waits(SceneNames.Lobby_Main);
        player.Passes(2);
        Assert.Equal(own > other ? chips + 190 : chips, player.Get<IPlayerGlobalData>().ChipsBalance);
        Assert.False(player.Get<RealtimeClient>().InRoom);
    }

    /// <summary>As long as it is his turn he takes what glows, and banks as soon as he may.</summary>
    private static void Plays(TestPlayer player, GameModel model)
    {
        if (player.CanTap("Game/AcceptLoss"))
            player.Taps("Game/AcceptLoss");
        else if (!model.IsLocalPlayerActive() || model.IsRolling)
            player.Passes(0.25);
        else if (model.IsCollectInteractive == CollectButtonState.CollectInteractible)
            player.Taps("Game/Bank");
        else if (model.State == GameModelState.Pick && !model.Desk.GetCurrentRow()!.IsValid)
            PicksWhatGlows(player, model);
        else if (model.State is GameModelState.StartRound or GameModelState.Pick or GameModelState.Client_FreeRoll)
            player.Taps("Game/Roll");
        else
            player.Passes(0.25);
    }

    private static void PicksWhatGlows(TestPlayer player, GameModel model)
    {
        player.Passes(1);
        foreach (var index in model.Dice.Index().Where(die => die.Item is { IsFramed: true, IsUsed: false }).Select(die => die.Index).ToArray())
            player.Taps($"Game/Die{index}/Touch");
    }

    private TestPlayer SitsDown()
    {
        var player = _world.Player("player");
        player.Taps("Lobby_Main/Play");
        player.Waits(SceneNames.Game, atMost: 60);
        return player;
    }
}

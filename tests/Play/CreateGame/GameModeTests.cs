using Server.Accounts;

namespace Play.CreateGame;

/// <summary>The screen that offers each kind of match. No control leads there.</summary>
public sealed class GameModeTests : IDisposable
{
    private const string Modes = SceneNames.GameModeSelection;

    private readonly World _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Each_kind_of_match_is_chosen_from_one_screen()
    {
        var player = _world.Player("player");
        player.Waits(SceneNames.Lobby_Main);
        _world.Changes(player, account => account with { Level = 5 });
        player.Passes(8);

        foreach (var (mode, scene, sign) in new[]
        {
            ("Singleplayer", SceneNames.SelectGameScene, "2300 pts"),
            ("Multiplayer", SceneNames.SelectGameScene, "League stars"),
            ("Tournament", SceneNames.TournamentGame, "Prize pool"),
        })
        {
            player.Game.Run(() => player.Get<SceneTransitionController>().MakeTransition(Modes, SceneNames.Lobby_Main));
            player.Waits(Modes);
            player.Taps($"{Modes}/Head/Info");
            player.Passes(0.5);
            player.Presses(Key.Escape);
            player.Passes(0.5);
            player.Picture($"mode-{mode}.png");
            player.Taps($"{Modes}/{mode}");
            player.Waits(scene);
            player.Sees(sign);
            player.Passes(1);
            for (var i = 0; i < 3 && !player.Get<SceneTransitionController>().IsActive(SceneNames.Lobby_Main); i++)
            {
                player.Presses(Key.Escape);
                player.Passes(2);
            }
        }

        player.Game.Run(() => player.Get<SceneTransitionController>().MakeTransition(Modes, SceneNames.Lobby_Main));
        player.Waits(Modes);
        player.Presses(Key.Escape);
        player.Finds("Lobby_Main/Play");
        Assert.Equal([Core.ExecutionContext.Lobby], player.Get<IContextManager>().ActiveContexts);
    }
}

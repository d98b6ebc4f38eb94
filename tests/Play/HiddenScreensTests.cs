#if DEBUG
namespace Play;

/// <summary>Screens to which only the developers' panel leads. They are played like all others.</summary>
public sealed class HiddenScreensTests : IDisposable
{
    private const string Modes = SceneNames.GameModeSelection;

    private readonly World _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Each_kind_of_match_is_chosen_from_one_screen()
    {
        var player = _world.Player(account: account => account.OnLevel(5)).Enters();
        foreach (var (mode, scene, sign) in new[]
        {
            ("Singleplayer", SceneNames.SelectGameScene, "2300 pts"),
            ("Multiplayer", SceneNames.SelectGameScene, "League stars"),
            ("Tournament", SceneNames.TournamentGame, "Prize pool"),
        })
        {
            OpensByPanel(player, "Modes");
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

        OpensByPanel(player, "Modes");
        player.Waits(Modes);
        player.Presses(Key.Escape);
        player.Finds("Lobby_Main/Play");
        Assert.Equal([Core.ExecutionContext.Lobby], player.Get<IContextManager>().ActiveContexts);
    }

    [Fact]
    public void News_of_the_tables_are_told_at_the_tables_each_time()
    {
        var player = _world.Player();
        player.Finds("Lobby_Main/Play");
        OpensByPanel(player, "News");
        player.Passes(1);
        Assert.False(player.Get<SceneTransitionController>().IsInSight(SceneNames.RedesignPopup));
        player.Presses(Key.F12);

        player.Taps("Lobby_Main/Play");
        player.Waits(SceneNames.SelectGameScene);
        player.Passes(2);
        for (var i = 0; i < 2; i++)
        {
            OpensByPanel(player, "News");
            player.Taps($"{SceneNames.RedesignPopup}/Close");
            player.Leaves(SceneNames.RedesignPopup);
        }
    }

    [Fact]
    public void The_menu_over_a_match_leads_back_to_it()
    {
        var player = _world.Player().Enters(SceneNames.Game);
        foreach (var close in new Action[] { () => player.Taps("Game_Menu/Resume"), () => player.Presses(Key.Escape), () => player.Taps("Game_Menu/NewGame") })
        {
            OpensByPanel(player, "Menu");
            player.Finds("Game_Menu/Resume");
            close();
            player.Leaves(SceneNames.Game_Menu);
            player.Passes(1);
        }
        player.PlaysToTheEnd();
        player.Waits(SceneNames.GameOver_DuelGame);
    }

    private static void OpensByPanel(TestPlayer player, string button)
    {
        player.Presses(Key.F12);
        player.Taps($"{SceneNames.Debugs}/{button}");
    }
}
#endif

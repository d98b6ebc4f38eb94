using Client.Tests.Components;
using Protocol.Messages;

namespace Client.Tests.Core;

public sealed class LogTests
{
    [Fact]
    public void At_its_lowest_level_the_log_tells_the_road_of_a_tap()
    {
        using var client = new WholeClient();
        client.Run(() => client.Director.SetActiveScenes(SceneNames.Lobby_Main));
        client.Passes(1);
        var lines = new List<string>();
        client.Game.Log.Written += line => lines.Add(line.Text);
        client.Game.Log.Level = LogLevel.Debug;

        client.Taps(SceneNames.Lobby_Bars, "Settings");
        client.Presses(Key.Escape);

        Assert.Equal(
        [
            "Press on Lobby_Bars/Canvas/TopBar/Content/Settings",
            "Components.Lobby.SettingsSignal",
            "Core.HardwareBackPressSignal",
            "Core.ExitSettingsSignal",
        ], lines);
    }

    [Fact]
    public void What_the_lobby_hears_of_its_player_is_no_fault_to_report()
    {
        using var client = new WholeClient();
        client.Run(() => client.Director.SetActiveScenes(SceneNames.Lobby_Main));
        client.Passes(1);
        var lines = new List<string>();
        client.Game.Log.Written += line => lines.Add(line.Text);

        client.Hears(ServerEvent.Of(News.Player));

        Assert.DoesNotContain(lines, line => line.Contains("runs only in"));
    }

    [Fact]
    public void No_scene_has_hooks_that_nobody_calls()
    {
        using var client = new WholeClient();
        var lines = new List<string>();
        client.Game.Log.Written += line => lines.Add(line.Text);
        foreach (var scene in client.Game.Scenes.Known)
        {
            client.Run(() => client.Game.Scenes.Load(scene));
            client.Game.Frame(WholeClient.Step);
        }

        Assert.DoesNotContain(lines, line => line.Contains("nobody calls"));
    }
}

/*
 * Tests the client as a whole, each time with a fresh TestClient: which scenes and contexts are
 * there after the start, which signals the root scene passes on when the program pauses, goes back
 * or quits, and that an idle frame allocates no memory.
 */
namespace Client.Tests.Core;

public class StartTests
{
    [Fact]
    public void The_client_starts_with_the_login_screen_and_has_two_more_scenes_ready()
    {
        using var client = new TestClient();

        Assert.True(client.IsSeen(SceneNames.LoginScreen));
        Assert.True(client.IsSeen(SceneNames.Lobby_Background));
        Assert.False(client.IsSeen(SceneNames.SystemMessage));
        // Debugs is taken out of the comparison, so it may be active or not.
        Assert.Equal([SceneNames.Lobby_Background, SceneNames.LoginScreen], client.Director.GetActiveScenes.Except([SceneNames.Debugs]));
        Assert.True(client.Game.Scenes.IsLoaded(SceneNames.Reconnect));
        Assert.False(client.Game.Scenes.IsLoaded(BootScene.Boot));
        Assert.Equal([ExecutionContext.LoginScreen], client.Contexts.ActiveContexts);
    }

    [Fact]
    public void What_happens_to_the_program_reaches_whoever_wants_to_know()
    {
        using var client = new TestClient();
        var heard = new List<string>();
        var signals = client.Game.Scenes.Get(SceneNames.Root)!.Container.Signals;
        signals.On<AppPauseSignal>(signal => heard.Add(signal.pause ? "pause" : "resume"));
        // The second handler sees what the first one set, so handlers must run in the order they
        // were added and share one signal object.
        signals.On<HardwareBackPressSignal>(signal => signal.DidHandle = true);
        signals.On<HardwareBackPressSignal>(signal => heard.Add($"back {signal.DidHandle}"));
        signals.On<AppQuitSignal>(_ => heard.Add("quit"));

        client.Run(() => client.Game.App.Pause(true));
        client.Run(() => client.Game.App.Pause(false));
        client.Game.Input.KeyDown(Key.Escape);
        client.Frame();
        // Disposed by hand so that the quit signal comes before the check below.
        client.Game.Dispose();

        Assert.Equal(["pause", "resume", "back True", "quit"], heard);
    }

    [Fact]
    public void A_frame_in_which_nothing_happens_allocates_nothing()
    {
        using var client = new TestClient();
        // Two seconds let the work of starting up finish, so that it is not counted.
        client.Passes(2);

        // The counter covers the current thread only. The frames are run on the game directly,
        // which keeps the test client's own work out of the count.
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 30; i++)
            client.Game.Frame(TestClient.Step);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}

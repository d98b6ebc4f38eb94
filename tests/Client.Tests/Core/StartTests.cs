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
        Assert.Equal([SceneNames.Lobby_Background, SceneNames.LoginScreen], client.Director.GetActiveScenes);
        Assert.True(client.Game.Scenes.IsLoaded(SceneNames.Reconnect));
        Assert.False(client.Game.Scenes.IsLoaded(BootScene.Boot));
        Assert.Equal([ExecutionContext.LoginScreen], client.Contexts.ActiveContexts);
    }
}

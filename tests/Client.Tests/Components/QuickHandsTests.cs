namespace Client.Tests.Components;

public class QuickHandsTests
{
    /// <summary>Whatever is opened, closed and replaced in whatever frame: the last wish for each scene holds in the end, and nothing else is left on screen.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void Scenes_end_in_one_clean_state_however_fast_they_are_switched(int seed)
    {
        using var client = new WholeClient();
        var chance = new Random(seed);
        // The lobby shows others itself, and these are shown by others.
        var scenes = client.Screens.Except([SceneNames.Lobby_Main, SceneNames.Lobby_Bars, SceneNames.Game_Tutorial]).ToArray();
        var wished = scenes.ToDictionary(scene => scene, client.Director.IsActive);

        for (var i = 0; i < 300; i++)
        {
            var scene = scenes[chance.Next(scenes.Length)];
            var show = wished[scene] = chance.Next(2) == 0;
            if (scene == SceneNames.SystemMessage && show)
                client.Fire(chance.Next(2) == 0 ? SystemMessageConfigurationSignal.LeaveMatch : SystemMessageConfigurationSignal.Warning);
            else if (show)
                client.Run(() => client.Director.LoadAndActivate(scene));
            else
                client.Run(() => client.Director.Deactivate(scene, chance.Next(4) == 0));
            for (var frames = chance.Next(4); frames > 0; frames--)
                client.Frame();
        }
        client.Passes(1);

        foreach (var (scene, isShown) in wished)
        {
            Assert.True(isShown == client.Director.IsActive(scene), scene);
            Assert.Equal(isShown, client.Sees(scene));
        }
        client.Run(() => client.Director.SetActiveScenes(SceneNames.LoginScreen));
        client.Passes(1);
        client.Taps(SceneNames.LoginScreen, "Guest");
    }
}

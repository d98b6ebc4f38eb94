using Components.Tutorials;

namespace Client.Tests.Components.Tutorials;

public sealed class TutorialRunTests : IDisposable
{
    private readonly WholeClient _client = new();

    public void Dispose() => _client.Dispose();

    [Fact]
    public void A_thing_that_isnt_on_the_screen_blocks_nobody()
    {
        Assert.True(Runs(TutorialKeys.SelectGame));
        Assert.False(Runs("play game tutorial"));
        _client.Taps(SceneNames.LoginScreen, "Guest");
    }

    [Fact]
    public void A_path_of_names_passes_over_those_that_lead_nowhere()
    {
        var root = new Node("Root");
        var inner = root.Child("Card").Child("Play");
        Assert.Same(inner, root.GetObjectInHierarchy("Card/Nothing/Play"));
        Assert.Same(root, root.GetObjectInHierarchy(""));
    }

    /// <returns>Whether it ran to its end.</returns>
    private bool Runs(string tutorial)
    {
        _client.Game.Prefs.Set(string.Format(PersistentStorageKeys.TutorialLeft, tutorial), 0);
        var run = _client.Run(() => _client.Get<RunTutorialCommand>(SceneNames.Root).Execute((tutorial, true), CancellationToken.None));
        _client.Passes(2);
        Assert.False(_client.Get<ApplicationState>(SceneNames.Root).IsTutorialRunning);
        return run.IsCompletedSuccessfully && run.Result;
    }
}

using Client.Tests.Components;

namespace Client.Tests.Core.Popups;

public sealed class PopupTests : IDisposable
{
    private const string Popup = SceneNames.RankingPopup;

    private readonly WholeClient _client = new();

    public void Dispose() => _client.Dispose();

    [Fact]
    public void Shown_by_its_scene_it_closes_by_cross_escape_and_a_tap_beside_it()
    {
        foreach (var close in new[] { () => _client.Taps(Popup, "Close"), () => _client.Presses(Key.Escape), () => _client.TapsAt(new Vector2(0, 900)) })
        {
            Opens();
            _client.TapsAt(Vector2.Zero);
            _client.Passes(0.5);
            Assert.True(_client.Sees(Popup));

            close();
            _client.Passes(0.5);
            Assert.False(_client.Game.Scenes.IsLoaded(Popup));
            Assert.True(_client.Sees(SceneNames.LoginScreen));
        }
    }

    [Fact]
    public void Run_by_somebody_who_waits_it_shows_itself_and_is_gone_when_it_ends()
    {
        _client.Run(() => _client.Game.Scenes.Load(Popup));
        _client.Passes(0.1);
        var sequence = _client.Get<IResourceProvider<IRankingPopupSequence>>().Get();
        var end = _client.Run(() => sequence.Execute(default));
        _client.Passes(0.5);
        Assert.True(_client.Sees(Popup));
        Assert.False(end.IsCompleted);

        _client.Presses(Key.Escape);
        _client.Passes(0.2);
        Assert.True(end.IsCompletedSuccessfully);
        Assert.False(_client.Game.Scenes.IsLoaded(Popup));
    }

    [Fact]
    public void Hidden_by_somebody_else_it_goes_unless_it_is_opened_anew_meanwhile()
    {
        Opens();
        _client.Run(() => _client.Director.Deactivate(Popup, false));
        _client.Passes(0.5);
        Assert.False(_client.Game.Scenes.IsLoaded(Popup));

        Opens();
        _client.Run(() => _client.Director.Deactivate(Popup, false));
        _client.Passes(0.1);
        Opens();
        Assert.True(_client.Sees(Popup));
        _client.Presses(Key.Escape);
        _client.Passes(0.5);
        Assert.False(_client.Game.Scenes.IsLoaded(Popup));
    }

    /// <summary>A quick player knows what he wants before the popup has come to rest.</summary>
    [Fact]
    public void What_escape_closes_it_closes_while_it_still_appears()
    {
        var closing = _client.Screens.Where(popup => Closes(popup, seconds: 1)).ToArray();
        Assert.True(closing.Length > 10);
        Assert.DoesNotContain(closing, popup => !Closes(popup, seconds: 0.05));
    }

    /// <param name="seconds">From its appearance to the key.</param>
    private bool Closes(string popup, double seconds)
    {
        _client.Run(() => _client.Director.LoadAndActivate(popup));
        for (var i = 0; i < 60 && !_client.Sees(popup); i++)
            _client.Frame();
        _client.Passes(seconds);
        var wasSeen = _client.Sees(popup) && _client.Game.Scenes.Root(popup)!.Below<Canvas>().Any(canvas => canvas.Layer == Layers.Popups);
        _client.Game.Input.KeyDown(Key.Escape);
        _client.Passes(1.5);
        var isGone = wasSeen && !_client.Sees(popup);
        _client.Run(() => _client.Director.SetActiveScenes(SceneNames.LoginScreen));
        _client.Passes(0.5);
        return isGone;
    }

    private void Opens()
    {
        _client.Run(() => _client.Director.LoadAndActivate(Popup));
        _client.Passes(0.5);
    }
}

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
        // Somebody else wants it, too.
        var same = _client.Run(() => sequence.Execute(default));
        Assert.False(end.IsCompleted || same.IsCompleted);

        _client.Presses(Key.Escape);
        _client.Passes(0.2);
        Assert.True(end.IsCompletedSuccessfully && same.IsCompletedSuccessfully);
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
        var quick = new List<string>();
        var slow = new List<string>();
        foreach (var popup in _client.Screens)
        {
            _client.Run(() => _client.Director.LoadAndActivate(popup));
            for (var i = 0; i < 60 && !_client.Sees(popup); i++)
                _client.Frame();
            if (_client.Sees(popup) && _client.Game.Scenes.Root(popup)!.Below<Canvas>().Any(canvas => canvas.Layer == Layers.Popups))
                (CloseByEscape(popup) ? quick : CloseByEscape(popup) ? slow : []).Add(popup);
            _client.Run(() => _client.Director.SetActiveScenes(SceneNames.LoginScreen));
            _client.Passes(0.3);
        }
        Assert.Empty(slow);
        Assert.True(quick.Count > 10);
    }

    /// <summary>From the first frame of whatever comes over a screen, nobody hits what lies below where he won't hit it later either.</summary>
    [Fact]
    public void What_lies_below_a_popup_is_out_of_reach_from_the_first_frame_on()
    {
        var reached = new List<string>();
        var covering = 0;
        Vector2[] places = [new(-500, 0), new(500, 300), new(0, -800), new(-300, 700)];
        foreach (var popup in _client.Screens)
        {
            var early = places.ToDictionary(place => place, _ => "");
            _client.Run(() => _client.Director.LoadAndActivate(popup));
            for (var frame = 0; frame < 60; frame++)
            {
                _client.Frame();
                if (_client.Game.Scenes.Root(popup)?.Below<Canvas>().Any(canvas => canvas is { Shown: true, Layer: Layers.Popups or Layers.Messages }) == true)
                    foreach (var place in places.Where(place => Hit(place) != popup && early[place].Length == 0))
                        early[place] = $"{popup}: {Hit(place)} in frame {frame}";
            }
            var covered = places.Where(place => Hit(place) == popup).ToList();
            covering += covered.Count > 0 ? 1 : 0;
            reached.AddRange(covered.Select(place => early[place]).Where(what => what.Length > 0));
            _client.Run(() => _client.Director.SetActiveScenes(SceneNames.LoginScreen));
            _client.Passes(0.3);
        }
        Assert.Equal("", string.Join(" | ", reached));
        Assert.True(covering > 20);

        string Hit(Vector2 place) => _client.Run(() => _client.Game.Input.HitTest(place)?.Path.Split('/')[0] ?? "");
    }

    private bool CloseByEscape(string popup)
    {
        _client.Game.Input.KeyDown(Key.Escape);
        _client.Passes(0.8);
        return !_client.Sees(popup);
    }

    private void Opens()
    {
        _client.Run(() => _client.Director.LoadAndActivate(Popup));
        _client.Passes(0.5);
    }
}

namespace Client.Tests.Core.SceneLoading;

public sealed class SceneActivityTests : IDisposable
{
    private readonly TestClient _client = new();
    private readonly List<string> _reports = [];
    private readonly Canvas _canvas;
    private readonly Node _root;

    public SceneActivityTests()
    {
        _root = _client.Game.Scenes.Root(SceneNames.LoginScreen)!;
        _canvas = _client.Game.Run(() => _root.Canvas(Layers.Popups));
    }

    public void Dispose() => _client.Dispose();

    [Fact]
    public void A_popup_springs_up_and_fades_out_and_takes_touches_only_when_it_is_wholly_there()
    {
        var group = _canvas.Node.Add<Group>();
        var popup = Add(new PopupActivity(_canvas.Page, group));

        Ask(popup, true);
        Assert.Equal(0, _canvas.Page.Scale.X);
        _client.Passes(0.165);
        Assert.Equal(1.05f, _canvas.Page.Scale.X, 0.01f);
        _client.Passes(0.05);
        Assert.Equal(1, _canvas.Page.Scale.X);
        Assert.Equal(["shown"], _reports);

        Ask(popup, false);
        _client.Passes(0.07);
        Assert.InRange(group.Alpha, 0.1f, 0.9f);
        Assert.False(group.TakesInput);
        _client.Passes(0.1);
        Assert.Equal(0, group.Alpha);
        Assert.Equal(["shown", "hidden"], _reports);

        // Asked once more it stays unseen, and reports all the same.
        Ask(popup, false);
        _client.Frame();
        Assert.False(_canvas.Shown);
        _client.Passes(0.2);
        Assert.Equal(3, _reports.Count);
    }

    [Fact]
    public void Nobody_sees_a_screen_before_it_has_been_told_that_it_is_shown()
    {
        var group = _canvas.Node.Add<Group>();
        var screen = Add(new FadeOutActivity(group, _canvas));
        _client.Run(() => screen.SetActivity(false, immediately: true));

        Ask(screen, true);
        for (var i = 0; i < 10 && _reports.Count == 0; i++)
        {
            Assert.Equal(0, group.Sight);
            _client.Frame();
        }
        Assert.Equal((1, true, 0), (group.Alpha, group.TakesInput, group.Sight!.Value));
        _client.Passes(0.32);
        Assert.Equal((null, 0), (group.Sight, _canvas.Rise));

        // Asked once more it doesn't go and come again.
        Ask(screen, true);
        _client.Frame();
        Assert.Null(group.Sight);
    }

    [Fact]
    public void A_screen_is_seen_until_the_next_one_comes_and_a_part_of_one_just_goes()
    {
        var ground = _client.Game.Run(() => _root.Canvas(Layers.Background));
        _client.Run(() => ground.Node.Add<Image>().Sprite = new Shape().Fill(Colour.Black));
        var screens = new[] { Layers.Screens, Layers.Screens, Layers.Bars }.Select(layer =>
        {
            var canvas = _client.Game.Run(() => _root.Canvas(layer));
            _client.Run(() => canvas.Node.Add<Image>().Sprite = new Shape().Fill(Colour.White));
            var screen = Add(new FadeOutActivity(canvas.Node.Add<Group>(), canvas));
            _client.Run(() => screen.SetActivity(false, immediately: true));
            return screen;
        }).ToArray();

        Ask(screens[0], true);
        _client.Passes(0.5);
        Assert.Equal(255, Brightness());
        Ask(screens[0], false);
        _client.Passes(0.4);
        Assert.Equal("hidden", _reports[^1]);
        Assert.InRange(Brightness(), 150, 200);
        Assert.Null(_client.Game.Input.HitTest(Vector2.Zero));

        // The old one has gone when the new one comes, or they would shine through each other; that is over in a moment.
        var (darkest, darkFrames) = (255, 0);
        for (Ask(screens[1], true); Brightness() < 255; _client.Frame())
        {
            darkest = Math.Min(darkest, Brightness());
            darkFrames += Brightness() < 150 ? 1 : 0;
        }
        Assert.InRange(darkest, 0, 50);
        Assert.InRange(darkFrames, 1, 8);
        Ask(screens[1], false);
        _client.Passes(1);
        Assert.Equal(0, Brightness());

        Ask(screens[2], true);
        _client.Passes(0.5);
        Ask(screens[2], false);
        _client.Passes(0.2);
        Assert.Equal(0, Brightness());
    }

    [Fact]
    public void Closed_while_it_opens_a_popup_reports_both_in_order()
    {
        var popup = Add(new PopupActivity(_canvas.Page, _canvas.Node.Add<Group>()));

        Ask(popup, true);
        _client.Passes(0.05);
        Ask(popup, false);
        Assert.Equal(["shown"], _reports);
        _client.Passes(0.2);

        Assert.Equal(["shown", "hidden"], _reports);
    }

    [Fact]
    public void A_change_at_once_is_reported_when_the_scene_has_started_and_only_the_last_one()
    {
        CanvasActivity activity = null!;
        _client.Run(() =>
        {
            activity = _root.Add(new CanvasActivity(_canvas));
            activity.SetActivity(true, () => _reports.Add("shown"));
            activity.SetActivity(false, () => _reports.Add("hidden"));
        });
        Assert.Empty(_reports);
        _client.Frame();
        Assert.Equal(["hidden"], _reports);

        Ask(activity, true);
        Assert.Equal(["hidden", "shown"], _reports);
    }

    [Fact]
    public void A_notification_turned_about_slides_in_from_the_edge_again()
    {
        var panel = _canvas.Page.Child("Panel");
        var activity = Add(new NotificationActivity(_canvas, panel) { ShowPosition = Vector2.Zero, HidePosition = new Vector2(0, 300) });
        _client.Run(() => activity.SetActivity(true, immediately: true));

        Ask(activity, false);
        _client.Passes(0.1);
        Ask(activity, true);
        Assert.Equal(["hidden"], _reports);
        Assert.Equal(300, panel.Anchored.Y);
        Assert.True(_canvas.Shown);

        _client.Passes(0.45);
        Assert.Equal(0, panel.Anchored.Y);
        Assert.Equal(["hidden", "shown"], _reports);
    }

    [Fact]
    public void Several_activities_are_done_when_the_last_one_is()
    {
        var slow = Add(new PopupActivity(_canvas.Page, _canvas.Node.Add<Group>()));
        var quick = Add(new SceneObjectsActivity(_canvas.Page.Child("Extra")));

        Ask(new CompositeActivity(quick, slow), true);
        Assert.Empty(_reports);
        _client.Passes(0.25);
        Assert.Equal(["shown"], _reports);

        Ask(new CompositeActivity(slow, quick), false);
        Assert.Equal(["shown", "hidden"], _reports);
    }

    [Fact]
    public void A_popup_opened_later_lies_above_one_opened_before()
    {
        var other = _client.Game.Run(() => _root.Canvas(Layers.Popups, "Other"));
        var first = Add(new PopupActivity(_canvas.Page, _canvas.Node.Add<Group>()));
        var second = Add(new PopupActivity(other.Page, other.Node.Add<Group>()));

        Ask(second, true);
        Ask(first, true);
        _client.Frame();

        Assert.Same(_canvas, _client.Game.Stage.Canvases.Last(canvas => canvas.Layer == Layers.Popups));
    }

    [Fact]
    public void A_popup_stands_before_the_blurred_screen_or_a_plain_backdrop_as_its_scene_is_told()
    {
        var blur = _client.Game.Run(() => _canvas.Backdrop("Blur").Add<BlurredBackground>());
        var plain = _canvas.Backdrop("Plain");
        var popup = Add(new ToggleableBlurActivity(_canvas.Page, _canvas.Node.Add<Group>(), blur, plain));

        _client.Fire(new SetBlurForSceneSignal(SceneNames.Shop_Main, false));
        Ask(popup, true);
        Assert.Equal((true, false), (blur.Node.Active, plain.Active));

        _client.Fire(new SetBlurForSceneSignal(SceneNames.LoginScreen, false));
        Ask(popup, true);
        _client.Passes(0.2);
        Assert.Equal((false, true), (blur.Node.Active, plain.Active));
    }

    /// <summary>In the middle of the window.</summary>
    private int Brightness()
    {
        using var picture = _client.Game.Renderer.Picture();
        using var pixels = picture.PeekPixels();
        return pixels.GetPixelColor(picture.Width / 2, picture.Height / 2).Green;
    }

    private T Add<T>(T activity) where T : Component
    {
        _client.Run(() => _root.Add(activity));
        _client.Frame();
        return activity;
    }

    private void Ask(ISceneActivity activity, bool shown) =>
        _client.Run(() => activity.SetActivity(shown, () => _reports.Add(shown ? "shown" : "hidden")));
}

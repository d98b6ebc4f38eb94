/*
 * Drives the scene director of a test client through loads, hides, transitions and unloads, then
 * compares three views of a screen: what is seen, what the director counts as active, and which
 * execution context is on. Requests are made inside Run, and time then moves on through Frame or
 * Passes, because loading, appearing and hiding take several frames. Show brings a test to a known
 * start, and AssertOnlySeen checks the three views for the screens in the table. The last test
 * replays random clicks from fixed seeds to find orders in which the views drift apart.
 */
namespace Client.Tests.Core.SceneLoading;

public sealed class SceneTransitionTests : IDisposable
{
    private const string Shop = SceneNames.Shop_Main;
    private const string Friends = SceneNames.Friends;
    private const string Profile = SceneNames.Profile;

    /// <summary>
    /// Click draws its screens from these keys and AssertOnlySeen walks the whole table, so a
    /// screen added here joins both. The two match scenes are handed to the client but are not in
    /// the table, so AssertOnlySeen does not look at them.
    /// </summary>
    private static readonly Dictionary<string, ExecutionContext> _screens = new()
    {
        [Shop] = ExecutionContext.Shop,
        [Friends] = ExecutionContext.Friends,
        [Profile] = ExecutionContext.Profile,
    };

    private readonly TestClient _client = new([.. _screens.Keys, SceneNames.Game, SceneNames.Game_Tutorial]);

    public SceneTransitionTests()
    {
        _client.Register<PopupScene>(Friends);
        _client.Register<SwitchedScene>(Profile);
    }

    public void Dispose() => _client.Dispose();

    [Fact]
    public void A_screens_context_is_active_from_the_request_on_the_screen_from_its_report()
    {
        _client.Run(() =>
        {
            // The context has to be on before Run returns, without a frame in between.
            _client.Director.LoadAndActivate(Shop);
            Assert.True(_client.Contexts.IsActive(ExecutionContext.Shop));
        });
        // One frame is enough to load the scene but not to finish its appearance, so it is loaded
        // and not yet active.
        _client.Frame();
        Assert.True(_client.Game.Scenes.IsLoaded(Shop));
        Assert.False(_client.Director.IsActive(Shop));

        _client.Passes(0.2);
        Assert.True(_client.Director.IsActive(Shop));

        _client.Run(() =>
        {
            // Hiding mirrors showing: the context goes with the request, while the director counts
            // the screen as active until it has finished hiding.
            _client.Director.Deactivate(Shop, false);
            Assert.False(_client.Contexts.IsActive(ExecutionContext.Shop));
            Assert.True(_client.Director.IsActive(Shop));
        });
        _client.Passes(0.2);
        Assert.False(_client.IsSeen(Shop));
        Assert.Equal(["+" + Shop, "-" + Shop], _client.Reports);
    }

    [Fact]
    public void A_transition_shows_the_new_screen_when_the_old_one_is_gone()
    {
        Show(Shop);

        // The new screen is the first argument and the old one the second. After one frame Shop is
        // still leaving, so Friends must not even be loaded.
        _client.Run(() => _client.Director.MakeTransition(Friends, Shop));
        _client.Frame();
        Assert.False(_client.Game.Scenes.IsLoaded(Friends));

        _client.Passes(0.5);
        Assert.Equal(["+" + Shop, "-" + Shop, "+" + Friends], _client.Reports);
    }

    [Fact]
    public void What_is_hidden_before_its_turn_does_not_appear()
    {
        Show(Shop);

        // Both requests fall into one Run, so Friends is already being left while it still waits
        // for Shop to go.
        _client.Run(() =>
        {
            _client.Director.MakeTransition(Friends, Shop);
            _client.Director.MakeTransition(Profile, Friends);
        });
        _client.Passes(1);
        Assert.False(_client.IsSeen(Friends));
    }

    [Fact]
    public void Of_two_transitions_from_one_screen_the_second_wins()
    {
        Show(Shop);

        _client.Run(() => _client.Director.MakeTransition(Friends, Shop));
        // The frame lets the first transition get under way, so the second has to replace the
        // target of a running one.
        _client.Frame();
        _client.Run(() => _client.Director.MakeTransition(Profile, Shop));
        _client.Passes(1);

        AssertOnlySeen(Profile);
    }

    [Fact]
    public void A_transition_from_a_screen_that_is_still_loading_goes_on_when_it_is_there()
    {
        _client.Run(() =>
        {
            // Shop has only been requested at this point. The transition therefore starts from a
            // screen that is not there yet and must wait for it instead of being dropped.
            _client.Director.LoadAndDeactivate(Shop, true);
            _client.Director.MakeTransition(Friends, Shop);
        });
        _client.Passes(1);

        AssertOnlySeen(Friends);
    }

    [Fact]
    public void The_last_word_about_a_loading_screen_counts()
    {
        _client.Run(() =>
        {
            // The two screens get opposite pairs of requests: Shop is prepared hidden and then
            // shown, Friends is shown and then hidden. The later request of each pair decides.
            _client.Director.LoadAndDeactivate(Shop, true);
            _client.Director.LoadAndActivate(Shop);
            _client.Director.LoadAndActivate(Friends);
            _client.Director.Deactivate(Friends, true);
        });
        _client.Passes(1);

        AssertOnlySeen(Shop);
        // Friends reports its hiding although it never reported an appearance, and it does so
        // before Shop has appeared.
        Assert.Equal(["-" + Friends, "+" + Shop], _client.Reports);
    }

    [Fact]
    public void What_a_screen_brings_along_goes_with_it_even_if_it_only_begins_to_appear()
    {
        // Shop brings Friends along as soon as its activation is signalled. The switch to Profile
        // comes one frame after the request for Shop, so Friends may be no more than begun when it
        // has to go again.
        _client.Signals.On<SceneActivatedSignal>(signal =>
        {
            if (signal.SceneName == Shop)
                _client.Director.LoadAndActivate(Friends);
        });
        _client.Run(() => _client.Director.LoadAndActivate(Shop));
        _client.Frame();
        _client.Run(() => _client.Director.SetActiveScenes(Profile));
        _client.Passes(1);

        AssertOnlySeen(Profile);
    }

    [Fact]
    public void The_two_match_screens_are_never_there_together()
    {
        _client.Run(() => _client.Director.LoadAndActivate(SceneNames.Game));
        // No frame is asked for between the two requests, so the second match screen has to
        // displace a first one that has hardly started. The second half of the test displaces one
        // that is fully shown.
        _client.Run(() => _client.Director.LoadAndActivate(SceneNames.Game_Tutorial));
        _client.Passes(0.5);
        Assert.False(_client.Game.Scenes.IsLoaded(SceneNames.Game));
        Assert.True(_client.IsSeen(SceneNames.Game_Tutorial));

        _client.Run(() => _client.Director.LoadAndActivate(SceneNames.Game));
        _client.Passes(0.5);
        Assert.False(_client.Game.Scenes.IsLoaded(SceneNames.Game_Tutorial));
        Assert.False(_client.Director.IsActive(SceneNames.Game_Tutorial));
        Assert.True(_client.IsSeen(SceneNames.Game));
    }

    [Fact]
    public void A_popup_closed_for_good_and_opened_again_at_once_stays()
    {
        Show(Shop);

        // The hiding is not immediate, so after one frame Shop is still on its way out. Opening it
        // again must call off the unload as well as the hiding, or the screen would vanish later
        // within the second that follows.
        _client.Run(() => _client.Director.DeactivateAndUnload(Shop, false));
        _client.Frame();
        _client.Run(() => _client.Director.LoadAndActivate(Shop));
        _client.Passes(1);
        AssertOnlySeen(Shop);

        // Without a new request the same call does unload the scene, which shows that the first
        // half did not pass merely because unloading never happens.
        _client.Run(() => _client.Director.DeactivateAndUnload(Shop, false));
        _client.Passes(1);
        Assert.False(_client.Game.Scenes.IsLoaded(Shop));
        AssertOnlySeen();
    }

    [Fact]
    public void A_load_that_fails_leaves_nothing_behind_and_is_tried_again_at_the_next_request()
    {
        // Registering another type under the same name decides what the next load builds, so this
        // one fails while installing its bindings.
        _client.Register<BrokenScene>(Shop);
        _client.Run(() => _client.Director.LoadAndActivate(Shop));
        _client.Game.Frame(TestClient.Step);
        Assert.NotEmpty(_client.TakeErrors());
        Assert.False(_client.Contexts.IsActive(ExecutionContext.Shop));
        Assert.False(_client.Director.IsInSight(Shop));

        // The name now leads to a working scene. The new request has to start a fresh load, not
        // hand back the failed one.
        _client.Register<PlainScene>(Shop);
        _client.Run(() => _client.Director.LoadAndActivate(Shop));
        _client.Passes(0.5);
        Assert.True(_client.IsSeen(Shop));
    }

    /// <summary>
    /// The 200 rounds share one client, so a round inherits what the last one left loaded. To
    /// follow up a failing seed, run the ones before it too.
    /// </summary>
    [Fact]
    public void However_fast_one_clicks_what_is_seen_what_counts_as_active_and_the_contexts_agree_in_the_end()
    {
        for (var seed = 0; seed < 200; seed++)
        {
            // The seed fixes both the clicks and the pauses. Each of the 12 clicks is followed by
            // 0 to 11 frames, so requests land in the middle of loads and fades as well as after
            // them.
            var random = new Random(seed);
            var done = new List<string>();
            for (var click = 0; click < 12; click++)
            {
                _client.Run(() => done.Add(Click(random)));
                for (var frames = random.Next(12); frames > 0; frames--)
                    _client.Frame();
            }
            var how = $"Seed {seed}: {string.Join(", ", done)}";
            _client.Passes(1);
            // The expected screens come from the director itself, so this asks for agreement and
            // not for a particular outcome. Scenes outside the table, such as the background, are
            // filtered out.
            AssertOnlySeen([.. _client.Director.GetActiveScenes.Where(_screens.ContainsKey)], how);
            // Here the outcome is fixed: from whatever state the clicks left, Friends alone must
            // remain. It is also the state the next seed starts from.
            _client.Run(() => _client.Director.SetActiveScenes(Friends));
            _client.Passes(1);
            AssertOnlySeen([Friends], how);
        }
    }

    /// <summary>
    /// Makes one random request and returns a description of it for the failure message. All draws
    /// come before the request, so a seed gives the same clicks however the client behaves. Both
    /// names may be the same, which also tries a transition from a screen to itself.
    /// </summary>
    private string Click(Random random)
    {
        var (one, other) = (Any(), Any());
        var immediately = random.Next(2) == 0;
        switch (random.Next(7))
        {
            case 0:
                _client.Director.LoadAndActivate(one);
                return $"show {one}";
            case 1:
                _client.Director.Deactivate(one, immediately);
                return $"hide {one} {immediately}";
            case 2:
                _client.Director.MakeTransition(one, other);
                return $"{other} to {one}";
            case 3:
                _client.Director.DeactivateAndUnload(one, immediately);
                return $"unload {one} {immediately}";
            case 4:
                _client.Director.LoadAndDeactivate(one, immediately);
                return $"prepare {one} {immediately}";
            case 5:
                _client.Director.DeactivateAllActiveScenes();
                return "hide all";
            default:
                _client.Director.SetActiveScenes(one, other);
                return $"only {one} and {other}";
        }

        string Any() => _screens.Keys.ElementAt(random.Next(_screens.Count));
    }

    /// <summary>
    /// Half a second covers loading and appearing. The check at the end makes a failed preparation
    /// show up here and not as a puzzling failure later in the test.
    /// </summary>
    private void Show(string scene)
    {
        _client.Run(() => _client.Director.LoadAndActivate(scene));
        _client.Passes(0.5);
        Assert.True(_client.IsSeen(scene));
    }

    private void AssertOnlySeen(params string[] scenes) => AssertOnlySeen(scenes, "");

    /// <summary>
    /// Compares all three views at once, so a screen that is seen without its context fails just
    /// like one that is missing. With an empty list, no screen of the table may be seen, active or
    /// in context.
    /// </summary>
    private void AssertOnlySeen(string[] scenes, string how)
    {
        foreach (var (name, context) in _screens)
        {
            var expected = (scenes.Contains(name), scenes.Contains(name), scenes.Contains(name));
            Assert.True(expected == (_client.IsSeen(name), _client.Director.IsActive(name), _client.Contexts.IsActive(context)),
                $"{name}: seen {_client.IsSeen(name)}, active {_client.Director.IsActive(name)}, context {_client.Contexts.IsActive(context)}. {how}");
        }
    }

    private sealed class BrokenScene : PlainScene
    {
        protected override void Install(Bindings bind) => throw new InvalidOperationException("Not today.");
    }
}

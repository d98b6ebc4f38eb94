
/*
 * Tests that a sequence bound to a scene runs while the scene is shown. LeaveScene binds the
 * sequence together with the starter that runs it, and the director shows and hides the scene. The
 * sequence notes each run in Runs as running and changes the entry to over when its token is
 * cancelled, so the tests can read from the list how many runs there were and which have ended.
 */
namespace Client.Tests.Core;

public sealed class SequenceStarterTests : IDisposable
{
    private const string Popup = SceneNames.Popup_LeaveGame;

    private readonly TestClient _client = new();

    public SequenceStarterTests() => _client.Register<LeaveScene>(Popup);

    public void Dispose() => _client.Dispose();

    [Fact]
    public void A_scenes_sequence_runs_from_when_it_is_shown_to_when_it_begins_to_hide()
    {
        _client.Run(() => _client.Director.LoadAndActivate(Popup));
        _client.Frame();
        var sequence = _client.Get<Sequence>(Popup);
        // The scene is loaded by now but has not finished appearing, so the sequence must not have
        // begun.
        Assert.Empty(sequence.Runs);

        _client.Passes(0.2);
        Assert.Equal(["running"], sequence.Runs);

        _client.Run(() =>
        {
            _client.Director.Deactivate(Popup, false);
            // The run has to end within the call that begins the hiding, well before the scene
            // reports that it is gone.
            Assert.Equal(["over"], sequence.Runs);
        });
        Assert.DoesNotContain("-" + Popup, _client.Reports);

        _client.Passes(0.2);
        _client.Run(() => _client.Director.LoadAndActivate(Popup));
        _client.Passes(0.2);
        Assert.Equal(["over", "running"], sequence.Runs);

        // Starting by hand while a run is going ends that run and begins another, so the list
        // grows to three entries with the last one running.
        _client.Run(_client.Get<ISequenceStarterServiceSystem>(Popup).StartSequence);
        Assert.Equal(["over", "over", "running"], sequence.Runs);
    }

    [Fact]
    public void A_scene_hidden_while_it_appears_never_starts_its_sequence()
    {
        _client.Run(() => _client.Director.LoadAndActivate(Popup));
        _client.Frame();
        _client.Run(() => _client.Director.Deactivate(Popup, false));
        _client.Passes(0.5);

        Assert.Equal(["+" + Popup, "-" + Popup], _client.Reports);
        // Both the appearance and the hiding are reported, yet no run may slip in between them.
        Assert.Empty(_client.Get<Sequence>(Popup).Runs);
        Assert.False(_client.IsSeen(Popup));
    }

    [Fact]
    public void A_sequence_that_tidies_up_by_hiding_and_unloading_its_own_scene_does_so_once()
    {
        var unloads = new List<string>();
        _client.Game.Scenes.Unloaded += unloads.Add;
        _client.Run(() => _client.Director.LoadAndActivate(Popup));
        _client.Passes(0.5);
        // Switched on only now, so that the end of this run asks to hide a scene that is already
        // hiding and then to unload it. One report and one unload must come of it.
        _client.Get<Sequence>(Popup).TidiesUp = true;

        _client.Run(() => _client.Director.Deactivate(Popup, false));
        _client.Passes(1);

        Assert.Equal(["+" + Popup, "-" + Popup], _client.Reports);
        Assert.Equal([Popup], unloads);
        Assert.False(_client.Game.Scenes.IsLoaded(Popup));
    }

    private sealed class LeaveScene : PlainScene
    {
        protected override void Install(Bindings bind)
        {
            base.Install(bind);
            bind.Single<Sequence>();
            bind.RunsWhileShown<SequenceStarterServiceSystem<Sequence>>();
        }
    }

    private sealed class Sequence(Clock clock, DeactivateLoadedSceneAsyncChain hide, UnloadSceneCommand unload) : IActionCommandAsync
    {
        public bool TidiesUp { get; set; }
        public List<string> Runs { get; } = [];

        public async Task Execute(CancellationToken token)
        {
            // The run remembers its own place in the list, because a later run may add its entry
            // before this one has ended.
            var run = Runs.Count;
            Runs.Add("running");
            try
            {
                // The condition is never met, so the wait ends by cancellation and the finally
                // block does the rest.
                await clock.Until(() => false, token);
            }
            finally
            {
                Runs[run] = "over";
                if (TidiesUp)
                {
                    // The run's own token is cancelled by now and would stop these calls, so they
                    // get none. Hiding is awaited before the scene is unloaded.
                    await hide.Execute(Popup, CancellationToken.None);
                    await unload.Execute(Popup, CancellationToken.None);
                }
            }
        }
    }
}

namespace Client.Tests.Core;

public sealed class SceneCommandTests : IDisposable
{
    private const string Popup = SceneNames.Popup_LevelUp;

    private readonly TestClient _client = new(Popup);

    public void Dispose() => _client.Dispose();

    [Fact]
    public void A_popups_whole_way_from_loading_to_unloading()
    {
        _client.Awaits(Run<EnsureSceneIsLoadedAndReadyCommand>());
        Assert.False(_client.IsSeen(Popup));

        _client.Awaits(Run<ActivateLoadedSceneAsyncChain>());
        Assert.True(_client.IsSeen(Popup));

        _client.Awaits(Run<DeactivateLoadedSceneAsyncChain>());
        Assert.Equal(["+" + Popup, "-" + Popup], _client.Reports);

        _client.Awaits(Run<UnloadSceneCommand>());
        Assert.False(_client.Game.Scenes.IsLoaded(Popup));
    }

    [Fact]
    public void A_scene_whose_load_is_on_its_way_is_waited_for_and_then_shown()
    {
        var load = _client.Get<LoadSceneCommand>();
        Task<bool> first = null!, second = null!;
        _client.Run(() =>
        {
            first = load.Execute(Popup, default);
            second = load.Execute(Popup, default);
        });
        Assert.True(second.IsCompletedSuccessfully);
        Assert.False(second.Result);
        var ready = Run<EnsureSceneIsLoadedAndReadyCommand>();
        var shown = Run<LoadAndActivateSceneChain>();

        _client.Frame();
        Assert.True(first.Result);
        Assert.True(ready.IsCompleted && shown.IsCompleted);
        _client.Passes(0.2);
        Assert.True(_client.IsSeen(Popup));
    }

    [Fact]
    public void A_load_that_fails_fails_for_all_who_wait_for_it()
    {
        _client.Register<HomelessScene>(Popup);

        var ready = Run<EnsureSceneIsLoadedAndReadyCommand>();
        var shown = Run<LoadAndActivateSceneChain>();
        _client.Game.Frame(TestClient.Step);

        Assert.NotEmpty(_client.TakeErrors());
        Assert.True(ready.IsFaulted && shown.IsFaulted);
    }

    [Fact]
    public void A_scene_that_never_reports_is_taken_as_shown_after_a_while_unless_the_caller_has_gone()
    {
        _client.Register<SilentScene>(Popup);
        _client.Awaits(Run<EnsureSceneIsLoadedAndReadyCommand>());
        using var caller = new CancellationTokenSource();

        var patient = Run<ActivateLoadedSceneAsyncChain>();
        var gone = Run<ActivateLoadedSceneAsyncChain>(caller.Token);
        _client.Passes(1.4);
        _client.Run(caller.Cancel);
        Assert.False(patient.IsCompleted || gone.IsCompleted);

        _client.Passes(0.2);
        Assert.True(patient.IsCompletedSuccessfully);
        Assert.True(gone.IsCanceled);
    }

    [Fact]
    public void Unloading_what_is_not_there_ends_at_once()
    {
        var loading = _client.Game.Run(() => _client.Game.Scenes.Load(Popup));

        Assert.True(Run<UnloadSceneCommand>().IsCompletedSuccessfully);
        _client.Awaits(loading);
        Assert.True(_client.Game.Scenes.IsLoaded(Popup));
    }

    private Task Run<T>(CancellationToken token = default) where T : IActionCommandAsync<string>
    {
        var command = _client.Get<T>();
        return _client.Game.Run(() => command.Execute(Popup, token));
    }

    private sealed class HomelessScene : Scene
    {
        protected override void Build(Node root) => throw new InvalidOperationException("There is no such place.");
    }

    private sealed class SilentScene : Scene
    {
        protected override void Build(Node root) { }
    }
}

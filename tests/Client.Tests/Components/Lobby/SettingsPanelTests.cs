using Components.Lobby;

namespace Client.Tests.Components.Lobby;

public sealed class SettingsPanelTests : IDisposable
{
    private readonly WholeClient _client = new();

    public SettingsPanelTests()
    {
        _client.Run(() => _client.Director.SetActiveScenes(SceneNames.Lobby_Main, SceneNames.Lobby_Bars, SceneNames.Lobby_Background));
        _client.Passes(1);
    }

    private float Place => _client.Game.View.X;
    private bool IsThere => _client.Find(SceneNames.Lobby_Bars, "SettingsPanel").Active;

    public void Dispose() => _client.Dispose();

    [Fact]
    public void Turned_about_on_its_way_it_goes_on_from_where_it_is()
    {
        Opens();
        _client.Passes(0.2);
        var half = Place;
        Assert.InRange(half, 100, 900);

        Closes();
        _client.Frame();
        Assert.InRange(Place, half - 100, half);
        Opens();
        _client.Passes(0.5);
        var open = Place;
        Assert.True(open > half && IsThere);

        Closes();
        _client.Passes(0.5);
        Assert.Equal((0, false), (Place, IsThere));
    }

    [Fact]
    public void It_does_not_stay_behind_another_screen()
    {
        Opens();
        _client.Passes(0.5);
        _client.Run(() => _client.Director.SetActiveScenes(SceneNames.LoginScreen));
        _client.Passes(1);

        Assert.Equal((0, false), (Place, IsThere));
        Assert.False(_client.Get<IContextManager>(SceneNames.Root).IsActive(ExecutionContext.Settings));
    }

    private void Opens() => Fire(new SettingsSignal());
    private void Closes() => Fire(new ExitSettingsSignal());
    private void Fire(object signal) => _client.Run(() => _client.Game.Scenes.Get(SceneNames.Lobby_Bars)!.Container.Signals.Fire(signal));
}

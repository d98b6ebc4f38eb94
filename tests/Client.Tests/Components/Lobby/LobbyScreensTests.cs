using Components.Lobby;
using static Core.SetBottomBarButtonSignal;

namespace Client.Tests.Components.Lobby;

public sealed class LobbyScreensTests : IDisposable
{
    private const string Home = SceneNames.Lobby_Main;
    private const string Shop = SceneNames.Shop_Main;
    private const string Login = SceneNames.LoginScreen;
    private const string Search = SceneNames.FindOpponent;

    private static readonly string[] _screens = [Home, Shop, Login, Search];

    private readonly TestClient _client = new(Home, Shop, Search, SceneNames.Lobby_Bars);
    private readonly LobbyScreens _tabs;

    public LobbyScreensTests() => _tabs = _client.Run(() =>
        new LobbyScreens(_client.Director, _client.Game.Scenes, _client.Contexts, new LobbyBottomBar(), ApplicationState.Instance, _client.Signals, _client.Clock));

    public void Dispose() => _client.Dispose();

    /// <summary>Whenever it happens: a tab takes a fifth of a second, and a server nearby logs him in within less.</summary>
    [Fact]
    public void A_player_who_is_led_elsewhere_while_a_tab_opens_ends_there_alone()
    {
        for (var before = 0; before < 16; before++)
        {
            for (var login = 0; login < 16; login++)
                AssertEndsIn(Home, $"login after {before} frames, for {login}", () =>
                {
                    Frames(before);
                    _client.Run(() => _client.Director.SetActiveScenes(Login));
                    Frames(login);
                    _client.Run(() => _client.Director.MakeTransition(Home, Login));
                });
            AssertEndsIn(Search, $"search after {before} frames", () =>
            {
                Frames(before);
                _client.Run(() => _client.Director.SetActiveScenes(Search, SceneNames.Lobby_Background));
            });
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_asks_for_a_match_in_the_same_moment_waits_for_it_where_he_is(bool asksFirst)
    {
        _client.Run(() => _client.Director.SetActiveScenes(Home, SceneNames.Lobby_Bars, SceneNames.Lobby_Background));
        _client.Passes(0.5);
        _client.Run(() =>
        {
            if (asksFirst)
                _client.Director.LoadAndActivate(SceneNames.Reconnect);
            _tabs.MoveTo(Shop, ExecutionContext.Shop, BottomBarButton.Shop).Detach();
            _client.Director.LoadAndActivate(SceneNames.Reconnect);
        });
        _client.Passes(0.8);
        Assert.Equal([Home], _screens.Where(_client.Director.IsActive));
        Assert.True(_client.Director.IsActive(SceneNames.Reconnect));
    }

    /// <summary>The table is laid while he still chooses one.</summary>
    [Fact]
    public void A_tab_pressed_at_the_tables_leaves_nothing_of_a_match()
    {
        _client.Run(() =>
        {
            _client.Director.SetActiveScenes(SceneNames.Lobby_Bars, SceneNames.Lobby_Background);
            _client.Contexts.ActivateContext(ExecutionContext.DuelCreation);
            _client.Contexts.ActivateContext(ExecutionContext.Game);
            _tabs.MoveTo(Shop, ExecutionContext.Shop, BottomBarButton.Shop).Detach();
        });
        _client.Passes(0.8);
        Assert.Equal([ExecutionContext.Shop], _client.Contexts.ActiveContexts);
    }

    private void AssertEndsIn(string screen, string how, Action meanwhile)
    {
        _client.Run(() => _client.Director.SetActiveScenes(Home, SceneNames.Lobby_Bars, SceneNames.Lobby_Background));
        _client.Passes(0.5);
        var move = _client.Game.Run(() => _tabs.MoveTo(Shop, ExecutionContext.Shop, BottomBarButton.Shop));
        meanwhile();
        _client.Passes(0.8);
        Assert.True(move.IsCompletedSuccessfully, how);
        Assert.True(_screens.Where(_client.Director.IsActive).SequenceEqual([screen]),
            $"{how}: {string.Join(", ", _client.Director.GetActiveScenes)}");
    }

    private void Frames(int count)
    {
        for (; count > 0; count--)
            _client.Frame();
    }
}

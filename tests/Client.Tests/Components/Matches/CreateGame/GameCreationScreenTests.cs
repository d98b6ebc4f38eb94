using Components.CreateGame;
using Protocol;

namespace Client.Tests.Components.CreateGame;

public sealed class GameCreationScreenTests : IDisposable
{
    private const string Screen = SceneNames.SelectGameScene;

    private readonly WholeClient _client = new();

    public void Dispose() => _client.Dispose();

    [Fact]
    public void Every_way_to_turn_the_carousel_chooses_the_table_that_comes_to_rest()
    {
        Opens(level: 100);
        Assert.Equal((8, "Golden Palace"), (Chosen, InMiddle));

        // Quick presses all count, and the last card is the last.
        _client.Game.Input.KeyDown(Key.Left);
        _client.Frame();
        _client.Game.Input.KeyDown(Key.Left);
        _client.Frame();
        _client.Game.Input.KeyDown(Key.Left);
        _client.Passes(1);
        Assert.Equal((5, "Night Market"), (Chosen, InMiddle));
        _client.Taps(Screen, "Duel/Next");
        _client.Passes(1);
        Assert.Equal(6, Chosen);

        var middle = _client.Game.View.ToPixel(Vector2.Zero);
        _client.Game.Input.Wheel(middle, new Vector2(0, 1));
        _client.Passes(1);
        Assert.Equal((5, "Night Market"), (Chosen, InMiddle));

        // A card beside it comes when it is clicked, wherever.
        _client.Game.View.Resize(1600, 900);
        _client.Frame();
        _client.Run(() => _client.TapsAt(_client.Find(Screen, "[Table] Duel : 700/Play").World));
        _client.Passes(1);
        Assert.Equal((7, "Captain’s Cabin"), (Chosen, InMiddle));
    }

    [Fact]
    public void What_is_locked_cannot_be_chosen_and_nothing_else_is_paid_for_it()
    {
        _client.Run(() => _client.Get<IFeatureLockLevels>(SceneNames.Root).GetFeature(FeatureType.RiskGame).UnlockLevel = 3);
        _client.Run(() => _client.Get<IFeatureLockLevels>(SceneNames.Root).GetFeature(FeatureType.RiskModifierX8).UnlockLevel = 6);
        Opens(level: 2);
        _client.Run(() => _client.Find(Screen, "Tabs/Tab1").Need<Button>().Press());
        _client.Passes(0.5);
        Assert.Equal(SelectedGameType.Duel, _client.Get<GameCreationTabModel>(Screen).SelectedTab);
        Assert.True(_client.Run(() => _client.Get<IContextManager>(SceneNames.Root).IsActive(ExecutionContext.DuelCreation)));

        Opens(level: 5);
        _client.Taps(Screen, "Tabs/Tab1");
        var risk = _client.Get<RiskGameModel>(Screen);
        _client.Run(() => _client.Find(Screen, "Multiplier2").Need<Button>().Press());
        Assert.Equal((0, 750), (risk.MultiplierIndex, risk.BetSwitcher.Current.Rewards[0].Value));
        _client.Taps(Screen, "Multiplier1");
        Assert.Equal((1, 1000), (risk.MultiplierIndex, risk.BetSwitcher.Current.Rewards[0].Value));
    }

    [Fact]
    public void The_back_key_closes_one_layer_at_a_time()
    {
        Opens(level: 100);
        _client.Taps(Screen, "Head/Page/Info");
        _client.Presses(Key.Escape);
        Assert.False(_client.Get<GameModeRules>(Screen).IsShown.Value);

        _client.Taps(Screen, "[Table] Duel : 800/Info");
        Assert.True(_client.Get<GameCreationScreen>(Screen).ChestsInfoPopup.IsShown);
        _client.Presses(Key.Escape);
        Assert.False(_client.Get<GameCreationScreen>(Screen).ChestsInfoPopup.IsShown);

        _client.Taps(Screen, "League/Leagues");
        _client.Passes(0.5);
        _client.Presses(Key.Escape);
        _client.Passes(0.5);
        Assert.False(_client.Director.IsInSight(SceneNames.RankingPopup));
        Assert.True(_client.Director.IsActive(Screen));

        _client.Presses(Key.Escape);
        _client.Passes(0.5);
        Assert.False(_client.Director.IsInSight(Screen));
        Assert.True(_client.Director.IsActive(SceneNames.Lobby_Main));
    }

    [Fact]
    public void News_of_the_tables_are_told_once()
    {
        Opens(level: 1);
        var command = _client.Get<TryShowRedesignInfoCommand>(Screen);
        _client.Run(command.Run);
        _client.Passes(0.5);
        _client.Taps(SceneNames.RedesignPopup, "Close");
        _client.Passes(0.5);
        Assert.False(_client.Game.Scenes.IsLoaded(SceneNames.RedesignPopup));

        _client.Run(command.Run);
        _client.Passes(0.5);
        Assert.False(_client.Game.Scenes.IsLoaded(SceneNames.RedesignPopup));
        Assert.True(_client.Director.IsActive(Screen));
    }

    [Fact]
    public void Without_tables_the_player_is_told_and_goes_home()
    {
        _client.HearsOfTables(null);
        _client.SeesTables(level: 1);
        Assert.True(_client.Director.IsActive(SceneNames.SystemMessage));
        Assert.True(_client.Director.IsActive(SceneNames.Lobby_Main));
    }

    [Fact]
    public void A_failure_that_nobody_explains_is_told_all_the_same()
    {
        Opens(level: 1);
        _client.Run(() => _client.Director.LoadAndActivate(SceneNames.Reconnect));
        _client.Passes(0.3);
        _client.Presses(Key.Escape);
        Assert.True(_client.Director.IsActive(Screen));

        _client.Fire(new FailedNetworkTaskSignal());
        _client.Passes(0.5);
        Assert.False(_client.Director.IsInSight(SceneNames.Reconnect));
        Assert.True(_client.Director.IsActive(SceneNames.SystemMessage));
        _client.Taps(SceneNames.SystemMessage, "Green");
        _client.Taps(Screen, "Duel/Next");
    }

    private int Chosen => _client.Get<DuelGameModel>(Screen).BetSwitcher.CurrentBetIndex;

    /// <summary>Name of the table that is seen in the middle of the window.</summary>
    private string InMiddle => _client.Run(() => _client.Game.Scenes.Root(Screen)!.Below<DuelLeaguelessTableView>()
        .Single(table => MathF.Abs(table.Node.World.X) < 1).Node.Find("Name")!.Below<Label>().First().Text);

    private void Opens(int level)
    {
        _client.HearsOfTables();
        _client.SeesTables(level);
    }
}

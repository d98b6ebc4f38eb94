using Components.GameServices;
using Game.GameLogic.Commands.Client;
using GameLogic;
using GameLogic.Commands;

namespace Client.Tests.Game.LeaveGamePopup;

/// <summary>The question that stands between a player and the loss of his duel.</summary>
public sealed class LeaveGamePopupTests : IDisposable
{
    private const string Popup = SceneNames.Popup_LeaveGame;

    private readonly TestTable _table = new(scene: typeof(SeenTable));
    private readonly List<string> _left = [];

    public LeaveGamePopupTests()
    {
        var signals = _table.Client.Get<Signals>();
        signals.On<LeaveGameSignal>(_ => _left.Add(Client.Director.IsActive(Popup) ? "over the table" : "too late"));
        _table.Get<DuelChestsInfoModel>().Chests.AddRange([new DuelChestReward(500, "wooden"), new DuelChestReward(1000, "silver"), new DuelChestReward(2000, "golden")]);
        Client.Run(() => _table.Room.Bet = 250);
    }

    private TestClient Client => _table.Client;

    public void Dispose() => _table.Dispose();

    [Theory]
    [InlineData(200, "", "300 to go")]
    [InlineData(700, "Wooden chest", "300 to go")]
    [InlineData(1500, "Silver chest", "500 to go")]
    [InlineData(2500, "Golden chest", "")]
    public void It_says_what_is_at_stake(int score, string reached, string missing)
    {
        _table.Board.GetCurrentRound()!.Score = score;
        Client.Run(() => _table.Get<UpdateDuelChestCurrentInfoCommand>().Run());
        Opens();

        Assert.Equal(("250", reached, missing), (Read("Bet/Amount"), Read("CurrentChest/Name"), Read("NextChest/Points")));
    }

    [Fact]
    public void It_takes_the_first_answer_after_it_has_appeared()
    {
        Client.Run(() => _table.Get<ShowLeaveGamePopupCommand>().Run());
        for (var i = 0; i < 15; i++)
        {
            Client.Frame();
            if (Client.Game.Scenes.IsLoaded(Popup))
                Presses("Leave");
        }
        Assert.Empty(_left);
        Client.Passes(1);
        Presses("Stay");
        Presses("Leave");
        Client.Passes(1);
        Assert.False(Client.Game.Scenes.IsLoaded(Popup));
        Assert.Empty(_left);

        Opens();
        Presses("Leave");
        Presses("Leave");
        Client.Passes(1);
        Assert.Equal(["over the table"], _left);
        Assert.False(Client.Game.Scenes.IsLoaded(Popup));
    }

    [Fact]
    public void It_goes_when_the_match_ends()
    {
        Opens();
        Client.Run(() => Client.Director.Deactivate(SceneNames.Game, immediately: false));
        Client.Passes(1);
        Assert.False(Client.Game.Scenes.IsLoaded(Popup));

        // The match ended while the popup was on its way.
        Client.Run(() => Client.Director.LoadAndActivate(SceneNames.Game));
        Client.Passes(1);
        Client.Run(() =>
        {
            _table.Get<ShowLeaveGamePopupCommand>().Run();
            Client.Get<ApplicationState>().IsGameRunning = false;
        });
        Client.Passes(2);
        Assert.False(Client.Game.Scenes.IsLoaded(Popup));
        Assert.Empty(_left);
    }

    [Fact]
    public void The_back_key_closes_one_thing_at_a_time()
    {
        var settings = _table.Get<GameUI.GameSettingsView>().DragController;
        Client.Run(settings.Show);
        Client.Passes(0.5);
        GoesBack();
        Assert.Equal((false, false), (settings.IsShown, Client.Director.IsActive(Popup)));
        GoesBack();
        Assert.True(Client.Director.IsActive(Popup));
        GoesBack();
        Assert.False(Client.Game.Scenes.IsLoaded(Popup));
        GoesBack();
        Assert.True(Client.Director.IsActive(Popup));
    }

    [Theory]
    [InlineData(GameMode.Risk)]
    [InlineData(GameMode.Tournament)]
    public void Who_plays_alone_is_asked_in_a_message(GameMode mode)
    {
        var asked = 0;
        Client.Get<Signals>().On<SystemMessageConfigurationSignal>(message => asked += message == SystemMessageConfigurationSignal.LeaveMatch ? 1 : 0);
        Client.Run(() => _table.Room.GameMode = mode);
        Client.Run(() => _table.Get<ShowLeaveGamePopupCommand>().Run());
        Client.Passes(1);
        Assert.Equal((1, false), (asked, Client.Game.Scenes.IsLoaded(Popup)));
    }

    private void Opens()
    {
        Client.Run(() => _table.Get<ShowLeaveGamePopupCommand>().Run());
        Client.Passes(1.2);
        Assert.True(Client.Director.IsActive(Popup));
    }

    private void GoesBack()
    {
        Client.Game.Input.KeyDown(Key.Escape);
        Client.Passes(1.2);
    }

    private void Presses(string button) => Client.Run(() => Client.Game.Scenes.Root(Popup)?.Find(button)!.Need<Button>().Press());

    /// <summary>Empty where nothing is seen.</summary>
    private string Read(string name) =>
        Client.Game.Scenes.Root(Popup)!.Find(name) is { ActiveInTree: true } node ? node.Need<Label>().Letters.ReplaceLineEndings(" ") : "";
}

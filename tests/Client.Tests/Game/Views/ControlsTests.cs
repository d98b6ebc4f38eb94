using GameLogic;
using GameUI;

namespace Client.Tests.Game.Views;

/// <summary>What the player presses at the table, piece by piece.</summary>
public sealed class ControlsTests : IDisposable
{
    private readonly TestTable _table = new(isSeen: true);

    public void Dispose() => _table.Dispose();

    private GameScreen Screen => _table.Get<GameScreen>();
    private Node Bank => _table.Root.Find("BankPlace")!;
    private float Alpha(string part) => Bank.Find(part)!.Group!.Alpha;

    [Fact]
    public void The_bank_button_gives_way_to_the_opponents_name_and_comes_back_pale()
    {
        _table.Run(() =>
        {
            Screen.CollectButton.ResetButtonState();
            Screen.CollectButton.CollectInteractive = CollectButtonState.CollectInactive;
            Assert.Equal((0.5f, 0), (Alpha("Bank"), Alpha("OpponentsTurn")));
            Screen.CollectButton.CollectInteractive = CollectButtonState.TurnOfOpponent;
            Assert.Equal(0.5f, Alpha("Bank"));
        });
        _table.Passes(0.1);
        Assert.InRange(Alpha("OpponentsTurn"), 0.2f, 0.95f);
        // Turned about on the way, it ends where the last state wants it.
        _table.Run(() => Screen.CollectButton.CollectInteractive = CollectButtonState.CollectInactive);
        _table.Passes(0.5);
        Assert.Equal((0.5f, 0, 1), (Alpha("Bank"), Alpha("OpponentsTurn"), Bank.Scale.X));
    }

    [Theory]
    [InlineData(PowerDiceButtonState.Used, PowerDiceButtonState.Hidden, false, false)]
    [InlineData(PowerDiceButtonState.Used, PowerDiceButtonState.Interactive, true, true)]
    [InlineData(PowerDiceButtonState.Hidden, PowerDiceButtonState.Visible, false, true)]
    public void A_power_die_that_was_used_stays_as_long_as_the_other_has_its_use(
        PowerDiceButtonState doublePoints, PowerDiceButtonState additionalRoll, bool seesDouble, bool seesAdditional)
    {
        _table.Run(() => (_table.Model.IsDoublePointsInteractive, _table.Model.IsAdditionalRollInteractive) = (doublePoints, additionalRoll));
        _table.Passes(0.5);
        Assert.Equal((seesDouble, seesAdditional), (IsAtTable("DoublePoints"), IsAtTable("AdditionalRoll")));

        bool IsAtTable(string name) => _table.Root.Find(name)!.Anchored.X is > 0 and < 1080;
    }

    [Fact]
    public void The_settings_follow_the_hand_and_end_open_or_closed()
    {
        var board = Screen.NewGameButton.Node.Parent!.Find("Settings/Panel")!;
        var drag = _table.Get<GameSettingsView>().DragController;
        var closed = board.World;
        var way = drag.FullPath;
        var reports = new List<float>();
        drag.OnPanelPositionChanged += reports.Add;

        Drag(way + new Vector2(4, 50), isLetGo: false);
        Assert.Equal(closed + way + new Vector2(1, 0), board.World);
        Drag(new Vector2(-60, 0), isLetGo: false);
        Assert.Equal(closed, board.World);
        Assert.Equal([0, 1], reports);

        Drag(way / 2, isLetGo: true);
        _table.Passes(1);
        Assert.Equal(closed + way, board.World);
        _table.Taps(new RandomRollSignal());
        _table.Passes(1);
        Assert.Equal(closed, board.World);

        void Drag(Vector2 by, bool isLetGo) => _table.Run(() =>
        {
            board.World = closed;
            var hand = (IDrag)drag;
            hand.DragBegan(new Pointer(Vector2.Zero, Vector2.Zero));
            hand.Dragged(new Pointer(by, by));
            if (isLetGo)
                hand.DragEnded(new Pointer(by, Vector2.Zero));
        });
    }

    [Fact]
    public void Marks_stand_under_the_dice_that_score_together()
    {
        var row = _table.Get<DeskView>().Rows[1];
        var mark = row.CombinationIndicators[0];
        var frame = row.Node.Find("Combination")!;
        _table.Run(() => mark.Show(firstIndex: 2, count: 3, score: 500));
        Assert.Equal((2 * (RowView.PlaceWidth + RowView.Gap), 3 * RowView.PlaceWidth + 2 * RowView.Gap), (frame.Anchored.X, frame.Size.X));
        Assert.True(frame.Find("Outline")!.Get<Image>()!.Shown);
        Assert.Equal("500", frame.Find("Number")!.Get<Label>()!.Text);

        _table.Run(() => mark.Show(firstIndex: 0, count: 1, score: -1));
        Assert.Equal(RowView.PlaceWidth, frame.Size.X);
        Assert.False(frame.Find("Outline")!.Get<Image>()!.Shown);
        Assert.Equal((false, true), (frame.Find("Number")!.Get<Label>()!.Shown, frame.Find("Unknown")!.ActiveInTree));
    }
}

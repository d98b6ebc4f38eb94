using GameLogic;
using GameUI;
using Protocol;

namespace Client.Tests.Game.Views;

/// <summary>A roll in which no die scores waits for its player, but not for ever.</summary>
public sealed class LostRollTests : IDisposable
{
    private readonly TestTable _table = new(isSeen: true);
    private readonly List<double> _accepted = [];
    private double _lost;

    public LostRollTests()
    {
        _table.Hears<RandomRollSignal>(() => _accepted.Add(GameLoop.Current.Clock.Now - _lost));
        _table.Run(() => _table.Model.LocalPlayer.IsConnected = true);
    }

    public void Dispose() => _table.Dispose();

    private Group Popup => _table.Root.Find("LostRoll")!.Group!;

    [Fact]
    public void The_loss_is_accepted_once_after_nine_seconds()
    {
        Loses();
        // A click that was meant for a die doesn't count.
        _table.Passes(0.2);
        Assert.False(_table.Root.Find("AcceptLoss")!.Hit);
        _table.Passes(0.8);
        Assert.True(_table.Root.Find("AcceptLoss")!.Hit);
        Assert.Equal((1, true), (Popup.Alpha, Popup.TakesInput));
        _table.Passes(7.8);
        Assert.Empty(_accepted);
        _table.Passes(20);
        Assert.Equal(9, Assert.Single(_accepted), 0.05);
        Assert.Equal((0, false), (Popup.Alpha, Popup.TakesInput));
    }

    [Fact]
    public void Who_chooses_himself_is_not_hurried()
    {
        Loses();
        _table.Passes(3);
        _table.Taps(new UnDobrixSignal());
        Assert.Equal(GameModelState.Client_WaitingForResponse, _table.Model.State);
        _table.Passes(10);
        Assert.Empty(_accepted);
        Assert.Equal(0, Popup.Alpha);
    }

    [Fact]
    public void The_opponents_loss_is_his_own_business()
    {
        _table.PassesTurn(to: 2);
        Loses();
        _table.Passes(12);
        Assert.Empty(_accepted);
        Assert.Equal(0, Popup.Alpha);
    }

    [Fact]
    public void The_price_of_a_third_loss_in_a_row_is_named_before_the_choice()
    {
        Loses();
        Assert.False(_table.Root.Find("Penalty")!.Active);
        _table.Run(() =>
        {
            var board = _table.Board;
            board.CurrentRoundIndex = 2;
            board.Rounds[0].Dobrix = board.Rounds[1].Dobrix = true;
            _table.Model.State = GameModelState.StartRound;
        });
        Loses();
        Assert.Contains("500", _table.Root.Find("Penalty")!.Get<Label>()!.Text);
    }

    [Fact]
    public void Nothing_is_accepted_at_a_table_that_was_left()
    {
        Loses();
        _table.Passes(3);
        _table.Hides();
        _table.Passes(10);
        Assert.Empty(_accepted);
    }

    /// <summary>Until the dice lie.</summary>
    private void Loses()
    {
        _table.Says(NetworkCodes.Game.RollResponse, (2, "234623"), (3, true));
        while (_table.Model.State != GameModelState.Dobrix)
            _table.Passes(1 / 60.0);
        _table.Run(() => _lost = GameLoop.Current.Clock.Now);
    }
}

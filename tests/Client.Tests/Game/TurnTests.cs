using GameLogic;
using Protocol;

namespace Client.Tests.Game;

public sealed class TurnTests : IDisposable
{
    private readonly TestTable _table = new();

    public void Dispose() => _table.Dispose();

    [Fact]
    public void The_cup_means_what_the_turn_makes_of_it()
    {
        _table.Taps(new RandomRollSignal());
        Assert.Equal("11", _table.Sent[^1]);

        _table.Rolls("155234");
        CheckRefused(GameMessage.SelectDice);
        _table.Picks(3);
        CheckRefused(GameMessage.WrongDiceChoice);
        _table.Picks(3, 0);
        _table.Taps(new RandomRollSignal());
        Assert.Equal("12 11", _table.Sent[^1]);

        _table.Rolls("111555");
        _table.Picks(0, 1, 2, 3, 4, 5);
        Assert.Equal(GameModelState.Client_FreeRoll, _table.Model.State);
        _table.Taps(new RandomRollSignal());
        Assert.Equal("12 11", _table.Sent[^1]);
        CheckNothing();

        _table.Rolls("234623", isLost: true);
        _table.Taps(new RandomRollSignal());
        Assert.Equal("15", _table.Sent[^1]);

        _table.EndsRound("dobrix", 0);
        _table.PassesTurn(to: 2);
        CheckRefused(GameMessage.OpponentsTurn);

        // Whoever presses just before his turn begins isn't told afterwards that it is the other's.
        CheckNothing();
        _table.PassesTurn(to: 1);
        Assert.Equal(GameMessage.None, _table.Model.ActiveMessage);
    }

    [Fact]
    public void Dice_set_aside_lie_in_order_and_are_worth_something_only_together()
    {
        _table.Rolls("515313");
        _table.Picks(0, 1, 2);
        Assert.Equal(("155", 200, true), Row());
        _table.Picks(3);
        Assert.Equal(("1355", 200, false), Row());
        Assert.Equal([(1, 100), (5, 50), (5, 50), (3, -1)], _table.Model.Desk.Rows[0].RowItems.Select(item => (item.Roll[0], item.Score)));

        _table.Taps(new RemoveDieFromRowSignal { rowIndex = 0, dieIndex = 1 });
        _table.Taps(new RemoveDieFromRowSignal { rowIndex = 1, dieIndex = 0 });
        _table.Taps(new RemoveDieFromRowSignal { rowIndex = 0, dieIndex = 5 });
        Assert.Equal(("155", 200, true), Row());
        Assert.Equal(200, _table.Board.GetTotalScore());

        _table.Says(NetworkCodes.Game.ValidateTurnResponse, (2, 200), (4, 1));
        _table.Rolls("153");
        _table.Taps(new RemoveDieFromRowSignal { rowIndex = 0, dieIndex = 0 });
        Assert.Equal(("155", 200, true), Row());
        _table.Picks(1);
        Assert.Equal(250, _table.Board.GetTotalScore());
    }

    [Fact]
    public void Who_picks_too_few_of_the_glowing_dice_is_told_so()
    {
        _table.Rolls("224466");
        _table.Passes(1.5);
        _table.Picks(0);
        CheckRefused(GameMessage.IncompleteChoice);
    }

    [Fact]
    public void A_turn_without_a_lost_roll_was_lost_to_the_clock()
    {
        _table.Rolls("155234");
        CheckNothing();
        Assert.Equal(GameMessage.SelectDice, _table.Model.ActiveMessage);
        // It can't wait until the other words are gone.
        _table.EndsRound("dobrix", 0);
        Assert.Equal(GameMessage.TimeIsUp, _table.Model.ActiveMessage);
    }

    [Theory]
    [InlineData(149, CollectButtonState.CollectInactive, PowerDiceButtonState.Visible)]
    [InlineData(150, CollectButtonState.CollectInactive, PowerDiceButtonState.Interactive)]
    [InlineData(299, CollectButtonState.CollectInactive, PowerDiceButtonState.Interactive)]
    [InlineData(300, CollectButtonState.CollectInteractable, PowerDiceButtonState.Interactive)]
    public void Points_decide_whether_to_bank_or_to_double(int points, CollectButtonState bank, PowerDiceButtonState twice)
    {
        _table.Board.GetCurrentRound()!.Score = points;
        _table.Rolls("234623", isLost: true);
        _table.Says(NetworkCodes.Game.UsePowerDiceResponse, (2, "-F"));
        Assert.Equal((bank, twice), (_table.Model.IsCollectInteractive, _table.Model.IsDoublePointsInteractive));
    }

    [Fact]
    public void Each_power_die_serves_once_where_the_room_allows_it()
    {
        _table.Room.PowerDiceEnabled = false;
        _table.Rolls("155234");
        Assert.Equal((PowerDiceButtonState.Hidden, PowerDiceButtonState.Hidden), Buttons());
        _table.Room.PowerDiceEnabled = true;
        _table.Rolls("234623", isLost: true);
        Assert.Equal(PowerDiceButtonState.Interactive, _table.Model.IsUnDobrixInteractive);
        _table.Taps(new UnDobrixSignal());
        _table.Says(NetworkCodes.Game.UsePowerDiceResponse, (2, "-F"));
        Assert.Equal(PowerDiceButtonState.Interactive, _table.Model.IsAdditionalRollInteractive);
        _table.Taps(new AdditionalRollSignal());
        _table.Says(NetworkCodes.Game.UsePowerDiceResponse, (2, "AR"));
        Assert.Equal(["14", "14 11"], _table.Sent);

        _table.Rolls("234623", isLost: true);
        Assert.Equal((PowerDiceButtonState.Visible, PowerDiceButtonState.Used), Buttons());
        _table.Taps(new UnDobrixSignal());
        _table.Taps(new AdditionalRollSignal());
        Assert.Equal(2, _table.Sent.Count);

        _table.PassesTurn(to: 2);
        Assert.Equal((PowerDiceButtonState.Hidden, PowerDiceButtonState.Hidden), Buttons());

        (PowerDiceButtonState, PowerDiceButtonState) Buttons() => (_table.Model.IsUnDobrixInteractive, _table.Model.IsAdditionalRollInteractive);
    }

    [Fact]
    public void Three_lost_rounds_in_a_row_cost_more_each_time()
    {
        int[] expected = [0, 0, -500, 0, 0, -1000];
        foreach (var score in expected)
        {
            _table.Rolls("234623", isLost: true);
            _table.Taps(new RandomRollSignal());
            Assert.Equal(score, _table.Board.GetCurrentRound()!.Score);
            _table.EndsRound("dobrix", score);
        }

        // The next match counts anew.
        _table.Says(NetworkCodes.Game.StartGameResponse, (2, 1), (3, 30));
        foreach (var score in expected.Take(3))
        {
            _table.Rolls("234623", isLost: true);
            _table.Taps(new RandomRollSignal());
            Assert.Equal(score, _table.Board.GetCurrentRound()!.Score);
            _table.EndsRound("dobrix", score);
        }
    }

    [Fact]
    public void The_best_pick_is_framed_after_a_second()
    {
        _table.Rolls("552234");
        _table.Passes(0.9);
        Assert.DoesNotContain(_table.Model.CurrentRoll, die => die.IsFramed);
        _table.Passes(0.2);
        Assert.Equal([true, true, false, false, false, false], _table.Model.CurrentRoll.Select(die => die.IsFramed));
    }

    [Fact]
    public void What_cannot_be_read_changes_nothing()
    {
        _table.Rolls("155234");
        _table.Says(NetworkCodes.Game.RollResponse, (2, "15x"), (3, false));
        _table.Says(NetworkCodes.Game.RollResponse, (2, "155"), (3, 0));
        _table.Says(NetworkCodes.Game.ValidateTurnResponse, (2, 0), (4, 6));
        Assert.Equal(3, _table.TakeErrors().Length);
        Assert.Equal("155234", string.Concat(_table.Model.CurrentRoll));
        Assert.Equal((0, 0, GameModelState.Pick), (_table.Board.GetTotalScore(), _table.Model.Desk.CurrentLevel, _table.Model.State));
    }

    private (string, int, bool) Row()
    {
        var row = _table.Model.Desk.Rows[0];
        return ($"{row}", row.Score, row.IsValid);
    }

    private void CheckRefused(GameMessage message)
    {
        CheckNothing();
        Assert.Equal(message, _table.Model.ActiveMessage);
        _table.Passes(2.1);
        Assert.Equal(GameMessage.None, _table.Model.ActiveMessage);
    }

    private void CheckNothing()
    {
        var sent = _table.Sent.Count;
        _table.Taps(new RandomRollSignal());
        Assert.Equal(sent, _table.Sent.Count);
    }
}

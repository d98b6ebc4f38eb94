using GameLogic;
using Protocol;

namespace Client.Tests.Game;

/// <summary>The server's picture of the match, where it could make the client act twice.</summary>
public sealed class SnapshotTests : IDisposable
{
    private readonly TestTable _table = new();

    public void Dispose() => _table.Dispose();

    [Fact]
    public void What_the_server_has_dealt_with_is_not_done_again()
    {
        // The answer to the roll got lost. The roll was a lost one, which the player has not accepted.
        _table.Taps(new RandomRollSignal());
        Says(lastId: _table.LastId, roll: [2, 3, 4, 6, 2, 3], GameModelState.Dobrix);
        Assert.Equal(["11"], _table.Sent);
        Assert.Equal((GameModelState.Dobrix, PowerDiceButtonState.Interactive), (_table.Model.State, _table.Model.IsUnDobrixInteractive));
    }

    [Fact]
    public void A_picture_older_than_the_last_request_is_passed_over()
    {
        _table.Rolls("155234");
        _table.Picks(0);
        var before = _table.LastId;
        _table.Taps(new RandomRollSignal());
        Says(before, roll: [1, 5, 5, 2, 3, 4], GameModelState.Pick, setAside: 0);
        Assert.Equal(["13", "12 11"], _table.Sent);
        Assert.Equal(GameModelState.Client_WaitingForResponse, _table.Model.State);
    }

    [Fact]
    public void A_refused_request_is_not_sent_again()
    {
        _table.Rolls("234623", isLost: true);
        _table.Taps(new UnDobrixSignal());
        Says(_table.LastId, roll: [2, 3, 4, 6, 2, 3], GameModelState.Dobrix);
        Says(_table.LastId, roll: [2, 3, 4, 6, 2, 3], GameModelState.Dobrix);
        Assert.Equal(["14"], _table.Sent);
    }

    [Fact]
    public void Whoever_asks_too_late_reads_that_his_time_is_up()
    {
        _table.Rolls("155234");
        _table.Picks(0);
        _table.Taps(new RandomRollSignal());
        _table.EndsRound("dobrix", 0);
        Assert.Equal(GameMessage.TimeIsUp, _table.Model.ActiveMessage);
        // The refusal.
        Says(_table.LastId, roll: [], GameModelState.StartRound);
        Assert.Equal(GameMessage.TimeIsUp, _table.Model.ActiveMessage);
    }

    [Fact]
    public void Dice_that_the_server_did_not_hear_of_are_moved_again()
    {
        _table.Rolls("155234");
        _table.Picks(0, 1);
        Says(lastId: 0, roll: [1, 5, 5, 2, 3, 4], GameModelState.Pick, setAside: 0);
        Assert.Equal(["13", "13", "13"], _table.Sent);
        Assert.Equal(("15", 150), ($"{_table.Model.Desk.Rows[0]}", _table.Board.IntermediateScore));
        Assert.Equal([true, true, true, false, false, false], _table.Model.CurrentRoll.Select(die => die.IsFramed));
    }

    [Fact]
    public void A_picture_that_contradicts_itself_changes_nothing()
    {
        _table.Rolls("155234");
        _table.Picks(0);
        Says(lastId: 0, roll: [1, 5], GameModelState.Pick, setAside: 2);
        Assert.Single(_table.TakeErrors());
        Assert.Equal(("155234", "1", GameModelState.Pick), (string.Concat(_table.Model.CurrentRoll), $"{_table.Model.Desk.Rows[0]}", _table.Model.State));
    }

    /// <param name="setAside">Places in the roll.</param>
    private void Says(int lastId, byte[] roll, GameModelState state, params byte[] setAside) => _table.Says(NetworkCodes.Sync.EventCode, [
        (0, 1), (1, lastId), (2, 20), (3, new int[][] { [0], [0] }), (4, new short[][] { [0], [0] }),
        (5, roll), (6, setAside), (7, Array.Empty<byte[]>()), (9, (byte)state),
    ]);
}

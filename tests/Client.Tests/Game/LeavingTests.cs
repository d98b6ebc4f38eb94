using Components.GameServices;
using GameLogic;
using Protocol;

namespace Client.Tests.Game;

/// <summary>Ways out of a match. There is one end, whoever comes first.</summary>
public sealed class LeavingTests : IDisposable
{
    private readonly TestTable _table = new(isSeen: true);
    private readonly List<SystemMessageConfigurationSignal> _messages = [];

    public LeavingTests() => _table.Hears<SystemMessageConfigurationSignal>(_messages.Add);

    public void Dispose() => _table.Dispose();

    private void Ends(params int[] scores) => _table.Says(NetworkCodes.Game.EndGameResponse,
        (1, new Table { { (byte)0, 0 }, { (byte)1, scores }, { (byte)3, scores[0] > scores[1] }, { (byte)4, 190 } }));

    [Fact]
    public void The_end_names_the_players_and_the_prize()
    {
        _table.Run(() => (_table.Model.LocalPlayer.Username, _table.Model.Opponent.Username) = ("Ann", "<size=99>Bob"));
        Ends(900, 4000);
        var message = Assert.Single(_messages);
        Assert.Equal("loser", message.TitleText);
        Assert.Equal(" size=99>Bob  4000\nAnn  900\nChips: +190", message.MessageText);
        Assert.Equal(GameModelState.EndGame, _table.Model.State);

        // It comes only once, and nothing at the table works any more.
        Ends(900, 4000);
        _table.Rolls("152346");
        Assert.Single(_messages);
        Assert.Empty(_table.Model.Dice);
    }

    [Fact]
    public void Who_has_left_hears_no_more_of_the_match()
    {
        _table.Taps(new LeaveGameSignal());
        Assert.Equal(GameModelState.EndGame, _table.Model.State);
        Ends(4000, 900);
        Assert.Empty(_messages);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_a_running_match_is_lost_with_its_room(bool isRunning)
    {
        _table.Run(() => ApplicationState.Instance.IsGameRunning = isRunning);
        _table.Taps(new JoinRoomFailedSignal(32758));
        _table.Passes(1);
        Assert.Equal(!isRunning, _table.Get<SceneTransitionController>().IsActive(SceneNames.Game));
    }
}

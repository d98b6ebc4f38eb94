using Components.Analytics;
using Components.ConnectionManagement;
using Components.GameServices;
using Components.Profile;
using GameLogic;
using GameLogic.Commands;
using Protocol;

namespace Client.Tests.Game;

/// <summary>Ways out of a match. There is one end, whoever comes first.</summary>
public sealed class LeavingTests : IDisposable
{
    private readonly TestTable _table = new(isSeen: true);

    public LeavingTests()
    {
        _table.Client.Register<PlainScene>(SceneNames.GameOver_DuelGame);
        _table.Run(() => _table.Client.Director.Deactivate(SceneNames.LoginScreen, immediately: true));
        _table.Run(_table.Get<IConnectionTasks>().RejoinRoom);
        _table.Passes(0.5);
    }

    public void Dispose() => _table.Dispose();

    private string[] Results => [.. _table.Client.Reports.Where(report => report == "+" + SceneNames.GameOver_DuelGame)];

    private void Ends()
    {
        _table.Says(NetworkCodes.Game.EndGameResponse, (1, new Table { { (byte)0, 0 } }));
        // The table rests for a second before it gives way to the result.
        _table.Passes(2);
    }

    [Fact]
    public void A_match_ends_once_and_then_nothing_at_the_table_works()
    {
        Ends();
        Assert.Single(Results);
        Assert.Equal(GameModelState.EndGame, _table.Model.State);

        Ends();
        _table.Rolls("152346");
        Assert.Single(Results);
        Assert.Empty(_table.Model.Dice);
    }

    [Fact]
    public void Who_has_lost_his_connection_meanwhile_stays_at_the_login_screen()
    {
        _table.Run(() => _table.Client.Director.LoadAndActivate(SceneNames.LoginScreen));
        _table.Passes(0.5);
        Ends();
        Assert.Empty(Results);
        Assert.False(_table.Client.Contexts.IsActive(ExecutionContext.PostGame));
    }

    [Fact]
    public void Who_has_left_hears_no_more_of_the_match()
    {
        _table.Taps(new LeaveGameSignal());
        Assert.Equal(GameModelState.EndGame, _table.Model.State);
        Ends();
        Assert.Empty(Results);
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

    [Theory]
    [InlineData(GameMode.Duel, "1", "ftue_tutor_step game_first_duel_end", "duel_complete exit 100 650")]
    [InlineData(GameMode.Duel, "3", "duel_complete exit 100 650")]
    [InlineData(GameMode.Duel, null, "duel_complete exit 100 650")]
    [InlineData(GameMode.Risk, "1")]
    public void A_duel_left_early_is_reported(GameMode mode, string? games, params string[] reports)
    {
        var book = new Book();
        _table.Run(() =>
        {
            if (games != null)
                _table.Get<IPlayerStatisticsData>().DuelStats.Add(new StatisticItemModel { Name = "Total Games", Value = games });
            (_table.Room.GameMode, _table.Room.Bet, _table.Board.GetCurrentRound()!.Score) = (mode, 100, 650);
        });
        _table.Makes<SendDuelExitAnalyticsCommand>(_table.Makes<DuelEndReport>(new AnalyticEvents(book))).Execute();
        Assert.Equal(reports, book.Reports);
    }

    private sealed class Book : IAnalyticsSink
    {
        public List<string> Reports { get; } = [];

        public void Report(string eventName, IReadOnlyDictionary<string, object?> data) =>
            Reports.Add(string.Join(' ', new[] { "tutor_step", "reason", "bet", "final_score" }.Where(data.ContainsKey).Select(key => data[key]).Prepend(eventName)));
    }
}

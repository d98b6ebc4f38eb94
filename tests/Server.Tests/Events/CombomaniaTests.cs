using Protocol;
using Protocol.Lobby;
using Server.Accounts;
using Server.Matches;
using static Protocol.NetworkCodes;

namespace Server.Tests.Events;

public sealed class CombomaniaTests : IDisposable
{
    private const int Hour = 3600;
    private const int Day = 24 * Hour;

    /// <summary>Of all levels together.</summary>
    private const int Through = 1250;

    private readonly TestServer _server = new();
    private int _matches;

    public void Dispose() => _server.Dispose();

    [Fact]
    public void Points_carry_over_from_level_to_level_and_each_level_pays_once()
    {
        var client = Comes();
        Plays(client, 59);
        Assert.Equal((0, 59, 60), At(State(client)));
        Assert.Equal((false, 100), (Claims(client, 0), Account(client).Chips));
        Plays(client, 100);
        Assert.Equal((2, 19, 100), At(State(client)));
        Assert.Equal(EventStatus.GetReward, Entry(client).Status);

        Assert.True(Claims(client, 0));
        Assert.True(Claims(client, 0));
        Assert.Equal(400, Account(client).Chips);
        Assert.True(Claims(client, 1));
        Assert.False(Claims(client, 2) || Claims(client, -1) || Claims(client, 8));
        Assert.Equal([true, true, false], State(client).Levels.Take(3).Select(level => level.IsClaimed));
        Assert.Equal(EventStatus.Current, Entry(client).Status);

        Plays(client, 2000);
        Assert.Equal((7, 280, 280), At(State(client)));
        Assert.Equal(CombomaniaSecondStageStatus.Available, State(client).SecondStage);
        Assert.True(Claims(client, 7));
        Assert.True(Account(client).Collection.PartsOf(107) > 0);
    }

    [Fact]
    public void An_advert_multiplies_the_points_of_the_last_duel_once()
    {
        var client = Comes();
        var web = new WebVisitor(_server);
        Assert.Null(web.Begin("_event_points3"));
        Plays(client, 40);
        Plays(client, 20);
        Assert.Null(web.Begin("_event_points6"));
        Assert.Equal(200, web.Watch("_event_points3"));
        Assert.Equal((1, 40, 80), At(State(client)));
        Assert.Null(web.Begin("_event_points3"));

        // The run ends during an advert: the next one gets the points.
        Plays(client, 10);
        var ticket = web.Begin("_event_points5")!;
        _server.Pass(7 * Day);
        Assert.Equal(200, web.Watched("_event_points5", ticket));
        Assert.Equal((0, 40, 60), At(State(client)));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.5)]
    public void Whoever_was_at_the_leaderboard_takes_his_prize_after_the_end_while_his_points_count_for_the_next_run(double firstStart)
    {
        // All runs begin at the part of a second at which the server first started.
        _server.Clock.Sleep(TimeSpan.FromSeconds(firstStart));
        _server.KillAndStart(() => Directory.Delete(_server.Data, recursive: true));
        var (first, second, third) = (Comes(), Comes('b'), Comes('c'));
        Plays(first, 9000);
        Plays(second, 8000);
        Plays(third, 70);
        var board = Leaders(second);
        Assert.Equal(50, board.Count);
        Assert.Equal([9000, 8000], board.Take(2).Select(player => player.Points));
        Assert.Equal((true, 3000), (board[1].IsLocal, board[1].Rewards[0].Value));
        Assert.Equal(70, board[2].Points);
        for (var level = 0; level < 8; level++)
            Claims(second, level);

        var run = Entry(second).UniqueId;
        _server.Pass(Entry(second).TimeLeft + 5);
        // The third gets what he left, and is in the new run at once.
        Assert.Equal((400, 1), (Account(third).Chips, third.Count(Master.ShopRewards)));
        Assert.Equal((0, 0, 60), At(State(third)));
        Assert.NotEqual(run, Entry(third).UniqueId);

        Assert.Equal((run, EventStatus.Current), (Entry(second).UniqueId, Entry(second).Status));
        Assert.Equal(CombomaniaSecondStageStatus.Calculating, State(second).SecondStage);
        Assert.False(TakesPrize(second));
        _server.Pass(60);
        Assert.Equal((run, EventStatus.GetReward), (Entry(second).UniqueId, Entry(second).Status));
        Assert.True(State(second).IsPrizeWaiting);
        Plays(second, 65);

        var chips = Account(second).Chips;
        Assert.True(TakesPrize(second));
        Assert.True(TakesPrize(second));
        Assert.Equal(chips + 3000, Account(second).Chips);
        Assert.Equal((run, EventStatus.Current), (Entry(second).UniqueId, Entry(second).Status));
        Assert.Equal((1, 5, 80), At(State(second)));
        Assert.NotEqual(run, Entry(second).UniqueId);

        // The first never looks, and loses nothing.
        var told = first.Count(Master.ShopRewards);
        chips = Account(first).Chips;
        _server.Pass(Day);
        Assert.Equal((told + 1, chips + 5000), (first.Count(Master.ShopRewards), Account(first).Chips));
        Assert.NotEqual(run, Entry(first).UniqueId);
    }

    [Fact]
    public void Rivals_are_the_same_for_all_and_gather_their_points_over_the_run()
    {
        var (one, other) = (Comes(), Comes('b'));
        Plays(one, Through);
        Plays(other, Through);
        Assert.Equal(Rivals(one), Rivals(other));
        var before = Leaders(one);
        Assert.Equal(0, before.ToList().FindIndex(player => player.IsLocal));
        _server.Pass(3 * Day);
        _server.KillAndStart();
        one = _server.Player();
        _server.Pass(10);
        Assert.InRange(Leaders(one)[0].Points, 1800, 2100);
        _server.Pass((4 * Day) - 60);
        Assert.InRange(Leaders(one)[0].Points, 4400, 4500);
        Assert.True(Leaders(one).ToList().FindIndex(player => player.IsLocal) > 40);

        IEnumerable<(string, int)> Rivals(TestClient client) => Leaders(client).Where(player => player.Points < Through).Select(player => (player.Name, player.Points));
    }

    private static (int Level, int Points, int Required) At(CombomaniaState state) => (state.Level, state.Points, state.Required);

    private static CombomaniaState State(TestClient client) => TableRecord.Read<CombomaniaState>(client.Ask(Master.CombomaniaInfo)!);

    private static IReadOnlyList<CombomaniaLeader> Leaders(TestClient client) => TableRecord.Read<CombomaniaLeaders>(client.Ask(Master.CombomaniaLeaderboard)!).Players;

    private static bool Claims(TestClient client, int level) =>
        TableRecord.Read<CombomaniaLevelClaimed>(client.Ask(Master.ClaimCombomaniaReward, TableRecord.ToTable(new ClaimCombomaniaLevel(level)))!).IsGranted;

    private static bool TakesPrize(TestClient client) => TableRecord.Read<CombomaniaPrizeClaimed>(client.Ask(Master.ClaimSecondStageReward)!).IsGranted;

    private Account Account(TestClient client) => _server.Game.Accounts.Get(client.Id);

    /// <summary>As the client knows it by now.</summary>
    private EventEntry Entry(TestClient client)
    {
        _server.Pass(2);
        return TableRecord.Read<EventsNews>(client.Events.Last(one => one.Code == Master.GetActiveEvents).Content).Events.Single(entry => entry.Type == EventTypeId.ComboMania);
    }

    private TestClient Comes(char device = 'a')
    {
        var client = _server.Player(device);
        _server.Pass(10);
        _server.Game.Accounts.Change(client.Id, player => player with { Level = 2, Chips = 100 });
        _server.Pass(2);
        return client;
    }

    private void Plays(TestClient client, int points)
    {
        var (accounts, match) = (_server.Game.Accounts, $"{++_matches}");
        Assert.Empty(accounts.Open(new OpenMatch(match, new Stake(RewardType.Chips, 0), [client.Id])));
        accounts.Close(match, [new MatchResult { AccountId = client.Id, Mode = MatchMode.Duel, Bet = 0, IsWon = false, Score = 0, OpponentMark = 0, EventPoints = points }]);
    }
}

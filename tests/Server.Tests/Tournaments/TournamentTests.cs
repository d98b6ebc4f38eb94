using Protocol;
using Protocol.Lobby;
using Protocol.Settings;
using Server.Accounts;
using Server.Matches;
using Server.Tests.Accounts;
using Master = Protocol.NetworkCodes.Master;

namespace Server.Tests.Tournaments;

public sealed class TournamentTests
{
    private const double Hour = 3600;
    private const int BeyondAll = 50_000;

    [Fact]
    public void Whoever_watches_sees_pool_places_and_his_own_standing_change()
    {
        using var server = new TestServer();
        var (ada, bob) = (server.Player('a'), server.Player('b'));
        ada.Ask(Master.SubscribeToTournaments);
        var first = News(ada).Single();
        Assert.Equal(("all", 3), (first.Extent, first.Tournaments.Count));
        var daily = Daily(first);
        Assert.Equal((0, 0, 19 * 3600), (daily.Own.Place, daily.Own.Score, daily.SecondsLeft));
        Assert.Equal(new TournamentBet(RewardType.Chips, 500), daily.Bets[0]);

        // Bob beats everybody, and Ada does so later: he stays the first.
        Plays(server, bob, daily.Id, BeyondAll);
        server.Pass(3);
        var changed = Daily(News(ada)[^1]);
        Assert.Equal((TournamentNews.Changes, BeyondAll, 0), (News(ada)[^1].Extent, changed.Groups[0].LowestScore, changed.Own.Place));
        Plays(server, ada, daily.Id, BeyondAll);
        server.Pass(3);
        Assert.Equal((2, BeyondAll), Daily(News(ada)[^1]).Own is var own ? (own.Place, own.Score) : default);

        var leaders = TableRecord.Read<TournamentLeaders>(ada.Ask(Master.TournamentLeaderboard, new Table { [0] = daily.Id })!).Players;
        Assert.Equal([server.Game.Accounts.Get(bob.Id).Name, server.Game.Accounts.Get(ada.Id).Name], leaders.Take(2).Select(one => one.Name));
        Assert.True(leaders[1].IsLocal);

        // The others go on playing, so the pool grows until the end; then there is a new tournament in its place.
        server.Pass(19 * Hour);
        var pools = News(ada).Select(news => news.Tournaments.GetValueOrDefault(daily.Id)).OfType<Table>().Where(one => one.Count > 0)
            .Select(one => TableRecord.Read<TournamentInfo>(one).Pools[0].Value).ToList();
        Assert.Equal(pools.Order(), pools);
        Assert.True(pools[^1] > pools[0]);
        var end = News(ada).Last(news => news.Tournaments.ContainsKey(daily.Id));
        Assert.Equal((0, 2), (end.Tournaments[daily.Id].Count, end.Tournaments.Count));

        ada.Ask(Master.UnsubscribeFromTournaments);
        var told = News(ada).Count;
        server.Pass(2 * Hour);
        Assert.Equal(told, News(ada).Count);
    }

    [Fact]
    public void What_ends_while_nobody_is_there_is_settled_once_and_its_prize_is_taken_once()
    {
        using var server = new TestServer();
        var ada = server.Player();
        ada.Ask(Master.SubscribeToTournaments);
        var daily = Daily(News(ada).Single());
        Plays(server, ada, daily.Id, 100);
        Plays(server, ada, daily.Id, BeyondAll);
        var before = server.Game.Accounts.Get(ada.Id);

        server.KillAndStart(() => server.Clock.Pass(TimeSpan.FromHours(30), () => { }));
        server.KillAndStart();
        ada = server.Player();
        server.Pass(10);
        var over = TableRecord.Read<TournamentOver>(ada.Events.Single(one => one.Code == Master.TournamentReward).Content);
        Assert.Equal(("tournament/daily", 1, BeyondAll, 3), (over.Title, over.Place, over.Score, over.Podium.Count));
        Assert.Equal([new Prize(RewardType.Chips, over.Prizes[0].Value), new Prize(RewardType.Chest, 1, "golden")], over.Prizes);

        Assert.Equal([true, false], new[] { Claim(ada), Claim(ada) });

        // The chest has opened in the lobby and held more.
        Assert.InRange(server.Game.Accounts.Get(ada.Id).Chips - before.Chips - over.Prizes[0].Value, 1, 5000);
        server.Pass(100 * Hour);
        Assert.Equal(1, ada.Count(Master.TournamentReward));
    }

    [Fact]
    public void Many_get_their_places_a_few_at_a_time_and_a_server_that_ends_meanwhile_goes_on_where_it_was()
    {
        using var server = new TestServer();
        var (tournament, players) = Many(server);

        server.KillAndStart(() => server.Clock.Pass(TimeSpan.FromHours(30), () => { }));
        server.Game.Step();
        Assert.InRange(Results().Count, 1, 30);

        server.KillAndStart();
        server.Pass(1);
        Assert.Equal(Enumerable.Range(1, players.Count), Results().Select(one => one.Place).Order());
        // All of a group win the same, whether they heard of it before or after.
        Assert.Single(Results().Where(one => one.Place is >= 4 and <= 10).Select(one => one.Prizes.Single()).Distinct());
        Assert.DoesNotContain(tournament, server.Game.Accounts.TournamentEntries.Tournaments);

        List<TournamentOver> Results() => [.. players.SelectMany(id => server.Game.Accounts.Get(id).EndedTournaments)];
    }

    /// <summary>A machine that starts with its clock ahead gets the right time a little later.</summary>
    [Fact]
    public void What_a_clock_that_is_ahead_has_begun_to_settle_is_finished_and_whoever_plays_after_it_gets_his_place()
    {
        using var server = new TestServer();
        var (tournament, players) = Many(server);

        server.KillAndStart(() => server.Clock.Sleep(TimeSpan.FromHours(30)));
        server.Game.Step();
        Assert.InRange(players.Sum(Results), 1, 30);
        server.KillAndStart(() => server.Clock.Sleep(TimeSpan.FromHours(-30)));
        server.Pass(1);
        Assert.All(players, id => Assert.Equal(1, Results(id)));

        Plays(server, players[0], tournament, BeyondAll);
        server.Pass(20 * Hour);
        Assert.Equal([2, 1], players.Take(2).Select(Results));

        int Results(int id) => server.Game.Accounts.Get(id).EndedTournaments.Count;
    }

    [Fact]
    public void A_match_under_way_at_the_end_counts_for_five_minutes_more()
    {
        using var server = new TestServer();
        var (ada, bob) = (server.Player('a'), server.Player('b'));
        ada.Ask(Master.SubscribeToTournaments);
        var daily = Daily(News(ada).Single());
        Plays(server, bob, daily.Id, 2000);
        server.Pass(19 * Hour + 240);
        Assert.Equal((null, true), (server.Game.Tournaments.Find(daily.Id), server.Game.Tournaments.IsOpen(daily.Id)));

        Plays(server, ada, daily.Id, BeyondAll);
        server.Pass(70);
        Assert.False(server.Game.Tournaments.IsOpen(daily.Id));
        Assert.Equal(1, TableRecord.Read<TournamentOver>(ada.Events.Single(one => one.Code == Master.TournamentReward).Content).Place);
        Assert.Equal(1, bob.Count(Master.TournamentReward));
    }

    [Fact]
    public void A_player_whose_account_is_lost_keeps_nobody_from_his_prize()
    {
        using var server = new TestServer();
        var (ada, bob) = (server.Player('a'), server.Player('b'));
        ada.Ask(Master.SubscribeToTournaments);
        var daily = Daily(News(ada).Single());
        Plays(server, ada, daily.Id, BeyondAll);
        Plays(server, bob, daily.Id, BeyondAll);
        server.KillAndStart(() =>
        {
            DamagedAccountsTests.Change(Path.Combine(server.Data, "accounts.db"), $"UPDATE accounts SET state = 'nothing' WHERE id = {ada.Id}");
            server.Clock.Pass(TimeSpan.FromHours(30), () => { });
        });
        bob = server.Player('b');
        server.Pass(10);
        Assert.Equal(2, TableRecord.Read<TournamentOver>(bob.Events.Single(one => one.Code == Master.TournamentReward).Content).Place);
    }

    [Fact]
    public void A_prize_comes_soon_after_the_machine_has_slept()
    {
        using var server = new TestServer();
        var ada = server.Player();
        ada.Ask(Master.SubscribeToTournaments);
        Plays(server, ada, Daily(News(ada).Single()).Id, BeyondAll);
        server.Clock.Sleep(TimeSpan.FromHours(30));
        server.Pass(70);
        Assert.Equal(1, ada.Count(Master.TournamentReward));
    }

    [Fact]
    public void Whoever_played_while_the_clock_was_far_ahead_gets_his_stakes_back_and_new_tournaments_run()
    {
        using var server = new TestServer();
        var ada = server.Player();
        server.Clock.Sleep(TimeSpan.FromDays(400));
        ada.Ask(Master.SubscribeToTournaments);
        var daily = Daily(News(ada).Single());
        Plays(server, ada, daily.Id, 100);
        Plays(server, ada, daily.Id, 50);
        Assert.Equal(2000, server.Game.Accounts.Get(ada.Id).Chips);

        server.Clock.Sleep(TimeSpan.FromDays(-400));
        server.Pass(100);
        Assert.Equal(3000, server.Game.Accounts.Get(ada.Id).Chips);
        Assert.Equal(1000, TableRecord.Read<ShopRewards>(ada.Events.Single(one => one.Code == Master.ShopRewards).Content).Purchased.Single().Amount);
        ada.Ask(Master.SubscribeToTournaments);
        Assert.InRange(Daily(News(ada)[^1]).SecondsLeft, 1, 24 * 3600);
    }

    [Fact]
    public void A_player_in_the_lobby_knows_what_is_open_and_when_his_result_comes()
    {
        using var server = new TestServer();
        var (ada, bob) = (server.Player('a'), server.Player('b'));
        ada.Ask(Master.SubscribeToTournaments);
        var daily = Daily(News(ada).Single());
        ada.Ask(Master.UnsubscribeFromTournaments);
        Plays(server, ada, daily.Id, 100);
        server.Pass(20);
        Assert.Equal(new TournamentOutlook(3, "", 0), Outlook(ada));

        server.Pass(daily.SecondsLeft);
        Assert.Equal((3, "tournament/daily", ""), (Outlook(ada).Open, Outlook(ada).Awaited, Outlook(bob).Awaited));
        Assert.InRange(Outlook(ada).SecondsToResult, 270, 300);
        server.Pass(300);
        Assert.Equal(new TournamentOutlook(3, "", 0), Outlook(ada));
        Assert.Equal(1, ada.Count(Master.TournamentReward));
    }

    private static TournamentOutlook Outlook(TestClient client) => TableRecord.Read<TournamentOutlook>(client.Events.Last(one => one.Code == Master.TournamentsOutlook).Content);

    private static TournamentInfo Daily(TournamentNews news) => news.Tournaments.Values.Where(one => one.Count > 0)
        .Select(TableRecord.Read<TournamentInfo>).First(one => one.Name == "tournament/daily");

    private static List<TournamentNews> News(TestClient client) =>
        [.. client.Events.Where(one => one.Code == Master.TournamentsInfo).Select(one => TableRecord.Read<TournamentNews>(one.Content))];

    /// <summary>More than are settled at once, each with a score of his own.</summary>
    private static (string Tournament, List<int> Players) Many(TestServer server)
    {
        var ada = server.Player();
        ada.Ask(Master.SubscribeToTournaments);
        var daily = Daily(News(ada).Single());
        var players = Enumerable.Range(0, 45).Select(number => server.Game.Accounts.Enter(Identity.Guest($"{number:x32}"), "").Id).ToList();
        for (var i = 0; i < players.Count; i++)
            Plays(server, players[i], daily.Id, BeyondAll + (i * 7 % players.Count));
        return (daily.Id, players);
    }

    private static bool Claim(TestClient client) => client.Ask(Master.ClaimMailReward, TableRecord.ToTable(new ClaimMail(MailType.Tournament)))![0] is true;

    private static void Plays(TestServer server, TestClient client, string tournament, int score) => Plays(server, client.Id, tournament, score);

    private static void Plays(TestServer server, int player, string tournament, int score)
    {
        var match = Guid.NewGuid().ToString();
        server.Game.Accounts.Open(new OpenMatch(match, new Stake(RewardType.Chips, 500), [player]));
        server.Game.Accounts.Close(match, [new MatchResult
        {
            AccountId = player, Mode = MatchMode.Tournament, Bet = 500, IsWon = true, Score = score, OpponentMark = 50, TournamentId = tournament,
        }]);
    }
}

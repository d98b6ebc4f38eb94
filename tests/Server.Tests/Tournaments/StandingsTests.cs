using Microsoft.Data.Sqlite;
using Protocol;
using Protocol.Lobby;
using Server.Events;
using Server.Matches;
using Server.Settings;
using Server.Tournaments;

namespace Server.Tests.Tournaments;

public sealed class StandingsTests
{
    private static readonly ServerSettings _settings = ServerSettings.Read(SettingsFolder.Default);

    [Fact]
    public void Places_are_right_after_each_match_and_when_a_player_has_gone()
    {
        using var server = new TestServer();
        var chance = new Random(3);
        var run = new TournamentRun(_settings.Tournaments.Kinds[0], server.Clock.GetUtcNow(), server.Clock.GetUtcNow().AddDays(1));
        var rivals = Enumerable.Range(0, 4).Select(number => new TournamentRival(new Rival($"rival {number}", "", 0), [(run.Start.AddSeconds(number * 7.5), chance.Next(8))])).ToList();
        var clients = "abcdef".Select(device => server.Player(device)).ToList();
        var players = clients.Select(client => client.Id).ToList();
        var scores = new Dictionary<string, (int Score, DateTimeOffset At)>();
        for (var i = 0; i < 150; i++)
        {
            server.Pass(1);
            var (player, score, now) = (players[chance.Next(players.Count)], chance.Next(12), server.Clock.GetUtcNow());
            foreach (var rival in rivals)
                if (rival.Matches[0].At <= now)
                    scores[rival.Who.Name] = (rival.Matches[0].Score, rival.Matches[0].At);
            var asIf = Now().With(player, score, now);
            Play(server, run.Id, player, score);
            if (!scores.TryGetValue($"{player}", out var earlier) || earlier.Score < score)
                scores[$"{player}"] = (score, now);
            var expected = scores.OrderByDescending(one => one.Value.Score).ThenBy(one => one.Value.At).Select((one, index) => (index + 1, one.Value.Score, one.Key == $"{player}")).ToList();

            Assert.Equal(expected, Now().Leaders(player, 30).Select(one => (one.Place, one.Score, one.IsLocal)));
            // A first match without a point has no place before it is over.
            if (asIf.Place > 0)
                Assert.Equal(expected.Where(one => one.Item1 <= 5 && (asIf.Place <= 5 || one.Item1 <= 3) || asIf.Place > 5 && (one.Item1 == asIf.Place || one.Item1 == asIf.Place - 1)), asIf.Lines.Select(one => (one.Place, one.Score, one.IsLocal)));
            if (i == 100)
            {
                clients[0].Line.Disconnect();
                server.Pass();
                server.Game.Accounts.Delete(players[0]);
                scores.Remove($"{players[0]}");
                players.RemoveAt(0);
            }
        }

        Standings Now() => new(run, rivals, server.Game.Accounts, _settings.Tournaments, server.Clock.GetUtcNow());
    }

    /// <summary>With a list made anew for each request, a few who look at it would hold up everybody.</summary>
    [Fact]
    public void A_look_at_the_places_costs_no_more_when_thousands_take_part()
    {
        using var server = new TestServer();
        var now = server.Clock.GetUtcNow();
        var run = new TournamentRun(_settings.Tournaments.Kinds[0], now, now.AddDays(1));
        server.KillAndStart(() =>
        {
            using var database = new SqliteConnection($"Data Source={Path.Combine(server.Data, "accounts.db")};Pooling=False");
            database.Open();
            using var command = database.CreateCommand();
            command.CommandText = $"WITH RECURSIVE n(i) AS (SELECT 100000 UNION ALL SELECT i + 1 FROM n WHERE i < 120000) INSERT INTO tournament_entries SELECT '{run.Id}', i, 3, i % 2000, i FROM n";
            command.ExecuteNonQuery();
        });
        var player = server.Player().Id;
        Look();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 10; i++)
        {
            Play(server, run.Id, player, 1000 + i);
            Look();
        }

        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 2_000_000);

        void Look()
        {
            var standings = new Standings(run, [], server.Game.Accounts, _settings.Tournaments, now);
            standings.Leaders(player, 30);
            standings.With(player, 1500, now);
            standings.Describe(player, now);
        }
    }

    private static void Play(TestServer server, string tournament, int player, int score)
    {
        var match = Guid.NewGuid().ToString();
        server.Game.Accounts.Open(new OpenMatch(match, new Stake(RewardType.Chips, 0), [player]));
        server.Game.Accounts.Close(match, [new MatchResult { AccountId = player, Mode = MatchMode.Tournament, Bet = 0, IsWon = true, Score = score, OpponentMark = 50, TournamentId = tournament }]);
    }
}

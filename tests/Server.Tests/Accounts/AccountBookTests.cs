using Microsoft.Data.Sqlite;
using Protocol;
using Server.Accounts;
using Server.Hosting;
using Server.Matches;
using Server.Settings;
using static Protocol.NetworkCodes;

namespace Server.Tests.Accounts;

public sealed class AccountBookTests
{
    private static readonly Stake _hundredChips = new(RewardType.Chips, 100);

    [Fact]
    public void A_killed_server_keeps_every_account_as_last_answered()
    {
        using var server = new TestServer();
        var client = server.Player();
        var id = client.Id;
        Assert.True(client.Ask(Master.SetNewAvatar, new Table { { 0, 3 } })!.Get<bool>(0));

        server.KillAndStart();

        var again = server.Player();
        Assert.Equal(id, again.Id);
        Assert.Equal("http://here/assets/avatars/fox.png", again.Info[5]);
        Assert.Equal(id + 1, server.Player('b').Id);
    }

    [Fact]
    public void A_place_in_the_ranking_is_counted_once_in_some_seconds_or_when_it_has_changed()
    {
        using var server = new TestServer();
        var accounts = server.Game.Accounts;
        var (ada, bob) = (server.Player('a').Id, server.Player('b').Id);
        Assert.Equal((1, 2), (accounts.Place(accounts.Get(ada)), accounts.Place(accounts.Get(bob))));

        accounts.Change(bob, one => one with { Stars = 5 });
        Assert.Equal((1, 1), (accounts.Place(accounts.Get(ada)), accounts.Place(accounts.Get(bob))));
        server.Pass(11);
        Assert.Equal((2, 1), (accounts.Place(accounts.Get(ada)), accounts.Place(accounts.Get(bob))));
    }

    [Fact]
    public void Stakes_of_a_match_that_a_killed_server_left_go_back()
    {
        using var server = new TestServer();
        var (ada, bob, learner) = (server.Player('a').Id, server.Player('b').Id, server.Player('c').Id);
        var matches = server.Referees.Office.Accounts;
        Assert.Empty(matches.Open(new OpenMatch("one", _hundredChips, [ada, bob])));
        Assert.Empty(matches.Open(new OpenMatch("two", new Stake(RewardType.PowerDice, 2), [ada])));
        Assert.Empty(matches.Open(new OpenMatch("practice", _hundredChips with { Amount = 0 }, [learner])));
        Assert.Empty(matches.Open(new OpenMatch("done", _hundredChips, [ada, bob])));
        matches.Close("done", [Result(ada, chips: 190), Result(bob)]);
        Assert.Equal((2990, 3), (matches.Read(ada).Chips, matches.Read(ada).PowerDice));

        server.KillAndStart();

        Assert.Equal((3090, 5, 2900), (Get(server, ada).Chips, Get(server, ada).PowerDice, Get(server, bob).Chips));
        Assert.Contains(server.Log.Lines, line => line.Text.StartsWith("4 stakes", StringComparison.Ordinal));
        Assert.Equal(0, Get(server, learner).Duels.Games);

        // Once only; the word of it comes until he has read it.
        Assert.Equal((1, 1, 0), (Told('a'), Told('b'), Told('c')));
        server.KillAndStart();
        Assert.Equal((3090, 1), (Get(server, ada).Chips, Told('a')));

        int Told(char who) => server.Player(who).Count(Master.MatchOver);
    }

    [Fact]
    public void A_disk_too_full_to_give_stakes_back_is_named_as_the_reason()
    {
        using var server = new TestServer();
        var ada = server.Player().Id;
        Assert.Empty(server.Referees.Office.Accounts.Open(new OpenMatch("one", _hundredChips, [ada])));

        server.KillAndStart(() =>
        {
            Run("CREATE TRIGGER full BEFORE DELETE ON stakes BEGIN SELECT RAISE(ABORT, 'The disk is full.'); END");
            Assert.Equal(ExitCode.CannotWrite, ServerProgram.Run([], server.Data));
            Run("DROP TRIGGER full");
        });

        Assert.Equal(3000, Get(server, ada).Chips);

        void Run(string sql)
        {
            using var accounts = new SqliteConnection($"Data Source={Path.Combine(server.Data, "accounts.db")};Pooling=False");
            accounts.Open();
            using var command = accounts.CreateCommand();
            command.CommandText = sql;
            command.ExecuteNonQuery();
        }
    }

    [Fact]
    public void A_match_takes_the_stake_from_both_or_from_nobody_and_pays_once()
    {
        using var server = new TestServer();
        var (ada, bob) = (server.Player('a').Id, server.Player('b').Id);
        var matches = server.Referees.Office.Accounts;
        server.Game.Accounts.Change(bob, one => one with { Chips = 99 });

        Assert.Equal([bob], matches.Open(new OpenMatch("one", _hundredChips, [ada, bob])));
        Assert.Equal((3000, 99), (Get(server, ada).Chips, Get(server, bob).Chips));

        server.Game.Accounts.Change(bob, one => one with { Chips = 100 });
        Assert.Empty(matches.Open(new OpenMatch("two", _hundredChips, [ada, bob])));
        for (var time = 0; time < 2; time++)
            matches.Close("two", [Result(ada, chips: 190, experience: 500, stars: 1, chest: "silver"), Result(bob, experience: 50, stars: -1)]);

        var winner = Get(server, ada);
        Assert.Equal((3090, 3, 50, 1, false), (winner.Chips, winner.Level, winner.Experience, winner.Stars, winner.LastGameIsLost));
        Assert.Equal([(0, "wooden"), (1, "silver")], winner.Chests.Select(chest => (chest.Slot, chest.Kind)));
        Assert.Equal((1, 1, 190), (winner.Duels.Games, winner.Duels.Wins, winner.Duels.BiggestPrize));
        var loser = Get(server, bob);
        Assert.Equal((0, 1, 50, 0, true), (loser.Chips, loser.Level, loser.Experience, loser.Stars, loser.LastGameIsLost));
    }

    [Fact]
    public void The_chest_of_the_first_duel_opens_in_a_moment_also_after_the_second()
    {
        using var server = new TestServer();
        var ada = server.Player().Id;
        var matches = server.Referees.Office.Accounts;
        foreach (var match in (string[])["one", "two"])
        {
            Assert.Empty(matches.Open(new OpenMatch(match, _hundredChips, [ada])));
            matches.Close(match, [Result(ada, chips: 190, chest: "silver")]);
        }
        Assert.Equal([5, 5, 3 * 3600], Get(server, ada).Chests.Select(chest => chest.UnlockSeconds));
    }

    [Fact]
    public void The_last_power_die_is_taken_once()
    {
        using var server = new TestServer();
        var ada = server.Player().Id;
        server.Game.Accounts.Change(ada, one => one with { PowerDice = 1 });

        Assert.True(server.Referees.Office.Accounts.TakePowerDie(ada));
        Assert.False(server.Referees.Office.Accounts.TakePowerDie(ada));
        Assert.Equal(0, Get(server, ada).PowerDice);
    }

    [Fact]
    public void Two_servers_never_share_a_folder()
    {
        using var server = new TestServer();
        var error = Assert.Throws<AccountsInUseException>(() => new TestServer(options => options with { DataFolder = server.Data }));
        Assert.Contains("Another server", error.Message, StringComparison.Ordinal);
    }

    private static Server.Accounts.Account Get(TestServer server, int id) => server.Game.Accounts.Get(id);

    private static MatchResult Result(int id, int chips = 0, int experience = 0, int stars = 0, string? chest = null) => new()
    {
        AccountId = id,
        Mode = MatchMode.Duel,
        Bet = 100,
        IsWon = chips > 0,
        Score = 3000,
        Chips = chips,
        Experience = experience,
        Stars = stars,
        Chest = chest,
        OpponentMark = 20,
    };
}

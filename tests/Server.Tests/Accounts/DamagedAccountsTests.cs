using Microsoft.Data.Sqlite;
using Protocol;
using Server.Accounts;

namespace Server.Tests.Accounts;

/// <summary>What players find after the disk has damaged what the server keeps of them.</summary>
public sealed class DamagedAccountsTests : IDisposable
{
    private readonly TestServer _server = new();

    private string Accounts => Path.Combine(_server.Data, "accounts.db");

    public void Dispose() => _server.Dispose();

    public static TheoryData<string, Action<string>> Damages => new()
    {
        { "cut", file => Resize(file, length => length / 2) },
        { "emptied", file => Resize(file, _ => 0) },
        { "gone", File.Delete },
        { "another file", file => File.WriteAllText(file, "This is a shopping list.") },
        { "torn", file => Overwrite(file, at: 4096) },
        { "without its tables", file => Change(file, "DROP TABLE stakes; PRAGMA user_version = 0") },
    };

    [Theory]
    [MemberData(nameof(Damages))]
    public void A_damaged_file_is_put_aside_and_the_last_good_copy_goes_on(string how, Action<string> damage)
    {
        var id = _server.Player().Id;
        _server.Game.Accounts.Change(id, one => one with { Chips = 5000 });
        // Too late for this evening's last copy, but the next evening begins with one.
        _server.KillAndStart(() => { });
        _server.Pass(61);
        _server.Game.Accounts.Change(id, one => one with { Chips = 6000 });

        _server.KillAndStart(() =>
        {
            Settle();
            damage(Accounts);
        });

        var player = _server.Player();
        Assert.True((id, 5000) == (player.Id, _server.Game.Accounts.Get(id).Chips), how);
        Assert.Equal("{0: False}", player.Events.Single(one => one.Code == NetworkCodes.Master.AccountDamaged).Content.ToString());
        Assert.NotEmpty(Directory.GetFiles(_server.Data, "*.damaged-*"));

        // He is told once, and whoever is new not at all.
        Assert.DoesNotContain(_server.Player().Events, one => one.Code == NetworkCodes.Master.AccountDamaged);
        Assert.DoesNotContain(_server.Player('b').Events, one => one.Code == NetworkCodes.Master.AccountDamaged);
    }

    [Fact]
    public void Without_a_good_copy_everybody_begins_anew_and_is_told_so()
    {
        _server.Player();
        _server.KillAndStart(() =>
        {
            Settle();
            Resize(Accounts, length => length / 2);
        });

        var player = _server.Player();
        Assert.Equal((1001, 3000), (player.Id, player.Info[1]));
        Assert.Equal("{0: True}", player.Events.Single(one => one.Code == NetworkCodes.Master.AccountDamaged).Content.ToString());
    }

    [Theory]
    [InlineData("{\"Id\":1001,\"Na")]
    [InlineData("{}")]
    [InlineData("{\"Id\":1001,\"Type\":0,\"Name\":\"Ada\",\"Avatar\":\"\",\"Created\":\"2026-01-01T00:00:00+00:00\",\"Chests\":null}")]
    public void One_damaged_account_harms_nobody_else_and_comes_back_from_the_copy(string state)
    {
        var (ada, bob) = (_server.Player('a').Id, _server.Player('b').Id);
        foreach (var id in new[] { ada, bob })
            _server.Game.Accounts.Change(id, one => one.WithPoints("race", id) with { Stars = id, Chips = id });
        _server.Pass(61);
        _server.Game.Accounts.Change(ada, one => one with { Chips = 9999 });
        _server.KillAndStart(() => Change(Accounts, $"UPDATE accounts SET state = '{state}' WHERE id = {ada}"));

        Assert.Equal(bob, _server.Game.Accounts.OnBoard("race", 10)[0].Id);
        Assert.Equal([bob, ada], _server.Game.Accounts.Best(10).Select(one => one.Id));
        var player = _server.Player('a');
        Assert.Equal((ada, ada), (player.Id, player.Info[1]));
        Assert.Equal(1, player.Count(NetworkCodes.Master.AccountDamaged));
        Assert.Equal(0, _server.Player('b').Count(NetworkCodes.Master.AccountDamaged));
        Assert.Equal([bob, ada], _server.Game.Accounts.OnBoard("race", 10).Select(one => one.Id));
    }

    [Fact]
    public void An_account_that_is_damaged_in_the_copy_too_is_put_aside()
    {
        var ada = _server.Player().Id;
        _server.KillAndStart(() => Change(Accounts, "UPDATE accounts SET state = 'nothing'"));

        var player = _server.Player();
        Assert.Equal((ada + 1, 3000, "{0: True}"), (player.Id, player.Info[1], player.Events.Single(one => one.Code == NetworkCodes.Master.AccountDamaged).Content.ToString()));
    }

    [Fact]
    public void An_account_from_an_early_version_has_all_that_came_later()
    {
        var account = AccountJson.Read("""{"Id":1001,"Type":0,"Name":"Ada","Avatar":"asset:/avatars/owl.png","Created":"2026-01-01T00:00:00+00:00","Chips":7}""")!;
        var now = new Account { Id = 1001, Type = AccountType.Guest, Name = "Ada", Avatar = "asset:/avatars/owl.png", Created = account.Created, Chips = 7 };
        Assert.Equal(AccountJson.Write(now), AccountJson.Write(account));
    }

    /// <summary>Brings everything from the log into the file.</summary>
    private void Settle() => Change(Accounts, "PRAGMA wal_checkpoint(TRUNCATE)");

    private static void Resize(string file, Func<long, long> change)
    {
        using var stream = File.OpenWrite(file);
        stream.SetLength(change(stream.Length));
    }

    private static void Overwrite(string file, int at)
    {
        using var stream = File.OpenWrite(file);
        stream.Position = at;
        stream.Write(new byte[3000]);
    }

    internal static void Change(string file, string sql)
    {
        using var connection = new SqliteConnection($"Data Source={file};Pooling=False");
        connection.Open();
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        command.ExecuteNonQuery();
    }
}

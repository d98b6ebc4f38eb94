using Microsoft.Data.Sqlite;
using Protocol;
using Server.Matches;
using Server.Settings;

namespace Server.Accounts;

/// <summary>
/// The accounts on disk. A change is there when its call returns, or at the end of the transaction around it, and the
/// server may be killed at any moment after that.
/// </summary>
internal sealed class AccountDatabase : IDisposable
{
    private const int Version = 1;

    private readonly SqliteConnection _connection;
    private readonly Dictionary<string, SqliteCommand> _commands = [];
    private SqliteTransaction? _transaction;

    /// <exception cref="IOException">Another server uses the folder, or a newer one has used it.</exception>
    public AccountDatabase(string folder)
    {
        PrivateFolder.Make(folder);
        var file = Path.Combine(folder, "accounts.db");
        _connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false, DefaultTimeout = 1 }.ToString());
        try
        {
            _connection.Open();

            // One server per folder; the log in front of the file makes a change cheap and whole.
            Run("PRAGMA locking_mode = EXCLUSIVE");
            Run("PRAGMA journal_mode = WAL");
            Run("PRAGMA synchronous = NORMAL");
            Prepare();
        }
        catch (SqliteException error) when (error.SqliteErrorCode is 5 or 6)
        {
            _connection.Dispose();
            throw new IOException($"Another server is using the accounts in {file}.", error);
        }
        catch
        {
            _connection.Dispose();
            throw;
        }
    }

    public void Dispose()
    {
        foreach (var command in _commands.Values)
            command.Dispose();
        _connection.Dispose();
    }

    /// <summary>All changes inside are made, or none of them.</summary>
    public void InOne(Action changes)
    {
        using var transaction = _connection.BeginTransaction();
        _transaction = transaction;
        try
        {
            changes();
            transaction.Commit();
        }
        finally
        {
            _transaction = null;
        }
    }

    /// <summary>A value that belongs to the whole server; made the first time it is asked for.</summary>
    public string Fact(string name, Func<string> first)
    {
        if (Ask("SELECT value FROM facts WHERE name = $name", ("$name", name)) is string known)
            return known;

        var value = first();
        Run("INSERT INTO facts (name, value) VALUES ($name, $value)", ("$name", name), ("$value", value));
        return value;
    }

    /// <returns>Null when there is no such account, or none that can be read.</returns>
    public Account? Read(int id) =>
        Ask("SELECT state FROM accounts WHERE id = $id", ("$id", id)) is string state ? AccountJson.Read(state) : null;

    /// <summary>The account that a login key opens, or null.</summary>
    public int? FindLogin(string login) => Id(Ask("SELECT id FROM accounts WHERE login = $login", ("$login", login)));

    /// <summary>The account that was last used on a device, or null.</summary>
    public int? FindDevice(string device) => Id(Ask("SELECT id FROM accounts WHERE device = $device", ("$device", device)));

    /// <summary>Makes an account under the next free id; ids are never used twice.</summary>
    public Account Create(string login, Func<int, Account> make)
    {
        Account? account = null;
        InOne(() =>
        {
            Run("INSERT INTO accounts (login, season, stars, state) VALUES ($login, 0, 0, '')", ("$login", login));
            account = make(Id(Ask("SELECT last_insert_rowid()"))!.Value);
            Write(account);
        });
        return account!;
    }

    public void Write(Account account) => Run(
        "UPDATE accounts SET season = $season, stars = $stars, state = $state WHERE id = $id",
        ("$id", account.Id),
        ("$season", account.LeagueSeason),
        ("$stars", account.Stars),
        ("$state", AccountJson.Write(account)));

    /// <summary>Remembers which account a device uses now.</summary>
    public void WriteDevice(int id, string device) => InOne(() =>
    {
        Run("UPDATE accounts SET device = NULL WHERE device = $device", ("$device", device));
        Run("UPDATE accounts SET device = $device WHERE id = $id", ("$id", id), ("$device", device));
    });

    public void Delete(int id) => Run("DELETE FROM accounts WHERE id = $id", ("$id", id));

    /// <summary>The players with the most stars of a season, best first.</summary>
    public IReadOnlyList<int> Best(int season, int count)
    {
        var command = Command(
            "SELECT id FROM accounts WHERE season = $season AND stars > 0 ORDER BY stars DESC, id LIMIT $count",
            [("$season", season), ("$count", count)]);
        using var reader = command.ExecuteReader();
        var ids = new List<int>();
        while (reader.Read())
            ids.Add(reader.GetInt32(0));
        return ids;
    }

    /// <summary>A player's place among those of a season, from 1.</summary>
    public int Place(int season, int stars, int id) => 1 + Id(Ask(
        "SELECT count(*) FROM accounts WHERE season = $season AND (stars > $stars OR (stars = $stars AND id < $id))",
        ("$season", season),
        ("$stars", stars),
        ("$id", id)))!.Value;

    /// <summary>Remembers what each player paid for a match that is not over.</summary>
    public void AddStakes(OpenMatch match)
    {
        foreach (var account in match.Accounts)
        {
            Run(
                "INSERT INTO stakes (match, account, currency, amount) VALUES ($match, $account, $currency, $amount)",
                ("$match", match.Id),
                ("$account", account),
                ("$currency", (int)match.Stake.Currency),
                ("$amount", match.Stake.Amount));
        }
    }

    /// <summary>Forgets a match; false when it was not open any more.</summary>
    public bool RemoveStakes(string match) => Run("DELETE FROM stakes WHERE match = $match", ("$match", match)) > 0;

    public IReadOnlyList<(string Match, int Account, Stake Stake)> Stakes()
    {
        using var reader = Command("SELECT match, account, currency, amount FROM stakes", []).ExecuteReader();
        var stakes = new List<(string, int, Stake)>();
        while (reader.Read())
            stakes.Add((reader.GetString(0), reader.GetInt32(1), new Stake((RewardType)reader.GetInt32(2), reader.GetInt32(3))));
        return stakes;
    }

    private static int? Id(object? value) => value is long id ? (int)id : null;

    private void Prepare()
    {
        switch (Id(Ask("PRAGMA user_version")))
        {
            case 0:
                InOne(() =>
                {
                    Run("CREATE TABLE facts (name TEXT PRIMARY KEY, value TEXT NOT NULL) WITHOUT ROWID");
                    Run("""
                        CREATE TABLE accounts (
                            id INTEGER PRIMARY KEY AUTOINCREMENT,
                            login TEXT NOT NULL UNIQUE,
                            device TEXT UNIQUE,
                            season INTEGER NOT NULL,
                            stars INTEGER NOT NULL,
                            state TEXT NOT NULL)
                        """);
                    Run("CREATE INDEX ranking ON accounts (season, stars DESC, id)");
                    Run("""
                        CREATE TABLE stakes (
                            match TEXT NOT NULL,
                            account INTEGER NOT NULL,
                            currency INTEGER NOT NULL,
                            amount INTEGER NOT NULL,
                            PRIMARY KEY (match, account)) WITHOUT ROWID
                        """);
                    Run("INSERT INTO sqlite_sequence (name, seq) VALUES ('accounts', 1000)");
                    Run($"PRAGMA user_version = {Version}");
                });
                break;
            case Version:
                break;
            case var other:
                throw new IOException($"The accounts in {_connection.DataSource} have version {other}; this server knows version {Version}.");
        }
    }

    private int Run(string sql, params (string Name, object Value)[] parameters) => Command(sql, parameters).ExecuteNonQuery();

    private object? Ask(string sql, params (string Name, object Value)[] parameters) => Command(sql, parameters).ExecuteScalar();

    /// <summary>Each statement is prepared once and then run again with other values.</summary>
    private SqliteCommand Command(string sql, (string Name, object Value)[] parameters)
    {
        if (!_commands.TryGetValue(sql, out var command))
        {
            command = _connection.CreateCommand();
            command.CommandText = sql;
            _commands.Add(sql, command);
        }

        command.Transaction = _transaction;
        command.Parameters.Clear();
        foreach (var (name, value) in parameters)
            command.Parameters.AddWithValue(name, value);
        return command;
    }
}

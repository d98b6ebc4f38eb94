using Microsoft.Data.Sqlite;
using SQLitePCL;
using Protocol;
using Server.Matches;
using Server.Settings;

namespace Server.Accounts;

/// <summary>
/// The accounts on disk. A change is there when its call returns, or at the end of the transaction around it, and the
/// server may be killed at any moment after that.
/// </summary>
internal sealed partial class AccountDatabase : IDisposable
{
    private const int Version = 1;

    private readonly string _file;
    private readonly SqliteConnection _connection;
    private readonly Dictionary<string, SqliteCommand> _commands = [];
    private SqliteTransaction? _transaction;

    private AccountDatabase(string file, bool mayBeNew)
    {
        _file = file;
        _connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false, DefaultTimeout = 1 }.ToString());
        try
        {
            _connection.Open();

            // One server per folder; the log in front of the file makes a change cheap and whole.
            Run("PRAGMA locking_mode = EXCLUSIVE");
            Run("PRAGMA journal_mode = WAL");
            Run("PRAGMA synchronous = NORMAL");
            if (Ask("PRAGMA integrity_check(1)") is not "ok")
                throw new InvalidDataException($"The accounts in {file} are damaged.");
            Prepare(mayBeNew);
            PrepareTournaments();
            PrepareBoards();
        }
        catch (SqliteException error)
        {
            _connection.Dispose();
            throw error.SqliteErrorCode switch
            {
                raw.SQLITE_BUSY or raw.SQLITE_LOCKED => new AccountsInUseException($"Another server is using the accounts in {file}.", error),
                raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB or raw.SQLITE_ERROR => new InvalidDataException($"The accounts in {file} are damaged: {error.Message}", error),
                _ => new DataFolderException($"The accounts in {file} can't be used: {error.Message}", cause: error),
            };
        }
        catch
        {
            _connection.Dispose();
            throw;
        }
    }

    /// <summary>What opening cost the players; the damaged files are kept beside the new one.</summary>
    public Loss Loss { get; private init; }

    /// <summary>The last good copy.</summary>
    public string Copy => CopyOf(_file);

    /// <summary>Where each change is written first.</summary>
    public string LogFile => $"{_file}-wal";

    /// <summary>Opens the accounts. Damaged ones are put aside, and the last good copy takes their place.</summary>
    /// <exception cref="IOException">Another server uses the folder.</exception>
    /// <exception cref="DataFolderException">A newer server has used the folder, or it can't be written to.</exception>
    public static AccountDatabase Open(string folder)
    {
        try
        {
            PrivateFolder.Make(folder);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new DataFolderException(error.Message, cause: error);
        }

        var file = Path.Combine(folder, "accounts.db");
        var copy = CopyOf(file);
        try
        {
            // Where a copy lies there were accounts, so an empty file is a damaged one.
            return new AccountDatabase(file, mayBeNew: !File.Exists(copy));
        }
        catch (InvalidDataException)
        {
            PutAside(file);
        }

        try
        {
            if (File.Exists(copy))
            {
                File.Copy(copy, file);
                var database = new AccountDatabase(file, mayBeNew: false) { Loss = Loss.SinceCopy };
                database.Run($"UPDATE accounts SET state = json_set(state, '$.{nameof(Account.Loss)}', {(int)Loss.SinceCopy}) WHERE json_valid(state)");
                return database;
            }
        }
        catch (InvalidDataException)
        {
            PutAside(file);
            PutAside(copy);
        }

        return new AccountDatabase(file, mayBeNew: true) { Loss = Loss.Everything };
    }

    /// <summary>The disk has damaged what the server works with; opened anew, it goes on from the last good copy.</summary>
    public static bool IsDamage(Exception error) =>
        error is SqliteException { SqliteErrorCode: raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB };

    /// <summary>The disk takes nothing at the moment.</summary>
    public static bool IsFull(Exception error) =>
        error is SqliteException { SqliteErrorCode: raw.SQLITE_FULL or raw.SQLITE_IOERR or raw.SQLITE_READONLY or raw.SQLITE_CANTOPEN };

    public void Dispose()
    {
        foreach (var command in _commands.Values)
            command.Dispose();
        _connection.Dispose();
    }

    /// <summary>All changes inside are made, or none of them.</summary>
    public void InOne(Action changes)
    {
        if (_transaction is not null)
        {
            changes();
            return;
        }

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
        if (Fact(name) is { } known)
            return known;

        var value = first();
        Run("INSERT INTO facts (name, value) VALUES ($name, $value)", ("$name", name), ("$value", value));
        return value;
    }

    public string? Fact(string name) => Ask("SELECT value FROM facts WHERE name = $name", ("$name", name)) as string;

    /// <returns>Null when there is no such account, or none that can be read.</returns>
    public Account? Read(int id) =>
        Ask("SELECT state FROM accounts WHERE id = $id", ("$id", id)) is string state ? AccountJson.Read(state) : null;

    /// <summary>Takes a damaged account from the last good copy; if it isn't there either, it is put aside.</summary>
    /// <returns>Null when it is lost.</returns>
    public Account? Mend(int id)
    {
        if (AccountCopy.Read(Copy, id) is { } state && AccountJson.Read(state) is { } account)
        {
            account = account with { Loss = Loss.SinceCopy };
            Write(account);
            return account;
        }

        InOne(() =>
        {
            Run("CREATE TABLE IF NOT EXISTS damaged AS SELECT * FROM accounts WHERE false");
            Run("INSERT INTO damaged SELECT * FROM accounts WHERE id = $id", ("$id", id));
            Delete(id);
        });
        return null;
    }

    /// <summary>Grows with everything that is written.</summary>
    public int Changes => raw.sqlite3_total_changes(_connection.Handle);

    public AccountCopy BeginCopy(string file) => new(_connection, file);

    /// <summary>Whether there is such an account, readable or not.</summary>
    public bool Has(int id) => Ask("SELECT 1 FROM accounts WHERE id = $id", ("$id", id)) is not null;

    /// <summary>The account that a login key opens, or null.</summary>
    public int? FindLogin(string login) => Id(Ask("SELECT id FROM accounts WHERE login = $login", ("$login", login)));

    /// <summary>Login keys that begin alike, the newest accounts first.</summary>
    public IReadOnlyList<string> Logins(string beginning, int count)
    {
        using var reader = Command(
            "SELECT login FROM accounts WHERE login GLOB $beginning || '*' ORDER BY id DESC LIMIT $count",
            [("$beginning", beginning), ("$count", count)]).ExecuteReader();
        var logins = new List<string>();
        while (reader.Read())
            logins.Add(reader.GetString(0));
        return logins;
    }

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
        """
        SELECT (SELECT count(*) FROM accounts WHERE season = $season AND stars > $stars)
            + (SELECT count(*) FROM accounts WHERE season = $season AND stars = $stars AND id < $id)
        """,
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

    public long ChipsOnTables(int account) => (long)Ask(
        "SELECT coalesce(sum(amount), 0) FROM stakes WHERE account = $account AND currency = $chips",
        ("$account", account),
        ("$chips", (int)RewardType.Chips))!;

    public IReadOnlyList<(string Match, int Account, Stake Stake)> Stakes()
    {
        using var reader = Command("SELECT match, account, currency, amount FROM stakes", []).ExecuteReader();
        var stakes = new List<(string, int, Stake)>();
        while (reader.Read())
            stakes.Add((reader.GetString(0), reader.GetInt32(1), new Stake((RewardType)reader.GetInt32(2), reader.GetInt32(3))));
        return stakes;
    }

    private static int? Id(object? value) => value is long id ? (int)id : null;

    private static string CopyOf(string file) => Path.ChangeExtension(file, ".copy.db");

    /// <summary>Whoever can read damaged files may still find something in them.</summary>
    private static void PutAside(string file)
    {
        var name = $"{file}.damaged-{DateTime.UtcNow:yyyyMMdd-HHmmss}";
        foreach (var part in (string[])["", "-wal"])
        {
            if (File.Exists(file + part))
                File.Move(file + part, name + part, overwrite: true);
        }
    }

    private void Prepare(bool mayBeNew)
    {
        switch (Id(Ask("PRAGMA user_version")))
        {
            case 0 when !mayBeNew:
                throw new InvalidDataException($"The accounts in {_file} are gone.");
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
                throw new DataFolderException($"The accounts in {_file} have version {other}; this server knows version {Version}.", isTooOld: true);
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

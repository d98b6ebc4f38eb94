using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Server.Accounts;

/// <summary>A copy of the accounts in the making: some pages at a time, while they go on being used.</summary>
internal sealed class AccountCopy : IDisposable
{
    private const int PagesAtOnce = 64;

    private readonly string _file;
    private readonly SqliteConnection _target;
    private readonly sqlite3_backup _backup;

    public AccountCopy(SqliteConnection accounts, string file)
    {
        _file = file;
        File.Delete(file);
        _target = Open(file);

        // The whole file is checked and flushed in the end.
        Ask(_target, "PRAGMA synchronous = OFF");
        _backup = raw.sqlite3_backup_init(_target.Handle, "main", accounts.Handle, "main");
    }

    /// <returns>True when all is copied.</returns>
    /// <exception cref="IOException">The copy can't be written, or the accounts can't be read.</exception>
    public bool Continue() => raw.sqlite3_backup_step(_backup, PagesAtOnce) switch
    {
        raw.SQLITE_DONE => true,
        raw.SQLITE_OK => false,
        var error => throw new IOException($"The accounts can't be copied: {raw.sqlite3_errstr(error).utf8_to_string()}."),
    };

    public void Dispose()
    {
        _backup.Dispose();
        _target.Dispose();
    }

    /// <summary>Makes sure that a finished copy can be read, and that it is on the disk itself.</summary>
    /// <returns>The ids of accounts that are damaged in it; null when nothing in it can be relied on.</returns>
    public static IReadOnlyList<int>? Check(string file)
    {
        var damaged = new List<int>();
        using (var copy = Open(file))
        {
            // Without a log beside it, the copy is one file.
            Ask(copy, "PRAGMA journal_mode = DELETE");
            if (Ask(copy, "PRAGMA integrity_check(1)") is not "ok")
                return null;
            using var command = copy.CreateCommand();
            command.CommandText = "SELECT id FROM accounts WHERE NOT json_valid(state)";
            using var reader = command.ExecuteReader();
            while (reader.Read())
                damaged.Add(reader.GetInt32(0));
        }

        using var handle = File.OpenHandle(file, FileMode.Open, FileAccess.ReadWrite);
        RandomAccess.FlushToDisk(handle);
        return damaged;
    }

    /// <summary>The state of one account as a copy has it, or null.</summary>
    public static string? Read(string file, int id)
    {
        if (!File.Exists(file))
            return null;
        try
        {
            using var copy = Open(file);
            return Ask(copy, $"SELECT state FROM accounts WHERE id = {id}") as string;
        }
        catch (SqliteException)
        {
            return null;
        }
    }

    private static SqliteConnection Open(string file)
    {
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        connection.Open();
        return connection;
    }

    private static object? Ask(SqliteConnection connection, string sql)
    {
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        return command.ExecuteScalar();
    }
}

namespace Server.Accounts;

/// <content>
/// Who stands on which board. The accounts tell, and the database writes it down in order with each of them: looking at a
/// board takes no longer the more players there are.
/// </content>
internal sealed partial class AccountDatabase
{
    /// <summary>The players on a board, best first.</summary>
    public IReadOnlyList<int> OnBoard(string board, int count)
    {
        using var reader = Command(
            "SELECT account FROM boards WHERE board = $board ORDER BY points DESC, account LIMIT $count",
            [("$board", board), ("$count", count)]).ExecuteReader();
        var ids = new List<int>();
        while (reader.Read())
            ids.Add(reader.GetInt32(0));
        return ids;
    }

    private void PrepareBoards()
    {
        if (Ask("SELECT 1 FROM sqlite_master WHERE name = 'boards'") is not null)
            return;
        const string boards = $"$.{nameof(Account.Boards)}";
        InOne(() =>
        {
            Run("CREATE TABLE boards (account INTEGER NOT NULL, board TEXT NOT NULL, points INTEGER NOT NULL, PRIMARY KEY (account, board)) WITHOUT ROWID");
            Run("CREATE INDEX leaders ON boards (board, points DESC, account)");
            Run($"""
                CREATE TRIGGER board_change AFTER UPDATE OF state ON accounts
                WHEN json_valid(new.state) AND iif(json_valid(old.state), json_extract(old.state, '{boards}'), NULL) IS NOT json_extract(new.state, '{boards}')
                BEGIN
                    DELETE FROM boards WHERE account = new.id;
                    INSERT INTO boards SELECT new.id, key, value FROM json_each(new.state, '{boards}');
                END
                """);
            Run("CREATE TRIGGER board_end AFTER DELETE ON accounts BEGIN DELETE FROM boards WHERE account = old.id; END");
            Run($"INSERT INTO boards SELECT accounts.id, key, value FROM accounts, json_each(iif(json_valid(state), state, '{{}}'), '{boards}')");
        });
    }
}

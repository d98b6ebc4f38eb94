namespace Server.Accounts;

/// <content>The scores of running tournaments.</content>
internal sealed partial class AccountDatabase
{
    /// <summary>Adds a match; the best score counts.</summary>
    public void AddEntry(string tournament, TournamentEntry entry) => Run(
        """
        INSERT INTO tournament_entries (tournament, account, matches, score, at) VALUES ($tournament, $account, $matches, $score, $at)
        ON CONFLICT DO UPDATE SET
            matches = matches + excluded.matches,
            at = iif(excluded.score > score, excluded.at, at),
            score = max(score, excluded.score)
        """,
        ("$tournament", tournament),
        ("$account", entry.Account),
        ("$matches", entry.Matches),
        ("$score", entry.Score),
        ("$at", entry.At.ToUnixTimeMilliseconds()));

    /// <param name="account">Null for those of all players.</param>
    public IReadOnlyList<TournamentEntry> Entries(string tournament, int? account = null) =>
        Entries(tournament, account ?? 0, account ?? int.MaxValue, int.MaxValue);

    /// <summary>The first entries behind the mark, by account.</summary>
    public IReadOnlyList<TournamentEntry> Unsettled(string tournament, int count) =>
        Entries(tournament, 1 + (SettledUpTo(tournament) ?? 0), int.MaxValue, count);

    /// <summary>The mark, or null.</summary>
    public int? SettledUpTo(string tournament) => Id(Ask("SELECT account FROM settled WHERE tournament = $tournament", ("$tournament", tournament)));

    /// <summary>Remembers up to which account a tournament is settled. All entries stay until the end: the places follow from them.</summary>
    public void MarkSettled(string tournament, int account) =>
        Run("INSERT OR REPLACE INTO settled (tournament, account) VALUES ($tournament, $account)", ("$tournament", tournament), ("$account", account));

    private List<TournamentEntry> Entries(string tournament, int first, int last, int count)
    {
        using var reader = Command(
            """
            SELECT account, matches, score, at FROM tournament_entries
            WHERE tournament = $tournament AND account BETWEEN $first AND $last ORDER BY account LIMIT $count
            """,
            [("$tournament", tournament), ("$first", first), ("$last", last), ("$count", count)]).ExecuteReader();
        var entries = new List<TournamentEntry>();
        while (reader.Read())
            entries.Add(new TournamentEntry(reader.GetInt32(0), reader.GetInt32(1), reader.GetInt32(2), DateTimeOffset.FromUnixTimeMilliseconds(reader.GetInt64(3))));
        return entries;
    }

    /// <summary>The tournaments in which somebody has played.</summary>
    public IReadOnlyList<string> Tournaments()
    {
        using var reader = Command("SELECT DISTINCT tournament FROM tournament_entries", []).ExecuteReader();
        var tournaments = new List<string>();
        while (reader.Read())
            tournaments.Add(reader.GetString(0));
        return tournaments;
    }

    public void RemoveEntries(string tournament)
    {
        Run("DELETE FROM tournament_entries WHERE tournament = $tournament", ("$tournament", tournament));
        Run("DELETE FROM settled WHERE tournament = $tournament", ("$tournament", tournament));
    }

    public void RemoveEntriesOf(int account) =>
        Run("DELETE FROM tournament_entries WHERE account = $account", ("$account", account));

    private void PrepareTournaments()
    {
        Run("""
            CREATE TABLE IF NOT EXISTS tournament_entries (
                tournament TEXT NOT NULL,
                account INTEGER NOT NULL,
                matches INTEGER NOT NULL,
                score INTEGER NOT NULL,
                at INTEGER NOT NULL,
                PRIMARY KEY (tournament, account)) WITHOUT ROWID
            """);
        Run("CREATE TABLE IF NOT EXISTS settled (tournament TEXT PRIMARY KEY, account INTEGER NOT NULL) WITHOUT ROWID");
    }
}

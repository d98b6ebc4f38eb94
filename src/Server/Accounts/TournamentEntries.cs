using Server.Matches;

namespace Server.Accounts;

/// <summary>How a player has done in one tournament.</summary>
/// <param name="Matches">Played to their end.</param>
/// <param name="Score">The best.</param>
/// <param name="At">When he had it first.</param>
public sealed record TournamentEntry(int Account, int Matches, int Score, DateTimeOffset At);

/// <summary>Who has played in which tournament. What is over stays until it is settled.</summary>
public sealed class TournamentEntries
{
    private readonly AccountDatabase _database;
    private readonly Dictionary<string, IReadOnlyList<TournamentEntry>> _known = [];

    internal TournamentEntries(AccountDatabase database) => _database = database;

    /// <summary>The tournaments in which somebody has played.</summary>
    public IReadOnlyList<string> Tournaments => _database.Tournaments();

    public IReadOnlyList<TournamentEntry> Of(string tournament)
    {
        if (!_known.TryGetValue(tournament, out var entries))
            _known[tournament] = entries = _database.Entries(tournament);
        return entries;
    }

    internal void Add(MatchResult result, DateTimeOffset today)
    {
        if (result.TournamentId is not { } tournament)
            return;
        _known.Remove(tournament);
        _database.AddEntry(tournament, new TournamentEntry(result.AccountId, 1, result.Score, today));
    }

    /// <summary>Whoever deletes his account has taken part in nothing.</summary>
    internal void Forget(int account)
    {
        _known.Clear();
        _database.RemoveEntriesOf(account);
    }

    internal void Remove(string tournament)
    {
        _known.Remove(tournament);
        _database.RemoveEntries(tournament);
    }
}

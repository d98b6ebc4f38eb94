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
    private readonly Dictionary<string, Ranking> _known = [];

    /// <summary>Whose entries have to be read again. What a failed transaction has taken back is still as it was.</summary>
    private readonly HashSet<(string Tournament, int Account)> _changed = [];

    internal TournamentEntries(AccountDatabase database) => _database = database;

    /// <summary>The tournaments in which somebody has played.</summary>
    public IReadOnlyList<string> Tournaments => _database.Tournaments();

    public Ranking Of(string tournament)
    {
        foreach (var (changed, account) in _changed)
            if (_known.TryGetValue(changed, out var outdated))
                outdated.Replace(account, _database.Entries(changed, account).SingleOrDefault());
        _changed.Clear();
        if (!_known.TryGetValue(tournament, out var ranking))
            _known[tournament] = ranking = new Ranking(_database.Entries(tournament));
        return ranking;
    }

    internal void Add(MatchResult result, DateTimeOffset today)
    {
        if (result.TournamentId is not { } tournament)
            return;
        _changed.Add((tournament, result.AccountId));
        _database.AddEntry(tournament, new TournamentEntry(result.AccountId, 1, result.Score, today));
    }

    /// <summary>Whoever deletes his account has taken part in nothing.</summary>
    internal void Forget(int account)
    {
        _changed.UnionWith(_known.Keys.Select(tournament => (tournament, account)));
        _database.RemoveEntriesOf(account);
    }

    /// <summary>Some accounts know already that the tournament is over, others don't.</summary>
    public bool IsPartlySettled(string tournament) => _database.SettledUpTo(tournament) is not null;

    /// <summary>The next players whose accounts don't know yet that the tournament is over.</summary>
    internal IReadOnlyList<TournamentEntry> Unsettled(string tournament, int count) => _database.Unsettled(tournament, count);

    /// <param name="upTo">The last account that knows; null for all, and then nothing is left of the tournament.</param>
    internal void Settled(string tournament, int? upTo)
    {
        if (upTo is { } account)
        {
            _database.MarkSettled(tournament, account);
            return;
        }

        _known.Remove(tournament);
        _database.RemoveEntries(tournament);
    }
}

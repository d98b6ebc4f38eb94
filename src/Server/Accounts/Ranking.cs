namespace Server.Accounts;

/// <summary>
/// Who has played in one tournament, the best first; of equal scores the earlier one. It is kept in order, since thousands
/// take part, and each of them looks where he stands.
/// </summary>
public sealed class Ranking
{
    private static readonly IComparer<TournamentEntry> _bestFirst = Comparer<TournamentEntry>.Create(static (one, other) =>
        (other.Score, one.At, one.Account).CompareTo((one.Score, other.At, other.Account)));

    private readonly List<TournamentEntry> _entries;
    private readonly Dictionary<int, TournamentEntry> _byAccount;

    internal Ranking(IReadOnlyList<TournamentEntry> entries)
    {
        _entries = [.. entries.Order(_bestFirst)];
        _byAccount = entries.ToDictionary(entry => entry.Account);
        Matches = entries.Sum(entry => entry.Matches);
    }

    public IReadOnlyList<TournamentEntry> Entries => _entries;

    /// <summary>Played by all together.</summary>
    public int Matches { get; private set; }

    public TournamentEntry? Find(int account) => _byAccount.GetValueOrDefault(account);

    /// <summary>How many stand higher than this entry, which need not be one of them.</summary>
    public int Above(TournamentEntry entry)
    {
        var index = _entries.BinarySearch(entry, _bestFirst);
        return index < 0 ? ~index : index;
    }

    internal void Replace(int account, TournamentEntry? entry)
    {
        if (_byAccount.Remove(account, out var earlier))
        {
            _entries.RemoveAt(Above(earlier));
            Matches -= earlier.Matches;
        }

        if (entry is null)
            return;
        _byAccount.Add(account, entry);
        _entries.Insert(Above(entry), entry);
        Matches += entry.Matches;
    }
}

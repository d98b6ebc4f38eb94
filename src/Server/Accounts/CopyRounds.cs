using Server.Loop;

namespace Server.Accounts;

/// <summary>Makes a new good copy of the accounts every few minutes in which something has changed.</summary>
/// <param name="foundDamaged">Hears of accounts that the copy would have to take over damaged; it isn't kept then.</param>
internal sealed class CopyRounds(AccountDatabase accounts, ServerLoop loop, ServerLog log, Action<int> foundDamaged) : IDisposable
{
    private static readonly TimeSpan _untilFirst = TimeSpan.FromMinutes(1);
    private static readonly TimeSpan _between = TimeSpan.FromMinutes(10);

    /// <summary>Between two pieces, so that nobody waits for his answer.</summary>
    private static readonly TimeSpan _pause = TimeSpan.FromMilliseconds(10);

    private readonly string _unfinished = $"{accounts.Copy}.new";
    private AccountCopy? _copy;
    private IDisposable? _timer;

    /// <summary>What an earlier server changed last may be in no copy.</summary>
    private int _copiedChanges = -1;

    public void Start() => _timer = loop.After(_untilFirst, Begin);

    public void Dispose()
    {
        _timer?.Dispose();
        _copy?.Dispose();
    }

    private void Begin()
    {
        // First, so that a round that fails is followed by another one.
        _timer = loop.After(_between, Begin);
        if (accounts.Changes == _copiedChanges)
            return;
        _copy?.Dispose();
        _copy = accounts.BeginCopy(_unfinished);
        Continue(accounts.Changes);
    }

    private void Continue(int changes)
    {
        if (_copy is not { } copy)
            return;
        if (!copy.Continue())
        {
            loop.After(_pause, () => Continue(changes));
            return;
        }

        copy.Dispose();
        _copy = null;
        IReadOnlyList<int>? damaged = null;
        loop.Aside(() => damaged = AccountCopy.Check(_unfinished), () => Keep(changes, damaged));
    }

    private void Keep(int changes, IReadOnlyList<int>? damaged)
    {
        if (damaged is null)
        {
            log.CopyUseless();
        }
        else if (damaged.Count > 0)
        {
            // The next copy will have them mended.
            foreach (var id in damaged)
                foundDamaged(id);
        }
        else
        {
            File.Move(_unfinished, accounts.Copy, overwrite: true);
            _copiedChanges = changes;
        }
    }
}

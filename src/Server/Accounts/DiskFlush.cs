using Server.Loop;

namespace Server.Accounts;

/// <summary>
/// Brings what has been written to the disk itself, where a power cut takes nothing back. The loop doesn't wait for it:
/// one flush runs at a time, and what is written meanwhile shares the next one.
/// </summary>
internal sealed class DiskFlush(AccountDatabase accounts, ServerLoop loop)
{
    private int _covered = accounts.Changes;
    private bool _isBusy;
    private Action? _afterThis;
    private Action? _afterNext;

    /// <summary>Calls back on the loop when all that was written until now is safe: at once, if it is. Without helpers everything counts as safe.</summary>
    public void WhenSaved(Action then)
    {
        if (!loop.HasHelpers)
        {
            then();
        }
        else if (accounts.Changes != _covered)
        {
            _afterNext += then;
            if (!_isBusy)
                Begin();
        }
        else if (_isBusy)
        {
            _afterThis += then;
        }
        else
        {
            then();
        }
    }

    private void Begin()
    {
        _isBusy = true;
        _covered = accounts.Changes;
        (_afterThis, _afterNext) = (_afterNext, null);
        loop.Aside(Flush, End);
    }

    private void End()
    {
        var saved = _afterThis;
        _isBusy = false;
        if (_afterNext is not null)
            Begin();
        saved?.Invoke();
    }

    /// <summary>Each change is written to the log first; from there the database brings it into the file by itself.</summary>
    private void Flush()
    {
        using var log = File.OpenHandle(accounts.LogFile, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite | FileShare.Delete);
        RandomAccess.FlushToDisk(log);
    }
}

namespace Protocol.Realtime;

/// <summary>Everybody who wants to hear from the client, in the order of registration.</summary>
internal sealed class Watchers(Action<Exception> failed)
{
    private object[] _all = [];

    public void Add(object watcher)
    {
        if (watcher is not (IConnectionWatcher or IMatchmakingWatcher or IRoomWatcher or IEventWatcher))
            throw new ArgumentException($"{watcher.GetType().Name} watches nothing that the client tells.");

        _all = [.. _all, watcher];
    }

    public void Remove(object watcher) => _all = [.. _all.Where(other => other != watcher)];

    /// <summary>Tells all who listen for it. One that fails keeps nothing from the others.</summary>
    public void Tell<T>(Action<T> news)
    {
        foreach (var watcher in _all)
        {
            if (watcher is T listener)
                Try(() => news(listener));
        }
    }

    public void Try(Action call)
    {
        try
        {
            call();
        }
        catch (Exception error)
        {
            failed(error);
        }
    }
}

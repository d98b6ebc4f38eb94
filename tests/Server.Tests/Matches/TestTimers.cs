using Server.Matches;

namespace Server.Tests.Matches;

/// <summary>A loop whose time moves only when a test lets it, from one timer to the next.</summary>
internal sealed class TestTimers : IMatchTimers
{
    private readonly PriorityQueue<Timer, (TimeSpan Due, int Order)> _timers = new();
    private int _made;

    public TimeSpan Now { get; private set; }

    private TimeSpan? NextDue
    {
        get
        {
            while (_timers.TryPeek(out var timer, out var when))
            {
                if (timer.Action is not null)
                    return when.Due;
                _timers.Dequeue();
            }

            return null;
        }
    }

    public DateTimeOffset Today => new DateTimeOffset(2026, 1, 1, 12, 0, 0, 200, TimeSpan.Zero) + Now;

    public IDisposable After(TimeSpan delay, Action action)
    {
        var timer = new Timer { Action = action };
        _timers.Enqueue(timer, (Now + delay, _made++));
        return timer;
    }

    public void Pass(double seconds)
    {
        var end = Now + TimeSpan.FromSeconds(seconds);
        while (NextDue <= end)
            RunNext();
        Now = end;
    }

    /// <summary>Goes to the next timer; false when none is left.</summary>
    public bool RunNext()
    {
        if (NextDue is not { } due)
            return false;
        Now = due;
        var timer = _timers.Dequeue();
        var action = timer.Action!;
        timer.Action = null;
        action();
        return true;
    }

    private sealed class Timer : IDisposable
    {
        public Action? Action { get; set; }

        public void Dispose() => Action = null;
    }
}

namespace Server.Tests;

/// <summary>A clock and a calendar that stand still until a test moves them, and stop at each timer on the way.</summary>
internal sealed class MovedClock : TimeProvider
{
    // Nobody comes at a full second.
    private static readonly DateTimeOffset _begin = new(2026, 1, 1, 12, 0, 0, 200, TimeSpan.Zero);

    private readonly List<Alarm> _alarms = [];
    private TimeSpan _now;
    private TimeSpan _slept;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override long GetTimestamp() => _now.Ticks;

    public override DateTimeOffset GetUtcNow()
    {
        _slept += Look;
        return _begin + _now + _slept;
    }

    /// <summary>How much too early a timer rings: a real one is off by some milliseconds.</summary>
    public TimeSpan Haste { get; set; }

    /// <summary>What passes from one look at the calendar to the next.</summary>
    public TimeSpan Look { get; set; }

    /// <summary>The calendar goes on, the clock and its timers don't, as on a machine that sleeps.</summary>
    public void Sleep(TimeSpan time) => _slept += time;

    /// <param name="settle">Runs now, and at each moment at which a timer rang.</param>
    public void Pass(TimeSpan time, Action? settle = null)
    {
        var end = _now + time;
        settle?.Invoke();
        while (_alarms.Where(alarm => alarm.Due <= end).MinBy(alarm => alarm.Due) is { } next)
        {
            _now = next.Due;
            next.Ring();
            settle?.Invoke();
        }

        _now = end;
    }

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var alarm = new Alarm(this, () => callback(state));
        alarm.Change(dueTime, period);
        _alarms.Add(alarm);
        return alarm;
    }

    private sealed class Alarm(MovedClock clock, Action ring) : ITimer
    {
        private TimeSpan _period;

        public TimeSpan Due { get; private set; }

        public void Ring()
        {
            Due = _period == Timeout.InfiniteTimeSpan ? TimeSpan.MaxValue : Due + _period;
            ring();
        }

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            Due = dueTime == Timeout.InfiniteTimeSpan ? TimeSpan.MaxValue : clock._now + (dueTime > clock.Haste ? dueTime - clock.Haste : dueTime);
            _period = period;
            return true;
        }

        public void Dispose() => clock._alarms.Remove(this);

        public ValueTask DisposeAsync()
        {
            Dispose();
            return default;
        }
    }
}

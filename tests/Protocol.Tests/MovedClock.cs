/*
 * Keeps a list of timers and rings those that fall due as Pass moves the time forward. Alarms work
 * out their due time from the clock's current time and leave its list when disposed.
 */
namespace Protocol.Tests;

/// <summary>A clock that stands still until a test moves it, and stops at each timer on its way.</summary>
internal sealed class MovedClock : TimeProvider
{
    private readonly List<Alarm> _alarms = [];
    private TimeSpan _now;

    public void Pass(TimeSpan time)
    {
        var end = _now + time;
        // The earliest timer is looked up anew each time, since a callback may add, change or drop
        // timers. With a period of 5 s from 0, Pass(12 s) rings at 5 and 10 and ends at 12.
        while (_alarms.Where(alarm => alarm.Due <= end).MinBy(alarm => alarm.Due) is { } next)
        {
            _now = next.Due;
            next.Ring();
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
            // The next due time is set before the callback, so a Change made inside it holds.
            Due = _period == Timeout.InfiniteTimeSpan ? TimeSpan.MaxValue : Due + _period;
            ring();
        }

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            Due = dueTime == Timeout.InfiniteTimeSpan ? TimeSpan.MaxValue : clock._now + dueTime;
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

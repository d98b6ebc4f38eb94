namespace Protocol.Realtime;

/// <summary>
/// A time that runs out. It is a timer of the given clock, so a test that jumps from one due time to the next stops here.
/// </summary>
internal sealed class Limit(TimeProvider time)
{
    private Run? _run;

    public bool IsOver => _run is { IsOver: true };

    public void Start(TimeSpan duration)
    {
        Stop();
        _run = new Run(time, duration);
    }

    public void Stop()
    {
        _run?.Timer.Dispose();
        _run = null;
    }

    /// <summary>One for each start: a timer that fires late on another thread cannot end the next run.</summary>
    private sealed class Run
    {
        private volatile bool _isOver;

        public Run(TimeProvider time, TimeSpan duration) =>
            Timer = time.CreateTimer(_ => _isOver = true, null, duration, Timeout.InfiniteTimeSpan);

        public ITimer Timer { get; }

        public bool IsOver => _isOver;
    }
}

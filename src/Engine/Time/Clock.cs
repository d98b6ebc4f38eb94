namespace Engine;

/// <summary>
/// The one clock of the game. Updates, tweens, timers, awaits and R3's operators all count its time, which
/// moves only between frames; <see cref="GetUtcNow"/> is the calendar, for things that span runs of the program.
/// </summary>
public sealed class Clock : TimeProvider
{
    /// <summary>A stall (a sleeping laptop, a debugger) costs one step of this length, not a jump.</summary>
    public const double LongestStep = 0.25;

    private readonly Func<DateTimeOffset> _calendar;
    private readonly Log _log;
    private readonly PriorityQueue<Due, (double Time, long Age)> _due = new();
    private readonly List<FrameWait> _waits = [];
    private readonly List<FrameWait> _endWaits = [];
    private readonly List<FrameWait> _running = [];
    private long _age;

    public Clock(Log log, Func<DateTimeOffset>? calendar = null)
    {
        _log = log;
        // For tests that need none of their own. Nobody begins to play at a full second, so neither do they.
        var begin = new DateTimeOffset(2026, 1, 1, 12, 0, 0, 200, TimeSpan.Zero);
        _calendar = calendar ?? (() => begin + TimeSpan.FromSeconds(Now));
    }

    /// <summary>Seconds since the game began.</summary>
    public double Now { get; private set; }

    /// <summary>Length of the present frame in seconds.</summary>
    public float Step => (float)Passed;

    /// <summary>The same, so exact that sixty frames of a sixtieth are one second.</summary>
    internal double Passed { get; private set; }

    public long Frame { get; private set; }

    /// <summary>When the next timer is due; infinity when none is.</summary>
    public double NextDue
    {
        get
        {
            while (_due.TryPeek(out var next, out var at))
            {
                if (!next.Gone)
                    return at.Time;
                _due.Dequeue();
            }
            return double.PositiveInfinity;
        }
    }

    /// <summary>True while somebody waits for a number of frames or for a condition, which only frames can bring.</summary>
    public bool HasFrameWaits => _waits.Count > 0 || _endWaits.Count > 0;

    /// <summary>Somebody has begun such a wait in this frame. The next one may end it.</summary>
    internal bool HasNewWaits => _waits.Count > 0 && _waits[^1].Born == Frame;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;
    public override DateTimeOffset GetUtcNow() => _calendar();
    public override long GetTimestamp() => (long)Math.Round(Now * TimeSpan.TicksPerSecond);

    public Task NextFrame(CancellationToken token = default) => Frames(1, token);

    public Task Frames(int count, CancellationToken token = default)
    {
        var end = Frame + Math.Max(1, count);
        return Wait(_waits, () => Frame >= end, token);
    }

    /// <summary>Ends after everything of this frame has run, just before it is drawn.</summary>
    public Task EndOfFrame(CancellationToken token = default) => Wait(_endWaits, null, token);

    /// <summary>Ends in the first later frame in which the condition holds.</summary>
    public Task Until(Func<bool> holds, CancellationToken token = default) => Wait(_waits, holds, token);

    /// <summary>Ends in the first later frame at or after that time.</summary>
    public Task Seconds(double seconds, CancellationToken token = default)
    {
        if (token.IsCancellationRequested)
            return Task.FromCanceled(token);
        var done = new TaskCompletionSource();
        var due = Add(Now + Math.Max(0, seconds), () => done.TrySetResult());
        CancelWith(done, token, () => due.Gone = true);
        return done.Task;
    }

    /// <summary>Runs an action once, later. Disposing the result takes it back.</summary>
    public IDisposable After(double seconds, Action then) => Add(Now + Math.Max(0, seconds), then);

    /// <summary>Ticks at this interval for as long as it is observed. The phase is kept: a late tick doesn't delay the next.</summary>
    public Observable<Unit> Every(double seconds)
    {
        var interval = TimeSpan.FromSeconds(Math.Max(seconds, 0.001));
        return Observable.Create<Unit>(observer => new Timer(this, () => observer.OnNext(Unit.Default), interval, interval));
    }

    /// <summary>A source cancelled by the token, or when the time is over. Dispose it when the race is run.</summary>
    public CancellationTokenSource Limit(double seconds, CancellationToken token = default)
    {
        var source = CancellationTokenSource.CreateLinkedTokenSource(token);
        var due = Add(Now + seconds, () =>
        {
            try { source.Cancel(); }
            catch (ObjectDisposedException) { /* the race was over before the time was */ }
        });
        source.Token.Register(() => due.Gone = true);
        return source;
    }

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period) =>
        new Timer(this, () => callback(state), dueTime, period);

    internal void Advance(double seconds)
    {
        Passed = Math.Clamp(seconds, 0, LongestStep);
        Now += Passed;
        Frame++;
    }

    internal void RunFrameWaits() => Run(_waits, checkAge: true);
    internal void RunEndOfFrame() => Run(_endWaits, checkAge: false);

    internal void RunDue()
    {
        while (_due.TryPeek(out var next, out var at) && at.Time <= Now + 1e-9)
        {
            // Something made due in this very frame waits for the next one, like every wait on the clock.
            if (!next.Gone && next.Born == Frame)
                break;
            _due.Dequeue();
            if (next.Gone)
                continue;
            next.Gone = true;
            _log.Guard("a timer", next.Then);
        }
    }

    private Due Add(double time, Action then)
    {
        var due = new Due(then, Frame);
        // Younger than the frame means: not before the next one. Times in the past line up behind the present.
        _due.Enqueue(due, (Math.Max(time, Now), _age++));
        return due;
    }

    private Task Wait(List<FrameWait> list, Func<bool>? holds, CancellationToken token)
    {
        if (token.IsCancellationRequested)
            return Task.FromCanceled(token);
        var done = new TaskCompletionSource();
        var wait = new FrameWait(done, holds, Frame);
        list.Add(wait);
        CancelWith(done, token, () => list.Remove(wait));
        return done.Task;
    }

    private static void CancelWith(TaskCompletionSource done, CancellationToken token, Action forget)
    {
        if (!token.CanBeCanceled)
            return;
        var registration = token.Register(() =>
        {
            forget();
            done.TrySetCanceled(token);
        });
        done.Task.ContinueWith(static (_, r) => ((CancellationTokenRegistration)r!).Unregister(), registration,
            CancellationToken.None, TaskContinuationOptions.ExecuteSynchronously, TaskScheduler.Default);
    }

    private void Run(List<FrameWait> list, bool checkAge)
    {
        if (list.Count == 0)
            return;
        _running.Clear();
        _running.AddRange(list);
        for (var i = 0; i < _running.Count; i++)
        {
            var wait = _running[i];
            if (checkAge && wait.Born == Frame || wait.Done.Task.IsCompleted)
                continue;
            bool holds;
            try
            {
                holds = wait.Holds?.Invoke() ?? true;
            }
            catch (Exception error)
            {
                list.Remove(wait);
                wait.Done.TrySetException(error);
                continue;
            }
            if (!holds)
                continue;
            list.Remove(wait);
            Finish(wait);
        }
        _running.Clear();
    }

    /// <summary>Apart, or each wait would allocate in each frame, over or not.</summary>
    private void Finish(FrameWait wait) => _log.Guard("a wait", () => wait.Done.TrySetResult());

    private sealed class Due(Action then, long born) : IDisposable
    {
        public readonly Action Then = then;
        public readonly long Born = born;
        public bool Gone;
        public void Dispose() => Gone = true;
    }

    private sealed record FrameWait(TaskCompletionSource Done, Func<bool>? Holds, long Born);

    private sealed class Timer : ITimer
    {
        private readonly Clock _clock;
        private readonly Action _tick;
        private Due? _due;
        private double _next;
        private double _period;

        public Timer(Clock clock, Action tick, TimeSpan dueTime, TimeSpan period)
        {
            (_clock, _tick) = (clock, tick);
            Change(dueTime, period);
        }

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            Dispose();
            _period = period.TotalSeconds;
            _next = _clock.Now + dueTime.TotalSeconds;
            if (dueTime != Timeout.InfiniteTimeSpan)
                _due = _clock.Add(_next, Tick);
            return true;
        }

        public void Dispose()
        {
            if (_due != null)
                _due.Gone = true;
            _due = null;
        }

        public ValueTask DisposeAsync()
        {
            Dispose();
            return ValueTask.CompletedTask;
        }

        private void Tick()
        {
            if (_period > 0)
            {
                // Counted from the last due time, so a late frame shifts nothing. What one frame has passed several times ticks once.
                var missed = Math.Floor((_clock.Now - _next) / _period + 1e-9);
                _next += _period * (missed + 1);
                _due = _clock.Add(_next, Tick);
            }
            _tick();
        }
    }
}

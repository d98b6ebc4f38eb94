using System.Collections.Concurrent;
using Server.Matches;

namespace Server.Loop;

/// <summary>
/// The one place where the server's rules run. Everybody else hands work in; timers run between it, by a clock that a
/// test may move. Nothing here ever runs inside the call that asked for it.
/// </summary>
public sealed class ServerLoop : IMatchTimers, IDisposable
{
    private readonly ConcurrentQueue<Action> _inbox = new();
    private readonly PriorityQueue<Timer, (TimeSpan Due, long Order)> _timers = new();
    private readonly ManualResetEventSlim _wake = new();
    private readonly TimeProvider _time;
    private readonly long _start;
    private readonly Action<Exception> _failed;
    private long _timersMade;

    /// <param name="failed">Hears of an error that a piece of work threw; the loop goes on with the next one.</param>
    public ServerLoop(TimeProvider time, Action<Exception> failed)
    {
        _time = time;
        _start = time.GetTimestamp();
        _failed = failed;
    }

    /// <inheritdoc/>
    public TimeSpan Now => _time.GetElapsedTime(_start);

    /// <summary>The calendar's time, for what has to outlive the server.</summary>
    public DateTimeOffset Today => _time.GetUtcNow();

    /// <summary>When the next timer is due, on the scale of <see cref="Now"/>; null when none runs.</summary>
    public TimeSpan? NextDue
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

    /// <summary>Hands work in; may be called from anywhere.</summary>
    public void Post(Action work)
    {
        _inbox.Enqueue(work);
        _wake.Set();
    }

    /// <summary>Hands a question in; the answer comes when the loop has got to it.</summary>
    public Task<T> Ask<T>(Func<T> question)
    {
        var answer = new TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously);
        Post(() =>
        {
            try
            {
                answer.SetResult(question());
            }
            catch (Exception error)
            {
                answer.SetException(error);
                throw;
            }
        });
        return answer.Task;
    }

    /// <inheritdoc/>
    public IDisposable After(TimeSpan delay, Action action)
    {
        var timer = new Timer { Action = action };
        _timers.Enqueue(timer, (Now + (delay > TimeSpan.Zero ? delay : TimeSpan.Zero), _timersMade++));
        return timer;
    }

    /// <summary>Runs what was handed in and what is due by now, but nothing that this work itself causes.</summary>
    /// <returns>False when there was nothing to do.</returns>
    public bool Step()
    {
        var worked = false;
        for (var left = _inbox.Count; left > 0 && _inbox.TryDequeue(out var work); left--)
        {
            worked = true;
            Run(work);
        }

        var now = Now;
        var made = _timersMade;
        while (NextDue <= now && _timers.TryPeek(out var timer, out var when) && when.Order < made)
        {
            worked = true;
            _timers.Dequeue();
            var action = timer.Action!;
            timer.Action = null;
            Run(action);
        }

        return worked;
    }

    /// <summary>Steps until cancelled, asleep while there is nothing to do.</summary>
    public void Run(CancellationToken cancellation)
    {
        while (!cancellation.IsCancellationRequested)
        {
            _wake.Reset();
            if (Step())
                continue;

            var wait = NextDue is { } due ? Math.Clamp((due - Now).TotalMilliseconds, 1, 60_000) : 60_000;
            try
            {
                _wake.Wait((int)Math.Ceiling(wait), cancellation);
            }
            catch (OperationCanceledException)
            {
                return;
            }
        }
    }

    public void Dispose() => _wake.Dispose();

    private void Run(Action work)
    {
        try
        {
            work();
        }
        catch (Exception error)
        {
            _failed(error);
        }
    }

    private sealed class Timer : IDisposable
    {
        public Action? Action { get; set; }

        public void Dispose() => Action = null;
    }
}

using System.Collections.Concurrent;
using Server.Matches;

namespace Server.Loop;

/// <summary>
/// The one place where the server's rules run. Everybody else hands work in, and so do the timers of the clock, which a
/// test may move. Nothing here ever runs inside the call that asked for it.
/// </summary>
public sealed class ServerLoop : IMatchTimers
{
    /// <summary>Timers may ring for thousands at the same moment, as when a season ends. After so long others have their turn.</summary>
    private static readonly TimeSpan _turn = TimeSpan.FromMilliseconds(5);

    private readonly ConcurrentQueue<Action> _work = new();
    private readonly ConcurrentQueue<Action> _rung = new();
    private readonly object _sleep = new();
    private readonly TimeProvider _time;
    private readonly Action<Exception> _failed;
    private readonly long _start;

    /// <param name="failed">Hears of an error that a piece of work threw; the loop goes on with the next one.</param>
    public ServerLoop(TimeProvider time, Action<Exception> failed)
    {
        _time = time;
        _failed = failed;
        _start = time.GetTimestamp();
    }

    /// <inheritdoc/>
    public TimeSpan Now => _time.GetElapsedTime(_start);

    /// <summary>The calendar's time, for what has to outlive the server.</summary>
    public DateTimeOffset Today => _time.GetUtcNow();

    public bool HasWork => !_work.IsEmpty || !_rung.IsEmpty;

    /// <summary>Other threads may help, see <see cref="Aside"/>. Off in tests, which then go the same way every time.</summary>
    public bool HasHelpers { get; init; }

    /// <summary>Hands work in. May be called on any thread.</summary>
    public void Post(Action work)
    {
        _work.Enqueue(work);
        Wake();
    }

    /// <summary>
    /// Hands a question in; may be called on any thread. The answer comes when the loop has got to it, and whoever awaits
    /// it goes on inside the loop: he should not stay there.
    /// </summary>
    public Task<T> Ask<T>(Func<T> question)
    {
        var answer = new TaskCompletionSource<T>();
        Post(() =>
        {
            try
            {
                answer.SetResult(question());
            }
            catch (Exception error)
            {
                answer.SetException(error);
            }
        });
        return answer.Task;
    }

    /// <summary>Does beside the loop what would hold it up, for example a wait for the disk. Without helpers it is done at once.</summary>
    /// <param name="then">Follows on the loop, also when the work has failed.</param>
    public void Aside(Action work, Action then)
    {
        // On a thread of its own: the shared ones bring the messages, and a small machine has only one or two of them.
        if (HasHelpers)
            Task.Factory.StartNew(Do, CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);
        else
            Do();

        void Do()
        {
            try
            {
                work();
            }
            catch (Exception error)
            {
                Post(() => _failed(error));
            }

            Post(then);
        }
    }

    /// <inheritdoc/>
    public IDisposable After(TimeSpan delay, Action action)
    {
        var timer = new Timer(action);
        timer.Alarm = _time.CreateTimer(
            _ =>
            {
                _rung.Enqueue(timer.Ring);
                Wake();
            },
            null,
            delay > TimeSpan.Zero ? delay : TimeSpan.Zero,
            Timeout.InfiniteTimeSpan);
        return timer;
    }

    /// <summary>Does what was handed in until now, but nothing that this work itself causes. Of many timers some may be left for the next step.</summary>
    /// <returns>False when there was nothing to do.</returns>
    public bool Step()
    {
        var (left, rung) = (_work.Count, _rung.Count);
        var worked = left + rung > 0;
        for (; left > 0 && _work.TryDequeue(out var work); left--)
            Do(work);
        for (var begin = Now; rung > 0 && Now - begin < _turn && _rung.TryDequeue(out var ring); rung--)
            Do(ring);
        return worked;
    }

    /// <summary>Steps until cancelled, asleep while there is nothing to do.</summary>
    public void Run(CancellationToken cancellation)
    {
        using var waking = cancellation.Register(Wake);
        while (!cancellation.IsCancellationRequested)
        {
            if (Step())
                continue;

            lock (_sleep)
            {
                if (!HasWork && !cancellation.IsCancellationRequested)
                    Monitor.Wait(_sleep);
            }
        }
    }

    private void Do(Action work)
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

    private void Wake()
    {
        lock (_sleep)
            Monitor.Pulse(_sleep);
    }

    private sealed class Timer(Action action) : IDisposable
    {
        private Action? _action = action;

        public ITimer? Alarm { get; set; }

        public void Ring()
        {
            var ring = _action;
            Dispose();
            ring?.Invoke();
        }

        public void Dispose()
        {
            _action = null;
            Alarm?.Dispose();
        }
    }
}

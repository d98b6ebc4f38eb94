using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// Brings the results of other threads to the main loop. What completes on the loop goes on inside the call that
/// completes it; only what comes from elsewhere waits here for the next frame.
/// </summary>
public sealed class LoopContext(Log log) : SynchronizationContext
{
    private readonly ConcurrentQueue<(SendOrPostCallback Run, object? State)> _posted = new();

    public bool IsEmpty => _posted.IsEmpty;

    /// <summary>Raised on the thread that posts, so that a waiting loop can go on.</summary>
    public event Action? Woken;

    public override void Post(SendOrPostCallback d, object? state)
    {
        _posted.Enqueue((d, state));
        Woken?.Invoke();
    }

    public override SynchronizationContext CreateCopy() => this;

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (Current == this)
            d(state);
        else
            throw new InvalidOperationException("Other threads may post to the main loop, but not wait for it.");
    }

    internal void RunPosted()
    {
        if (_posted.IsEmpty)
            return;
        for (var left = _posted.Count; left > 0 && _posted.TryDequeue(out var item); left--)
            log.Guard("posted work", () => item.Run(item.State));
    }
}

namespace Engine;

/// <summary>
/// Work of one moment, shared out to other threads. Unlike the runtime's own loops it waits for nobody who hasn't begun:
/// at a start all of them may be busy for a second.
/// </summary>
internal sealed class Sharing
{
    private readonly Action<int> _work;
    private readonly int _count;
    private readonly ManualResetEventSlim _end = new();
    private Exception? _error;
    private int _taken = -1;
    private int _done;

    private Sharing(int count, Action<int> work) => (_count, _work) = (count, work);

    /// <summary>Does it for each number below the count, in any order, and ends with the last of them.</summary>
    public static void Do(int count, Action<int> work)
    {
        var sharing = new Sharing(count, work);
        for (var helper = Math.Min(count, Environment.ProcessorCount) - 1; helper > 0; helper--)
            ThreadPool.UnsafeQueueUserWorkItem(static sharing => sharing.TakePart(), sharing, preferLocal: false);
        sharing.TakePart();
        sharing._end.Wait();
        if (sharing._error != null)
            throw new InvalidOperationException("A part of the work has failed.", sharing._error);
    }

    private void TakePart()
    {
        for (int next; (next = Interlocked.Increment(ref _taken)) < _count;)
        {
            try
            {
                _work(next);
            }
            catch (Exception error)
            {
                _error = error;
            }
            if (Interlocked.Increment(ref _done) == _count)
                _end.Set();
        }
    }
}

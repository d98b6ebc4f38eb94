namespace Engine;

/// <summary>Waiting for the first of several things, and letting go of a task without losing its error.</summary>
public static class Wait
{
    /// <summary>
    /// Index of the task that ended first. Its error or cancellation reaches the caller. Link a source for the race
    /// and cancel it afterwards: the losers otherwise live on.
    /// </summary>
    public static async Task<int> First(CancellationToken token, params Task[] tasks)
    {
        var cancelled = new TaskCompletionSource();
        await using var registration = token.Register(() => cancelled.TrySetCanceled(token));
        var first = await Task.WhenAny([.. tasks, cancelled.Task]);
        await first;
        return Array.IndexOf(tasks, first);
    }

    /// <summary>Not awaited: errors are logged, cancellation is silent.</summary>
    public static void Detach(this Task task) => Follow(task, GameLoop.Current.Log);

    private static async void Follow(Task task, Log log)
    {
        try
        {
            await task;
        }
        catch (OperationCanceledException)
        {
            // Ended because its owner did.
        }
        catch (Exception error)
        {
            log.Error("Failed: work that nobody awaits", error);
        }
    }
}

public static class Token
{
    /// <summary>Cancelled by any of them. Dispose it at the end of the work.</summary>
    public static CancellationTokenSource Link(params ReadOnlySpan<CancellationToken> tokens) =>
        CancellationTokenSource.CreateLinkedTokenSource(tokens);

    /// <summary>Ends what still runs with this source, and forgets the source.</summary>
    public static void End(ref CancellationTokenSource? source) => Replace(ref source, null);

    /// <summary>Ends what still runs with this source, and puts a new one in its place.</summary>
    /// <returns>For what begins now.</returns>
    public static CancellationToken Renew(ref CancellationTokenSource? source)
    {
        var next = new CancellationTokenSource();
        var token = next.Token;
        Replace(ref source, next);
        return token;
    }

    private static void Replace(ref CancellationTokenSource? source, CancellationTokenSource? next)
    {
        // Whoever is ended may look at the source, and finds the new state.
        var last = source;
        source = next;
        last?.Cancel();
        last?.Dispose();
    }
}

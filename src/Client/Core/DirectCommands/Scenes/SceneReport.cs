namespace Core.DirectCommands;

internal static class SceneReport
{
    /// <summary>A scene that hasn't reported by then is taken as done.</summary>
    private const double Longest = 1.5;

    /// <summary>
    /// Asks a scene for a change and waits for its report. The token doesn't cut the wait short: the change goes on
    /// anyway, and whoever cancelled may want to unload the scene next.
    /// </summary>
    public static async Task Of<T>(Signals signalBus, Clock clock, string sceneName, Action ask, CancellationToken token) where T : SceneRelatedSignal
    {
        token.ThrowIfCancellationRequested();
        using var limit = clock.Limit(Longest, CancellationToken.None);
        try
        {
            var report = signalBus.Next<T>(signal => signal.SceneName == sceneName, limit.Token);
            ask();
            await report;
        }
        catch (OperationCanceledException) when (limit.IsCancellationRequested && !token.IsCancellationRequested)
        {
            // It took too long.
        }
        finally
        {
            limit.Cancel();
        }
    }
}

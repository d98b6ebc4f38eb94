namespace Core;

public interface ILoadingIndicator
{
    Task Show(CancellationToken token);
    Task Hide(CancellationToken token);
}

/// <summary>A spinner over everything, for work that the player waits for.</summary>
public sealed class LoadingIndicator(LoadAndActivateSceneChain loadSceneCommand, UnloadSceneCommand unloadSceneCommand) : ILoadingIndicator
{
    public Task Show(CancellationToken token) => loadSceneCommand.Execute(SceneNames.Loader, token);
    public Task Hide(CancellationToken token) => unloadSceneCommand.Execute(SceneNames.Loader, token);
}

public static class LoadingIndicatorExtensions
{
    /// <summary>Seconds for which nobody minds waiting.</summary>
    private const double Moment = 0.5;

    /// <summary>Waits for work, and shows that there is something to wait for if it takes longer than a moment.</summary>
    public static async Task<T> During<T>(this ILoadingIndicator loading, Task<T> work, Clock clock)
    {
        await Task.WhenAny(work, clock.Seconds(Moment, CancellationToken.None));
        if (work.IsCompleted)
            return await work;
        await loading.Show(CancellationToken.None);
        try
        {
            return await work;
        }
        finally
        {
            await loading.Hide(CancellationToken.None);
        }
    }
}

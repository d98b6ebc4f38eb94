namespace Core.Sequences;

/// <summary>
/// One pending result at a time, armed anew for every use: a sequence arms it, shows a popup and awaits it; the
/// popup's presenter completes it with what the player chose. The waiter goes on inside that call, so whatever it
/// reads must be set before.
/// </summary>
public class ScopedCompletionSource<T>
{
    private TaskCompletionSource<T>? _source;
    private CancellationTokenRegistration _cancellationRegistration;
    private (T Value, CancellationToken Life)? _early;

    public bool IsAlive => _source != null;

    public Task<T> Task => _source?.Task ?? throw new NullReferenceException($"{GetType().FullName} is disposed or not initialized");

    public virtual void Initialize()
    {
        Dispose();
        _source = new TaskCompletionSource<T>();
    }

    /// <summary>Arms a result that the token cancels.</summary>
    public void Initialize(CancellationToken token)
    {
        Initialize();
        _cancellationRegistration = token.Register(() => TrySetCanceled(token));
        if (_early is { Life.IsCancellationRequested: false } early)
            TrySetResult(early.Value);
        _early = null;
    }

    /// <summary>Keeps a result for the first who will wait for one, if that is before the life ends. Once somebody waits, it does nothing.</summary>
    public void AnswerEarly(T value, CancellationToken life)
    {
        if (_source == null)
            _early = (value, life);
    }

    /// <returns>False when nobody waits for a result.</returns>
    public bool TrySetResult(T value) => _source?.TrySetResult(value) ?? false;

    public void TrySetException(Exception error) => _source?.TrySetException(error);
    public void TrySetCanceled(CancellationToken token = default) => _source?.TrySetCanceled(token);

    public virtual void Dispose()
    {
        var (source, registration) = (_source, _cancellationRegistration);
        (_source, _cancellationRegistration) = (null, default);
        registration.Dispose();
        source?.TrySetCanceled();
    }
}

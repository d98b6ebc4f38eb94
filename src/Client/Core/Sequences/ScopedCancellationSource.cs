namespace Core.Sequences;

/// <summary>Hands out a token that holds until the scope ends or is renewed. Read the token anew after every renewal.</summary>
public class ScopedCancellationSource : IInitialize, IDisposable
{
    private CancellationTokenSource? _source;

    public bool IsAlive => _source != null;
    public CancellationToken Token => Source.Token;
    public bool IsCancellationRequested => Source.IsCancellationRequested;

    private CancellationTokenSource Source => _source ?? throw new NullReferenceException($"{GetType().FullName} is not alive; ask IsAlive first.");

    /// <summary>Ends what runs in the scope and begins a new one.</summary>
    public virtual void Initialize()
    {
        Dispose();
        _source = new CancellationTokenSource();
    }

    /// <summary>Everything that waits with the token ends inside this call.</summary>
    public virtual void Dispose()
    {
        // What is cancelled may renew the scope while it ends; that renewal ends too.
        while (_source is { } source)
        {
            try
            {
                source.Cancel();
            }
            finally
            {
                source.Dispose();
                if (_source == source)
                    _source = null;
            }
        }
    }
}

/// <summary>A scene's own scope: from the moment it is asked to show itself to the moment it is asked to hide.</summary>
public sealed class SceneScopeCancellationSource : ScopedCancellationSource;

namespace Engine;

public enum AssetState { Loading, Ready, Failed }

/// <summary>One holder's claim on something of the <see cref="Catalogue"/>. Whoever asked for it releases it.</summary>
public sealed class Asset<T>
{
    private readonly Action _released;
    private readonly TaskCompletionSource<T> _done = new();

    internal Asset(Action released) => _released = released;

    public AssetState State { get; private set; }

    /// <summary>There once it is ready, and until it is released.</summary>
    public T? Result { get; private set; }

    /// <summary>Ends with the thing itself, with the error that kept it from coming, or cancelled by a release.</summary>
    public Task<T> Done => _done.Task;

    public bool IsReleased { get; private set; }

    /// <summary>A node that was built for this claim goes with it. Twice does no harm.</summary>
    public void Release()
    {
        if (IsReleased)
            return;
        IsReleased = true;
        (Result as Node)?.Destroy();
        Result = default;
        _released();
        _done.TrySetCanceled();
    }

    internal void Succeed(T result)
    {
        (State, Result) = (AssetState.Ready, result);
        _done.TrySetResult(result);
    }

    internal void Fail(Exception error)
    {
        State = AssetState.Failed;
        _done.TrySetException(error);
    }
}

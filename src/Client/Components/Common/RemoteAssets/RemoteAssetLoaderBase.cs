namespace Components.Common;

/// <summary>
/// Holds one asset, chosen by its name. What comes with the game is there when the setter returns; anything else is
/// loaded from the server as soon as that can be done. A load overtaken by another name, or by a release, ends silently.
/// </summary>
public abstract class RemoteAssetLoaderBase<T> where T : class
{
    private CancellationTokenSource? _loadingCancellation;
    private Asset<T>? _handle;
    private T? _localWorkaroundAsset;
    private string? _assetName;

    /// <summary>None and the present name change nothing; so a name that failed is tried again only after a release.</summary>
    public string? AssetName
    {
        get => _assetName;
        set
        {
            if (value == null || value == _assetName)
                return;
            Release();
            _assetName = value;
            if (BuiltInAssetRegistry.Instance.TryGettingObject<T>(value, out var local))
            {
                _localWorkaroundAsset = PrepareLocalAsset(local);
                DidLoad = true;
                OnLoadSuccessful(_localWorkaroundAsset);
                return;
            }
            StartLoadingAsync(value, Token.Renew(ref _loadingCancellation)).Detach();
        }
    }

    /// <summary>There is something to show.</summary>
    public bool DidLoad { get; private set; }

    public bool InProgress { get; private set; }

    public T? Result => _localWorkaroundAsset ?? _handle?.Result;

    /// <summary>The present asset comes with the game.</summary>
    protected bool IsLocal => _localWorkaroundAsset != null;

    public virtual void Release()
    {
        _assetName = null;
        DidLoad = InProgress = false;
        _localWorkaroundAsset = null;
        var handle = _handle;
        _handle = null;
        Token.End(ref _loadingCancellation);
        handle?.Release();
    }

    protected virtual T PrepareLocalAsset(T asset) => asset;

    protected abstract Asset<T> QueueLoading(string name);
    protected abstract void OnLoadFailed();
    protected abstract void OnLoadSuccessful(T result);

    private async Task StartLoadingAsync(string name, CancellationToken token)
    {
        InProgress = true;
        await ApplicationState.Instance.WaitForInitialization(token);
        var handle = _handle = QueueLoading(name);
        try
        {
            await handle.Done;
        }
        catch (Exception) when (!token.IsCancellationRequested)
        {
            // The catalogue has logged why.
        }
        token.ThrowIfCancellationRequested();
        InProgress = false;
        if (handle.Result is { } result)
        {
            DidLoad = true;
            OnLoadSuccessful(result);
        }
        else
        {
            OnLoadFailed();
        }
    }
}

namespace Components.Common;

/// <summary>Loads something that others may show too.</summary>
public abstract class RemoteAssetProvider<T> : RemoteAssetLoaderBase<T> where T : class
{
    protected sealed override Asset<T> QueueLoading(string name) => GameLoop.Current.Catalogue.Load<T>(name);

    protected override void OnLoadFailed() { }
}

public sealed class RemoteSpriteProvider : RemoteAssetProvider<Sprite>
{
    public event Action<Sprite>? OnLoaded;
    public event Action? OnFailed;

    protected override void OnLoadSuccessful(Sprite result) => OnLoaded?.Invoke(result);
    protected override void OnLoadFailed() => OnFailed?.Invoke();
}

/// <summary>Builds a view of its own from what it loads. The view stands nowhere yet, and goes with the release.</summary>
public abstract class RemoteAssetInstantiator : RemoteAssetLoaderBase<Node>
{
    public override void Release()
    {
        var copy = IsLocal ? Result : null;
        base.Release();
        copy?.Destroy();
    }

    protected sealed override Asset<Node> QueueLoading(string name) => GameLoop.Current.Catalogue.Load<Node>(name);

    protected override void OnLoadFailed() { }
}

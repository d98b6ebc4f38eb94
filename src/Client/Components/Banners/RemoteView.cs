namespace Components.Banners;

/// <summary>Puts a view that the server's catalogue describes on a place of a screen.</summary>
public sealed class RemoteView<T>(Node place, Action<T> loaded, Action? failed = null) : RemoteAssetInstantiator where T : BlueprintView
{
    protected override void OnLoadSuccessful(Node result)
    {
        result.SetParent(place, keepPlace: false);
        result.Centre(result.Size.X, result.Size.Y);
        loaded(result.Need<T>());
    }

    protected override void OnLoadFailed() => failed?.Invoke();
}

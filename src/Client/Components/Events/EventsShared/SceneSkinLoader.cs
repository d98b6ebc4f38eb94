namespace Components.Events;

/// <summary>
/// The look of an event's present run: a view that the server's catalogue describes by its name. It is placed on the event's
/// screen, and goes with it. Bind it in the scene's container.
/// </summary>
public sealed class SceneSkinLoader<TSkin>(Node skinParent) : IDisposable where TSkin : BlueprintView
{
    private Asset<Node>? _asset;

    /// <summary>Null until one is there.</summary>
    public TSkin? Loaded { get; private set; }

    /// <summary>Loads one in place of the one before.</summary>
    /// <param name="address">"combomania/skin1".</param>
    /// <returns>Null when it can't be loaded, or doesn't come in time.</returns>
    public async Task<TSkin?> LoadScene(string address, double patience, CancellationToken token)
    {
        Dispose();
        using var limit = GameLoop.Current.Clock.Limit(patience, token);
        try
        {
            await ApplicationState.Instance.WaitForInitialization(limit.Token);
            var asset = _asset = GameLoop.Current.Catalogue.Load<Node>(address);
            var skin = await asset.Done.WaitAsync(limit.Token);
            skin.SetParent(skinParent, keepPlace: false);
            return Loaded = skin.Need<TSkin>();
        }
        catch (Exception) when (!token.IsCancellationRequested)
        {
            // The catalogue has logged why.
            Dispose();
            return null;
        }
    }

    public void Dispose()
    {
        Loaded = null;
        _asset?.Release();
        _asset = null;
    }
}

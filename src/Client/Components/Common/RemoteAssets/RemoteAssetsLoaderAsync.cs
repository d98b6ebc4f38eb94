using System.Diagnostics.CodeAnalysis;

namespace Components.Common;

/// <summary>Loads many assets, or none: one that fails releases all the others. A new load ends the one before it.</summary>
public sealed class RemoteAssetsLoaderAsync<T> : IDisposable where T : class
{
    private readonly List<Asset<T>> _handles = [];
    private readonly Dictionary<string, T> _results = [];
    private CancellationTokenSource? _internalCts;
    private int _maxParallelRequests = 2;

    /// <summary>How many are fetched together; the next ones begin when all of these are there.</summary>
    public void SetMaxParallelRequests(int max) => _maxParallelRequests = Math.Max(1, max);

    /// <returns>Whether all of them are there.</returns>
    /// <exception cref="OperationCanceledException">Cancelled before anything could be loaded.</exception>
    public async Task<bool> LoadAsync(IReadOnlyList<string> keys, CancellationToken token)
    {
        Release();
        var own = _internalCts = new CancellationTokenSource();
        using var life = Token.Link(own.Token, token);
        await ApplicationState.Instance.WaitForInitialization(life.Token);
        if (life.IsCancellationRequested)
            return false;

        foreach (var key in keys)
            if (BuiltInAssetRegistry.Instance.TryGettingObject<T>(key, out var local))
                _results[key] = local;
        try
        {
            foreach (var batch in keys.Distinct().Where(key => !_results.ContainsKey(key)).ToArray().Chunk(_maxParallelRequests))
                await Task.WhenAll(batch.Select(key => LoadAssetTask(key, life.Token)));
            return true;
        }
        catch (Exception)
        {
            if (_internalCts == own)
                Release();
            return false;
        }
    }

    public bool TryGetResult(string key, [NotNullWhen(true)] out T? value) => _results.TryGetValue(key, out value);

    public void Release()
    {
        Token.End(ref _internalCts);
        foreach (var handle in _handles.ToArray())
            handle.Release();
        _handles.Clear();
        _results.Clear();
    }

    public void Dispose() => Release();

    private async Task LoadAssetTask(string key, CancellationToken token)
    {
        var handle = GameLoop.Current.Catalogue.Load<T>(key);
        _handles.Add(handle);
        _results[key] = await handle.Done.WaitAsync(token);
    }
}

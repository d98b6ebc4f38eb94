namespace Components.Common;

/// <summary>A link in the chain that finds a picture of the web: it answers from its own store or asks the next.</summary>
public interface ICachedImageLoader
{
    /// <param name="callback">Gets null where there is no picture.</param>
    /// <param name="hash">The address's MD5, under which it is kept.</param>
    void Enqueue(string url, Action<Photo?> callback, string hash);
}

/// <summary>Keeps every picture for the rest of the run.</summary>
public sealed class RuntimeCachedImageLoader(ICachedImageLoader fallbackLoader) : ICachedImageLoader
{
    private readonly Dictionary<string, Photo> _cache = [];

    public void Enqueue(string url, Action<Photo?> callback, string hash)
    {
        if (_cache.TryGetValue(hash, out var known))
        {
            callback(known);
            return;
        }
        fallbackLoader.Enqueue(url, picture =>
        {
            if (picture != null)
                _cache.TryAdd(hash, picture);
            callback(picture);
        }, hash);
    }
}

/// <summary>Answers from files that somebody else has put into the player's folder.</summary>
public sealed class ReadOnlyPersistentlyCachedLoader(ICachedImageLoader fallbackLoader) : ICachedImageLoader
{
    public void Enqueue(string url, Action<Photo?> callback, string hash)
    {
        if (DiskStorage.Read($"cache/{hash}") is { } file && Photo.Read(file) is { } picture)
            callback(picture);
        else
            fallbackLoader.Enqueue(url, callback, hash);
    }
}

/// <summary>Fetches pictures, each once for all who ask meanwhile.</summary>
public sealed class WebImageLoader(ClientOptions options, GameLoop game) : ICachedImageLoader, IDisposable
{
    private const double LongestDownload = 15;

    /// <summary>Bytes that one may have, as a file and in memory. Any server may be a stranger's.</summary>
    private const int LargestPicture = 1 << 20;

    private readonly Dictionary<string, List<Action<Photo?>>> _downloadQueue = [];
    private readonly HttpClient _http = new(options.Web, disposeHandler: false) { Timeout = Timeout.InfiniteTimeSpan, MaxResponseContentBufferSize = LargestPicture };

    /// <summary>So many more bytes of pictures this run takes. All are kept to its end, and a server could name new ones all the time.</summary>
    private int _room = 128 << 20;

    public void Enqueue(string url, Action<Photo?> callback, string hash)
    {
        if (_downloadQueue.TryGetValue(hash, out var waiting))
        {
            waiting.Add(callback);
            return;
        }
        if (_room < LargestPicture)
        {
            callback(null);
            return;
        }
        // It takes as much as it may until its size is known.
        _room -= LargestPicture;
        _downloadQueue.Add(hash, [callback]);
        LoadAndHandle(url, hash).Detach();
    }

    public void Dispose() => _http.Dispose();

    private async Task LoadAndHandle(string url, string hash)
    {
        Photo? picture = null;
        try
        {
            using var limit = game.Clock.Limit(LongestDownload);
            var file = await _http.GetByteArrayAsync(new Uri(url), limit.Token);
            picture = await game.Aside(() => Photo.Read(file));
        }
        catch (Exception error)
        {
            Debug.Log($"A player's picture can't be had: {error.Message}");
        }
        _room += LargestPicture - (picture == null ? 0 : (int)(picture.Size.X * picture.Size.Y) * 4);
        _downloadQueue.Remove(hash, out var waiting);
        foreach (var callback in waiting!)
            game.Log.Guard("the owner of a player's picture", () => callback(picture));
    }
}

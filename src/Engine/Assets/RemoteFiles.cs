using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>
/// The server's list of assets, and their pictures. A picture is fetched once for each version of the list, and then
/// read from the player's folder; one that came with the game is not fetched at all.
/// </summary>
/// <param name="ownList">The list that this program would hand out itself. Of the same version, it names the same pictures.</param>
internal sealed class RemoteFiles(GameLoop game, string ownList)
{
    /// <summary>After this many seconds a file that hasn't come isn't waited for any more.</summary>
    private const double LongestFetch = 30;

    /// <summary>In bytes; the largest of ours has a fifth of it. Any server may be a stranger's, and send without end.</summary>
    private const int LargestFile = 512 << 10;

    /// <summary>Bytes of pictures that one run takes, or a long list would fill the memory and the disk. All of ours have three millions.</summary>
    private const int MostPictures = 128 << 20;

    private const string FolderName = "assets-";

    private readonly Dictionary<string, Task<Sprite>> _coming = [];
    private readonly Dictionary<string, WeakReference<Sprite>> _known = [];
    private HttpClient _http = Client(new SocketsHttpHandler());
    private Task<Dictionary<string, CatalogueEntry>>? _list;
    private string? _version;
    private string _folder = "";
    private int _room = MostPictures;
    private bool _isOwn;

    public string? Address
    {
        get;
        set
        {
            field = value?.TrimEnd('/');
            _list = null;
        }
    }

    public HttpMessageHandler Web
    {
        set => _http = Client(value);
    }

    public async Task<CatalogueEntry> Find(string key)
    {
        var list = _list ??= ReadList();
        try
        {
            return (await list).GetValueOrDefault(key) ?? throw new KeyNotFoundException("The server has none of that name.");
        }
        catch when (list.IsFaulted && _list == list)
        {
            _list = null;
            throw;
        }
    }

    public Task<Sprite> Picture(string name)
    {
        if (_known.TryGetValue(name, out var known) && known.TryGetTarget(out var sprite))
            return Task.FromResult(sprite);
        return _coming.TryGetValue(name, out var coming) ? coming : _coming[name] = Get(name);
    }

    private static HttpClient Client(HttpMessageHandler web) =>
        new(web, disposeHandler: false) { Timeout = Timeout.InfiniteTimeSpan, MaxResponseContentBufferSize = LargestFile };

    private async Task<Dictionary<string, CatalogueEntry>> ReadList()
    {
        var bytes = await Fetch("catalogue.json");
        var file = await game.Aside(() => CatalogueFile.Read(bytes));
        var own = await game.Aside(() => Keeping(() => File.Exists(ownList) ? CatalogueFile.Read(File.ReadAllBytes(ownList)) : null));
        _isOwn = own?.Version != null && own.Version == file.Version;
        // Only names of our own become paths.
        file = _isOwn ? own! : file;
        var version = Name(file.Version ?? "");
        if (_version != version)
        {
            (_version, _folder) = (version, Path.Combine(game.Profile.Cache, FolderName + version));
            _known.Clear();
            ForgetOldVersions();
        }
        return file.Assets.ToDictionary(entry => entry.Key, StringComparer.OrdinalIgnoreCase);
    }

    private async Task<Sprite> Get(string name)
    {
        // Whoever asks again while it is on its way waits for the same one.
        await Task.Yield();
        try
        {
            if (_isOwn && game.Pictures.Find(name) is { } here)
                return here;
            var file = Path.Combine(_folder, Name(name));
            var sprite = await game.Aside(() => Keeping(() => File.Exists(file) ? VectorPicture.Read(name, File.ReadAllBytes(file)) : null));
            if (sprite == null)
            {
                var bytes = await FetchPicture(name);
                sprite = await game.Aside(() => VectorPicture.Read(name, bytes)) ?? throw new InvalidDataException($"'{name}' is no picture.");
                await game.Aside(() => Keeping<object>(() =>
                {
                    SafeFile.Write(file, bytes);
                    return null;
                }));
            }
            _known[name] = new WeakReference<Sprite>(sprite);
            return sprite;
        }
        finally
        {
            _coming.Remove(name);
        }
    }

    private async Task<byte[]> FetchPicture(string name)
    {
        if (_room < LargestFile)
            throw new InvalidDataException("The server has sent more pictures than the game could ever need.");
        // It takes as much as it may until its size is known.
        _room -= LargestFile;
        var size = 0;
        try
        {
            var bytes = await Fetch($"pictures/{name}.skp");
            size = bytes.Length;
            return bytes;
        }
        finally
        {
            _room += LargestFile - size;
        }
    }

    private async Task<byte[]> Fetch(string path)
    {
        if (Address == null)
            throw new InvalidOperationException("The server hasn't said yet where its assets are.");
        using var limit = game.Clock.Limit(LongestFetch);
        try
        {
            return await _http.GetByteArrayAsync(new Uri($"{Address}/{path}"), limit.Token);
        }
        catch (OperationCanceledException)
        {
            throw new TimeoutException($"The server took more than {LongestFetch} seconds.");
        }
    }

    /// <summary>A disk that is full or read-only costs time, not pictures.</summary>
    private T? Keeping<T>(Func<T?> work) where T : class
    {
        try
        {
            return work();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            game.Log.WarnOnce($"Pictures can't be kept: {error.Message}");
            return null;
        }
    }

    /// <summary>One of which more is kept than a single run takes goes, too: its server names new pictures each time.</summary>
    private void ForgetOldVersions() => game.Aside(() => Keeping<object>(() =>
    {
        if (Directory.Exists(game.Profile.Cache))
            foreach (var old in new DirectoryInfo(game.Profile.Cache).EnumerateDirectories(FolderName + "*"))
                if (old.FullName != Path.GetFullPath(_folder) || old.EnumerateFiles().Sum(file => file.Length) > MostPictures)
                    old.Delete(recursive: true);
        return null;
    })).Detach();

    /// <summary>What comes from outside never becomes a path.</summary>
    private static string Name(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)))[..32];
}

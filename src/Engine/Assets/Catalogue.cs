using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace Engine;

/// <summary>
/// Names that stand for pictures, sets of them, records and <see cref="Blueprint"/>s. A few come with the game and
/// answer at once; the server hands out the rest, which is fetched when somebody asks for it, and kept on the disk.
/// </summary>
public sealed class Catalogue
{
    private readonly GameLoop _game;
    private readonly AssetMaker _maker;
    private readonly RemoteFiles _remote;
    private readonly Lazy<Dictionary<string, CatalogueEntry>> _builtIn;
    private readonly Dictionary<(string Key, Type Type), object> _builtInThings = [];
    private readonly Dictionary<(string Key, Type Type), Shared> _held = [];

    internal Catalogue(GameLoop game, string file)
    {
        _game = game;
        _maker = new AssetMaker(game);
        _remote = new RemoteFiles(game, Path.Combine(Path.GetDirectoryName(file)!, "remote", "catalogue.json"));
        _builtIn = new(() => CatalogueFile.Read(File.ReadAllBytes(file)).Assets.ToDictionary(entry => entry.Key, StringComparer.Ordinal));
    }

    /// <summary>Where the server's assets lie. Nothing can be loaded before it is known; each assignment looks for news there.</summary>
    public string? Address
    {
        get => _remote.Address;
        set => _remote.Address = value;
    }

    /// <summary>The way to the server.</summary>
    public HttpMessageHandler Web { set => _remote.Web = value; }

    /// <summary>Makes the views of an assembly known, so that blueprints can name them.</summary>
    public void Register(Assembly assembly)
    {
        foreach (var type in NamedClasses.Of<BlueprintView>(assembly))
            _maker.Views[type.Name] = type;
    }

    /// <summary>Something that comes with the game, by its exact name. What has another type than asked for counts as absent.</summary>
    public bool BuiltIn<T>(string key, [NotNullWhen(true)] out T? thing)
    {
        thing = default;
        if (!_builtIn.Value.TryGetValue(key, out var entry) || !_maker.CanMake(entry, typeof(T)))
            return false;
        var type = Kept(typeof(T));
        if (!_builtInThings.TryGetValue((key, type), out var made))
            _builtInThings.Add((key, type), made = _maker.Make(entry, type, name => _game.Pictures[name]));
        thing = HandOver<T>(made);
        return thing != null;
    }

    /// <summary>
    /// Something that the server has, whatever the case of its name. It never comes inside the call, even when it is
    /// there already. A <see cref="Node"/> is built anew for each claim; everything else is shared.
    /// </summary>
    public Asset<T> Load<T>(string key)
    {
        var id = (key.ToLowerInvariant(), Kept(typeof(T)));
        if (!_held.TryGetValue(id, out var shared))
        {
            _held.Add(id, shared = new Shared());
            shared.Making = Make(key, id.Item2);
        }
        shared.Holders++;
        var asset = new Asset<T>(() =>
        {
            if (--shared.Holders == 0)
                Forget(id, shared);
        });
        Follow(asset, id, shared).Detach();
        return asset;
    }

    private async Task Follow<T>(Asset<T> asset, (string, Type) id, Shared shared)
    {
        await Task.Yield();
        try
        {
            var made = await shared.Making;
            if (!asset.IsReleased)
                asset.Succeed(HandOver<T>(made));
        }
        catch (Exception error)
        {
            // The next one who asks tries again.
            Forget(id, shared);
            asset.Fail(error);
        }
    }

    private async Task<object> Make(string key, Type type)
    {
        try
        {
            var entry = await _remote.Find(key);
            if (!_maker.CanMake(entry, type))
                throw new InvalidDataException($"It is of the kind '{entry.Kind}', of which the game makes no such {type.Name}.");
            var pictures = await Pictures(_maker.PicturesOf(entry, type));
            return _maker.Make(entry, type, name => pictures[name]);
        }
        catch (Exception error)
        {
            Report(key, error);
            throw;
        }
    }

    private async Task<Dictionary<string, Sprite>> Pictures(IReadOnlyCollection<string> names) =>
        (await Task.WhenAll(names.Select(async name => (name, await _remote.Picture(name))))).ToDictionary();

    private void Report(string key, Exception error) => _game.Log.Warning($"The asset '{key}' can't be loaded: {error.Message}");

    private void Forget((string, Type) id, Shared shared)
    {
        if (_held.GetValueOrDefault(id) == shared)
            _held.Remove(id);
    }

    private static Type Kept(Type type) => type == typeof(Node) ? typeof(Blueprint) : type;

    private static T HandOver<T>(object made) => (T)(typeof(T) == typeof(Node) ? ((Blueprint)made).Make() : made);

    /// <summary>What several claims have in common.</summary>
    private sealed class Shared
    {
        public int Holders;
        public Task<object> Making = null!;
    }
}

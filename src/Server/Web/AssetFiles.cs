using System.Collections.Concurrent;

namespace Server.Web;

/// <summary>
/// The files that clients may fetch. They are listed once, at the start, and a request only chooses from the list: it
/// never becomes a path.
/// </summary>
internal sealed class AssetFiles
{
    private static readonly Dictionary<string, string> _types = new()
    {
        { ".json", "application/json" },
        { ".png", "image/png" },
        { ".skp", "application/octet-stream" },
        { ".sksl", "text/plain; charset=utf-8" },
    };

    /// <summary>A few megabytes in all, and however many clients fetch them, they are in memory once.</summary>
    private readonly ConcurrentDictionary<string, WebAnswer> _read = new();

    private readonly Dictionary<string, string> _files = new(StringComparer.OrdinalIgnoreCase);

    /// <param name="folder">The assets beside the program; what lies in "remote" there comes first.</param>
    public AssetFiles(string folder)
    {
        foreach (var part in (string[])["remote", "pictures", "animations", "dice"])
        {
            var place = new DirectoryInfo(Path.Combine(folder, part));
            if (!place.Exists)
                continue;
            foreach (var file in place.EnumerateFiles("*", SearchOption.AllDirectories).Where(file => _types.ContainsKey(file.Extension)))
            {
                var root = part == "remote" ? place.FullName : folder;
                _files.TryAdd(Path.GetRelativePath(root, file.FullName).Replace('\\', '/'), file.FullName);
            }
        }
    }

    /// <param name="name">For example "catalogue.json" or "avatars/owl.png".</param>
    public WebAnswer? Find(string name) =>
        _files.TryGetValue(name, out var path)
            ? _read.GetOrAdd(path, static file => new WebAnswer(200, _types[Path.GetExtension(file)], File.ReadAllBytes(file)))
            : null;
}

namespace Engine;

/// <summary>The figures that come with the game, by file name: "mascot", or "animations/mascot".</summary>
public sealed class Puppets(string folder) : IDisposable
{
    private const string Prefix = "animations/";

    private readonly Dictionary<string, PuppetFile?> _known = new(StringComparer.Ordinal);

    public PuppetFile this[string name] => Find(name) ?? throw new FileNotFoundException($"There is no animation '{name}' in {folder}.");

    public PuppetFile? Find(string name)
    {
        if (name.StartsWith(Prefix, StringComparison.Ordinal))
            name = name[Prefix.Length..];
        if (_known.TryGetValue(name, out var known))
            return known;
        // Some names come from a server, and none may lead elsewhere.
        if (name != Path.GetFileName(name))
            return null;
        var file = Path.Combine(folder, name + ".json");
        return _known[name] = File.Exists(file) ? PuppetFile.Read(name, File.ReadAllBytes(file)) : null;
    }

    public void Dispose()
    {
        foreach (var puppet in _known.Values)
            puppet?.Dispose();
        _known.Clear();
    }
}

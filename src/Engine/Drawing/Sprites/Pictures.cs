namespace Engine;

/// <summary>The pictures that come with the game, by file name: "icons/gold".</summary>
public sealed class Pictures(string folder, Log log)
{
    private readonly Dictionary<string, Sprite?> _known = new(StringComparer.Ordinal);

    /// <summary>The picture of this name, which must be there.</summary>
    public Sprite this[string name] => Find(name) ?? Missing(name);

    public Sprite? Find(string name) => null;

    private Sprite Missing(string name)
    {
        log.WarnOnce($"There is no picture '{name}' in {folder}.");
        return Sprite.Plain;
    }
}

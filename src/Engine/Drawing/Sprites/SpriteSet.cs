namespace Engine;

/// <summary>Named pictures that belong together, sorted by name whatever the player's language.</summary>
public sealed class SpriteSet
{
    private readonly string[] _names;
    private readonly Sprite[] _sprites;

    public SpriteSet(IEnumerable<(string Name, Sprite Sprite)> sprites)
    {
        var sorted = sprites.OrderBy(s => s.Name, StringComparer.Ordinal).ToArray();
        (_names, _sprites) = ([.. sorted.Select(s => s.Name)], [.. sorted.Select(s => s.Sprite)]);
    }

    public IReadOnlyList<string> Names => _names;
    public IReadOnlyList<Sprite> Sprites => _sprites;
}

namespace Engine;

/// <summary>Named pictures that belong together, sorted by name whatever the player's language.</summary>
public sealed class SpriteSet(IEnumerable<(string Name, Sprite Sprite)> sprites)
{
    private readonly SortedList<string, Sprite> _sprites = new(sprites.ToDictionary(s => s.Name, s => s.Sprite), StringComparer.Ordinal);

    public IReadOnlyList<string> Names => (IReadOnlyList<string>)_sprites.Keys;
    public IReadOnlyList<Sprite> Sprites => (IReadOnlyList<Sprite>)_sprites.Values;

    public Sprite? Find(string name) => _sprites.GetValueOrDefault(name);
}

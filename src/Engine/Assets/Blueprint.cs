using System.Text.Json;

namespace Engine;

/// <summary>Data for one of the game's own views: its pictures by their places, and its values.</summary>
public sealed class Blueprint
{
    private readonly Type _view;
    private readonly IReadOnlyDictionary<string, Sprite> _pictures;
    private readonly JsonElement _values;

    internal Blueprint(string key, Type view, IReadOnlyDictionary<string, Sprite> pictures, JsonElement values) =>
        (Key, _view, _pictures, _values) = (key, view, pictures, values);

    public string Key { get; }

    /// <summary>Null for a place that has no picture.</summary>
    public Sprite? Picture(string place) => _pictures.GetValueOrDefault(place);

    /// <param name="otherwise">Where there is no such value, or one of another type.</param>
    public T Value<T>(string name, T otherwise)
    {
        if (_values.ValueKind != JsonValueKind.Object || !_values.TryGetProperty(name, out var value))
            return otherwise;
        try
        {
            return value.Deserialize(CatalogueJson.Value<T>()) ?? otherwise;
        }
        catch (JsonException)
        {
            return otherwise;
        }
    }

    /// <summary>Builds the view, on a node of its own that sleeps until it is put under another.</summary>
    public Node Make()
    {
        var view = (BlueprintView)Activator.CreateInstance(_view)!;
        view.Blueprint = this;
        return new Node(_view.Name).Add(view).Node;
    }
}

/// <summary>A piece of a screen that the catalogue describes. Its class has the name that stands there.</summary>
public abstract class BlueprintView : Component
{
    public Blueprint Blueprint { get; internal set; } = null!;

    protected sealed override void Joined() => Build(Blueprint);

    /// <summary>Builds what stands on <see cref="Component.Node"/>, and gives that a size.</summary>
    protected abstract void Build(Blueprint blueprint);
}

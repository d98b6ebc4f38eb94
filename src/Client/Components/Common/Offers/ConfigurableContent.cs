using System.Text.Json;

namespace Components.Common;

/// <summary>An offer or a banner whose texts, prices and pictures stand in the server's parameters.</summary>
public sealed class ConfigurableContent(params DynamicContent[] dynamicContents) : Component
{
    /// <summary>All its pictures are there.</summary>
    public bool DidLoadDependencies => dynamicContents.OfType<DynamicSpriteLoadingContent>().All(picture => picture.DidLoad);

    public void Setup(IReadOnlyDictionary<string, JsonElement> parameters)
    {
        foreach (var content in dynamicContents)
            content.Setup(parameters);
    }

    protected override void Destroyed()
    {
        foreach (var picture in dynamicContents.OfType<DynamicSpriteLoadingContent>())
            picture.Release();
    }
}

/// <summary>A piece that knows which parameter it shows. Without that parameter it stays as it was built.</summary>
public abstract class DynamicContent
{
    public abstract void Setup(IReadOnlyDictionary<string, JsonElement> parameters);

    /// <returns>The default where there is no such parameter, or one of another type.</returns>
    protected static T? Extract<T>(IReadOnlyDictionary<string, JsonElement> parameters, string key)
    {
        try
        {
            return parameters.TryGetValue(key, out var value) ? JsonSerialization.FromJson<T>(value) : default;
        }
        catch (JsonException)
        {
            return default;
        }
    }
}

/// <summary>A picture of the server's.</summary>
public sealed class DynamicSpriteLoadingContent : DynamicContent
{
    private readonly RemoteSpriteProvider _provider = new();
    private readonly string _key;

    public DynamicSpriteLoadingContent(Image target, string key)
    {
        _key = key;
        _provider.OnLoaded += sprite => target.Sprite = sprite;
    }

    public bool DidLoad => _provider.DidLoad;

    public override void Setup(IReadOnlyDictionary<string, JsonElement> parameters) => _provider.AssetName = Extract<string>(parameters, _key);

    public void Release() => _provider.Release();
}

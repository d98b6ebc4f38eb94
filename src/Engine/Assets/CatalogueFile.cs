using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Engine;

/// <param name="Version">Changes with anything that one of its names stands for.</param>
internal sealed record CatalogueFile(IReadOnlyList<CatalogueEntry> Assets, string? Version = null)
{
    /// <exception cref="JsonException">It is no catalogue.</exception>
    public static CatalogueFile Read(ReadOnlySpan<byte> file) =>
        JsonSerializer.Deserialize(file, CatalogueJson.Default.CatalogueFile) ?? throw new JsonException("It is no catalogue.");
}

/// <param name="Files">Pictures, the lowest first.</param>
/// <param name="Die">Number of a kind of dice, which the game draws itself.</param>
/// <param name="Speed">Frames a second.</param>
internal sealed record CatalogueEntry(string Key, string Kind, string[]? Files = null, int? Die = null, int Frames = 1, float Speed = 1, JsonElement Record = default);

/// <summary>Made at build time: the game's own list is read at every start.</summary>
[JsonSourceGenerationOptions(JsonSerializerDefaults.Web, RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true)]
[JsonSerializable(typeof(CatalogueFile))]
[JsonSerializable(typeof(Dictionary<string, string>))]
[JsonSerializable(typeof(int))]
[JsonSerializable(typeof(float))]
internal sealed partial class CatalogueJson : JsonSerializerContext
{
    /// <summary>How a value of a blueprint is read.</summary>
    public static JsonTypeInfo<T> Value<T>() => Default.GetTypeInfo(typeof(T)) as JsonTypeInfo<T> ?? throw new NotSupportedException($"A blueprint has no {typeof(T).Name}.");
}

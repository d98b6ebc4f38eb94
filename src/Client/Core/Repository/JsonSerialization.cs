using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Core;

/// <summary>
/// Typed records to JSON and back, by code that is made at build time: each type has a line in <see cref="ClientJson"/>.
/// A text never chooses the type that is made of it.
/// </summary>
public static class JsonSerialization
{
    private static readonly JsonSerializerOptions _compact = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, TypeInfoResolver = new ClientJson() };
    private static readonly JsonSerializerOptions _indented = new(_compact) { WriteIndented = true };

    public static string ToJson<T>(T value, bool prettyPrint = true) => JsonSerializer.Serialize(value, Shape<T>(prettyPrint ? _indented : _compact));

    /// <exception cref="JsonException">The text is no <typeparamref name="T"/>.</exception>
    public static T FromJson<T>(string json) => JsonSerializer.Deserialize(json, Shape<T>(_compact))!;

    /// <exception cref="JsonException">It is no <typeparamref name="T"/>.</exception>
    public static T FromJson<T>(JsonElement json) => json.Deserialize(Shape<T>(_compact))!;

    private static JsonTypeInfo<T> Shape<T>(JsonSerializerOptions options) => (JsonTypeInfo<T>)options.GetTypeInfo(typeof(T));
}

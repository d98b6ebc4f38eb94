using System.Text.Encodings.Web;
using System.Text.Json;

namespace Core;

/// <summary>Typed records to JSON and back. A text never chooses the type that is made of it.</summary>
public static class JsonSerialization
{
    private static readonly JsonSerializerOptions _compact = new() { IncludeFields = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
    private static readonly JsonSerializerOptions _indented = new(_compact) { WriteIndented = true };

    public static string ToJson<T>(T value, bool prettyPrint = true) => JsonSerializer.Serialize(value, prettyPrint ? _indented : _compact);

    /// <exception cref="JsonException">The text is no <typeparamref name="T"/>.</exception>
    public static T FromJson<T>(string json) => JsonSerializer.Deserialize<T>(json, _compact)!;
}

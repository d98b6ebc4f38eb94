using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Protocol.Web;

/// <summary>The records of this namespace as the JSON that travels.</summary>
public static class WebMessage
{
    public static string Write<T>(T message) => JsonSerializer.Serialize(message, Shape<T>());

    /// <returns>Null for anything else than a <typeparamref name="T"/>.</returns>
    public static T? Read<T>(string text) where T : class
    {
        try
        {
            return JsonSerializer.Deserialize(text, Shape<T>());
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static JsonTypeInfo<T> Shape<T>() => (JsonTypeInfo<T>)MessageJson.Shared.GetTypeInfo(typeof(T));
}

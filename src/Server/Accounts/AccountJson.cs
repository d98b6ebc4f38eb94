using System.Diagnostics.CodeAnalysis;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Server.Accounts;

/// <summary>How an account is written to disk. What an older file lacks keeps its default.</summary>
internal static class AccountJson
{
    private static readonly JsonSerializerOptions _options = new()
    {
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        RespectNullableAnnotations = true,
        TypeInfoResolver = new AccountShapes(),
    };

    /// <summary>Looks up what the first account would wait for. May be called on any thread.</summary>
    public static void Prepare() => Read(Write(new Account { Id = 0, Type = default, Name = "", Avatar = "", Created = default }));

    public static string Write(Account account) => JsonSerializer.Serialize(account, Shape);

    /// <returns>Null when this is no account.</returns>
    public static Account? Read(string text)
    {
        try
        {
            return JsonSerializer.Deserialize(text, Shape);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static JsonTypeInfo<Account> Shape => (JsonTypeInfo<Account>)_options.GetTypeInfo(typeof(Account));
}

/// <summary>
/// Code made at build time reads what an account consists of, except for records whose properties have defaults: it would
/// make 0 or null of what is missing. These are looked up at run time.
/// </summary>
internal sealed class AccountShapes : IJsonTypeInfoResolver
{
    private readonly IJsonTypeInfoResolver _made = new MadeAccountShapes();
    private readonly IJsonTypeInfoResolver _lookedUp = LookUp();

    public JsonTypeInfo? GetTypeInfo(Type type, JsonSerializerOptions options)
    {
        var made = _made.GetTypeInfo(type, options);
        if (made is not { Kind: JsonTypeInfoKind.Object })
            return made;
        var parameters = type.GetConstructors().SelectMany(one => one.GetParameters()).Select(one => one.Name).ToHashSet();
        if (type.GetProperties().All(one => !one.CanWrite || parameters.Contains(one.Name)))
            return made;
        if (parameters.Count > 0)
            throw new InvalidOperationException($"{type.Name} is stored, so it has either parameters or properties with defaults, but not both.");
        foreach (var property in made.Properties)
            options.GetTypeInfo(property.PropertyType);
        return _lookedUp.GetTypeInfo(type, options);
    }

    [UnconditionalSuppressMessage("AOT", "IL3050", Justification = "Each record is looked up when all types of its properties are known.")]
    private static DefaultJsonTypeInfoResolver LookUp() => new();
}

[JsonSerializable(typeof(Account))]
internal sealed partial class MadeAccountShapes : JsonSerializerContext;

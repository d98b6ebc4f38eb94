using System.Text.Json;
using System.Text.Json.Serialization;

namespace Server.Accounts;

/// <summary>
/// How an account is written to disk. What an older file lacks keeps its default: that is why no generated reader is used
/// here, which would make it 0 or null.
/// </summary>
internal static class AccountJson
{
    private static readonly JsonSerializerOptions _options = new()
    {
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        RespectNullableAnnotations = true,
    };

    /// <summary>Looks up what the first account would wait for. May be called on any thread.</summary>
    public static void Prepare() => Read(Write(new Account { Id = 0, Type = default, Name = "", Avatar = "", Created = default }));

    public static string Write(Account account) => JsonSerializer.Serialize(account, _options);

    /// <returns>Null when this is no account.</returns>
    public static Account? Read(string text)
    {
        try
        {
            return JsonSerializer.Deserialize<Account>(text, _options);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}

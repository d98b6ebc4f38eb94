using System.Text.Json.Serialization;

namespace Server.Accounts;

/// <summary>How an account is written to disk. What an older file lacks keeps its default.</summary>
[JsonSourceGenerationOptions(DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull)]
[JsonSerializable(typeof(Account))]
internal sealed partial class AccountJson : JsonSerializerContext;

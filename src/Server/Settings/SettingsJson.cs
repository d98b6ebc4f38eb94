using System.Text.Json.Serialization;

namespace Server.Settings;

/// <summary>
/// The settings files as typed records. A key that a record does not have, or lacks, is an error: a misspelt price
/// would otherwise be free.
/// </summary>
[JsonSourceGenerationOptions(
    AllowTrailingCommas = true,
    AllowDuplicateProperties = false,
    PropertyNameCaseInsensitive = true,
    ReadCommentHandling = System.Text.Json.JsonCommentHandling.Skip,
    RespectNullableAnnotations = true,
    RespectRequiredConstructorParameters = true,
    UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow)]
[JsonSerializable(typeof(AvatarSettings))]
[JsonSerializable(typeof(ChatSettings))]
[JsonSerializable(typeof(ChestSettings))]
[JsonSerializable(typeof(EventSettings))]
[JsonSerializable(typeof(FeatureLevels))]
[JsonSerializable(typeof(LeagueSettings))]
[JsonSerializable(typeof(MatchSettings))]
[JsonSerializable(typeof(OpponentSettings))]
[JsonSerializable(typeof(PlayerSettings))]
[JsonSerializable(typeof(SeasonSettings))]
[JsonSerializable(typeof(ShopSettings))]
[JsonSerializable(typeof(TableSettings))]
[JsonSerializable(typeof(TournamentSettings))]
[JsonSerializable(typeof(VipSettings))]
internal sealed partial class SettingsJson : JsonSerializerContext;

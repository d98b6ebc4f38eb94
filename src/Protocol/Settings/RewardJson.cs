/*
 * Turns a Reward to and from JSON for System.Text.Json, choosing the form to read by the first
 * token: an array goes to ReadShort, an object to ReadLong. Both take their numbers through
 * ReadType and ReadNumber, so an undefined type or a fraction ends in a JsonException. Each reader
 * must stop on the closing token of its own form, as the serializer expects of a converter.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Protocol.Settings;

/// <summary>
/// Reads both forms of the settings files: {"RewardType": 0, "Name": "Chips", "Value": 100} where the client
/// gets the same text, and the short [0, "Chips", 100], whose name may be left out, elsewhere. Writes the first.
/// </summary>
public sealed class RewardJson : JsonConverter<Reward>
{
    public override Reward Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
        reader.TokenType switch
        {
            JsonTokenType.StartArray => ReadShort(ref reader),
            JsonTokenType.StartObject => ReadLong(ref reader),
            _ => throw new JsonException("a reward is written [type, \"name\", value]"),
        };

    public override void Write(Utf8JsonWriter writer, Reward value, JsonSerializerOptions options)
    {
        // The keys are literals that ReadLong matches exactly, so a naming policy in the options
        // changes neither side.
        writer.WriteStartObject();
        writer.WriteNumber("RewardType", (int)value.Type);
        writer.WriteString("Name", value.Name);
        writer.WriteNumber("Value", value.Value);
        writer.WriteEndObject();
    }

    private static Reward ReadShort(ref Utf8JsonReader reader)
    {
        reader.Read();
        var type = ReadType(ref reader);
        reader.Read();
        var name = "";
        // The token after the type decides: [0, 100] has a number here and keeps the empty name,
        // while [0, "Chips", 100] needs one more step to reach the value.
        if (reader.TokenType == JsonTokenType.String)
        {
            name = reader.GetString()!;
            reader.Read();
        }

        var value = ReadNumber(ref reader);
        reader.Read();
        if (reader.TokenType != JsonTokenType.EndArray)
            throw new JsonException("a reward has no more than a type, a name and a value");
        return new Reward(type, name, value);
    }

    private static Reward ReadLong(ref Utf8JsonReader reader)
    {
        // Null marks a key not yet met, since 0 can be a real value; keys may come in any order,
        // and a repeated one overwrites the earlier.
        RewardType? type = null;
        var name = "";
        int? value = null;
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            var property = reader.GetString();
            reader.Read();
            switch (property)
            {
                case "RewardType": type = ReadType(ref reader); break;
                case "Name": name = reader.GetString() ?? ""; break;
                case "Value": value = ReadNumber(ref reader); break;
                default: throw new JsonException($"a reward has no \"{property}\"");
            }
        }

        return new Reward(
            type ?? throw new JsonException("the reward has no \"RewardType\""),
            name,
            value ?? throw new JsonException("the reward has no \"Value\""));
    }

    private static RewardType ReadType(ref Utf8JsonReader reader)
    {
        // The cast accepts any integer, so only IsDefined keeps out numbers without a member.
        var type = (RewardType)ReadNumber(ref reader);
        return Enum.IsDefined(type) ? type : throw new JsonException($"there is no reward type {(int)type}");
    }

    /// <summary>
    /// The token type is tested first because TryGetInt32 throws InvalidOperationException on
    /// anything but a number; for 1.5 or 3000000000 it returns false.
    /// </summary>
    private static int ReadNumber(ref Utf8JsonReader reader) =>
        reader.TokenType == JsonTokenType.Number && reader.TryGetInt32(out var number)
            ? number
            : throw new JsonException("a whole number is missing in the reward");
}

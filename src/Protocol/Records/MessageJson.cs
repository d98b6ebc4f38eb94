using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using Protocol.Settings;

namespace Protocol;

/// <summary>
/// How the JSON parts of messages are written and read. A text never chooses the type that is made of it. What every
/// start needs is made at build time; all other records are looked up when they are first used.
/// </summary>
[JsonSerializable(typeof(RiskTables))]
[JsonSerializable(typeof(DuelTables))]
[JsonSerializable(typeof(ChestKinds))]
[JsonSerializable(typeof(FreeRewardList))]
[JsonSerializable(typeof(League))]
[JsonSerializable(typeof(VipLevel))]
[JsonSerializable(typeof(FeatureLevels))]
[JsonSerializable(typeof(Store))]
[JsonSerializable(typeof(StoreOffer))]
[JsonSerializable(typeof(SeasonPass))]
internal sealed partial class MessageJson : JsonSerializerContext
{
    public static JsonSerializerOptions Shared { get; } = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        // Not "Default", which the other half of this class may not have made yet.
        TypeInfoResolver = JsonTypeInfoResolver.Combine(new MessageJson(), new DefaultJsonTypeInfoResolver()),
    };

    /// <summary>Looks up all that was made at build time, with everything that it holds.</summary>
    public static void Prepare()
    {
        var known = new HashSet<Type>();
        foreach (var attribute in typeof(MessageJson).GetCustomAttributesData())
            if (attribute.AttributeType == typeof(JsonSerializableAttribute))
                Prepare((Type)attribute.ConstructorArguments[0].Value!);

        void Prepare(Type type)
        {
            if (!known.Add(type))
                return;
            var info = Shared.GetTypeInfo(type);
            foreach (var property in info.Properties)
                Prepare(property.PropertyType);
            if (info.ElementType is { } element)
                Prepare(element);
        }
    }
}

using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using Protocol.Lobby;
using Protocol.Settings;
using Protocol.Web;

namespace Protocol;

/// <summary>
/// How the JSON parts of messages, and those to and from the web back end, are written and read: code made at build time, so
/// each record that is marked with <see cref="JsonAttribute"/> or travels by itself has a line here. A text never chooses
/// the type that is made of it.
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
[JsonSerializable(typeof(EndlessRewardsConfig))]
[JsonSerializable(typeof(Reward))]
[JsonSerializable(typeof(IReadOnlyList<Person>))]
[JsonSerializable(typeof(AccountDeletion))]
[JsonSerializable(typeof(TestAccountRequest))]
[JsonSerializable(typeof(TestAccount))]
[JsonSerializable(typeof(TestAccountFriends))]
[JsonSerializable(typeof(TestOrder))]
[JsonSerializable(typeof(TestReceipt))]
[JsonSerializable(typeof(ShownReceipt))]
[JsonSerializable(typeof(ReceiptAnswer))]
[JsonSerializable(typeof(FollowedLink))]
[JsonSerializable(typeof(LinkAnswer))]
[JsonSerializable(typeof(BegunAdvert))]
[JsonSerializable(typeof(AdvertTicket))]
[JsonSerializable(typeof(WatchedAdvert))]
internal sealed partial class MessageJson : JsonSerializerContext
{
    public static JsonSerializerOptions Shared { get; } = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        // Not "Default", which the other half of this class may not have made yet.
        TypeInfoResolver = new MessageJson(),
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

using System.Text.Json;
using System.Text.Json.Serialization;
using Components.AdsManagement;
using Components.Events.WelcomeChallenge;
using Components.Lobby;
using Components.LoginScreen;
using Components.Shop;
using Components.SocialManagement;
using Protocol.Web;

namespace Core;

/// <summary>Everything that the client keeps on the disk or writes into a log as JSON.</summary>
[JsonSourceGenerationOptions(IncludeFields = true)]
// Kept.
[JsonSerializable(typeof(UserInfo))]
[JsonSerializable(typeof(KnownGuest))]
[JsonSerializable(typeof(EventDataService.AutoShowData))]
[JsonSerializable(typeof(List<OffersFeaturingRepository.OffersFeaturing>))]
[JsonSerializable(typeof(List<Receipt>))]
[JsonSerializable(typeof(List<TestStore.Paid>))]
[JsonSerializable(typeof(List<WatchedAdvert>))]
// What stands in parameters and reports.
[JsonSerializable(typeof(IReadOnlyDictionary<string, object?>))]
[JsonSerializable(typeof(Dictionary<string, JsonElement>))]
[JsonSerializable(typeof(string))]
[JsonSerializable(typeof(bool))]
[JsonSerializable(typeof(int))]
[JsonSerializable(typeof(long))]
[JsonSerializable(typeof(float))]
[JsonSerializable(typeof(double))]
internal sealed partial class ClientJson : JsonSerializerContext;

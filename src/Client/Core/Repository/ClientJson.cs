using System.Text.Json;
using System.Text.Json.Serialization;
using Components.AdsManagement;
using Components.Events.WelcomeChallenge;
using Components.InviteFriends;
using Components.Lobby;
using Components.LoginScreen;
using Components.Shop;
using Components.SocialManagement;

namespace Core;

/// <summary>Everything that the client keeps on the disk, tells the web back end or writes into a log as JSON.</summary>
[JsonSourceGenerationOptions(IncludeFields = true)]
// Kept.
[JsonSerializable(typeof(UserInfo))]
[JsonSerializable(typeof(KnownGuest))]
[JsonSerializable(typeof(EventDataService.AutoShowData))]
[JsonSerializable(typeof(List<OffersFeaturingRepository.OffersFeaturing>))]
[JsonSerializable(typeof(List<Receipt>))]
[JsonSerializable(typeof(List<TestStore.Paid>))]
[JsonSerializable(typeof(List<TestAdvertService.Watched>))]
// Told and heard.
[JsonSerializable(typeof(AccountDeletionRequest.Deletion))]
[JsonSerializable(typeof(DynamicLinkPoster.FollowedLink))]
[JsonSerializable(typeof(LinkAnswer))]
[JsonSerializable(typeof(TestAccountAdapter.SignInRequest))]
[JsonSerializable(typeof(TestAccountAdapter.SignedIn))]
[JsonSerializable(typeof(TestAccountAdapter.KnownPeople))]
[JsonSerializable(typeof(TestAdvertService.Begun))]
[JsonSerializable(typeof(TestAdvertService.Ticket))]
[JsonSerializable(typeof(TestStore.Order))]
[JsonSerializable(typeof(TestStore.Sold))]
[JsonSerializable(typeof(ReceiptsWatcher.ShownReceipt))]
[JsonSerializable(typeof(ReceiptsWatcher.Answer))]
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

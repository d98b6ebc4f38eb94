using System.Text.Json.Serialization;

namespace Protocol.Web;

/// <param name="Device">Its id is all that a guest has to prove himself: never log it.</param>
/// <param name="AccountType">By which service he signed in.</param>
public sealed record AccountDeletion(
    [property: JsonPropertyName("uid")] string Device,
    [property: JsonPropertyName("game")] string Game,
    [property: JsonPropertyName("acc_type")] int AccountType);

/// <summary>Asks for what the device has at a service: its account there, or that one's friends.</summary>
public sealed record TestAccountRequest(
    [property: JsonPropertyName("uid")] string Device,
    [property: JsonPropertyName("acc_type")] int AccountType);

/// <param name="Id">With the signature that proves it. Like a password, it stands in no log.</param>
public sealed record TestAccount([property: JsonPropertyName("acc_id")] string Id);

public sealed record TestAccountFriends([property: JsonPropertyName("friends")] IReadOnlyList<string> Ids);

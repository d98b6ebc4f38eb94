using Protocol.Lobby;
using Server.Accounts;

namespace Server.Rewards;

/// <summary>An account after something was booked into it, and what came of it.</summary>
/// <param name="Items">What the player sees that he got.</param>
/// <param name="PaidOut">What he got for things that he had already.</param>
public sealed record Grant(Account Account, IReadOnlyList<PurchasedItem> Items, IReadOnlyList<CollectedItem> PaidOut);
